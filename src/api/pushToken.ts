import { getDeviceId } from '../platform/deviceId';
import { notificationApiConfig } from './notificationApiConfig';
import { apiPorts } from './ports';
import { getOrveIdToken, sendQuietly } from './request';
import { exchange } from './transport';

/** Still on its way, a removal would take what the next member registers. */
let removal: Promise<unknown> = Promise.resolve();

/** Registers this device for the member's pushes. Rejects unless the service accepted. */
export async function makePushTokenRequest(token: string) {
  const deviceId = getDeviceId();
  apiPorts.tagCrashReports({
    deviceId,
    pushTokenHeader: token.slice(0, 10),
    username: apiPorts.session()?.username,
  });
  await removal;
  await sendQuietly(notificationApiConfig.pushToken(token, deviceId));
}

/** Ends the pushes to this device. Callers don't wait for it: the member is leaving, or has left. */
export async function makeRemovePushTokenRequest() {
  const deviceId = getDeviceId();
  const { method, url, timeout } = notificationApiConfig.removePushToken(deviceId);
  const token = getOrveIdToken();
  apiPorts.tagCrashReports({ deviceId, username: apiPorts.session()?.username });
  const answer = exchange({ method: method ?? 'get', url, timeout, headers: { Authorization: token } });
  removal = answer.catch(() => undefined);
  return answer;
}
