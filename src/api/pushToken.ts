import { getDeviceId } from '../platform/deviceId';
import { notificationApiConfig } from './notificationApiConfig';
import { apiPorts } from './ports';
import { getOrveIdToken, sendQuietly } from './request';
import { exchange } from './transport';

/** Registers this device for the member's pushes. Rejects unless the service accepted. */
export async function makePushTokenRequest(token: string) {
  const deviceId = getDeviceId();
  apiPorts.tagCrashReports({
    deviceId,
    pushTokenHeader: token.slice(0, 10),
    username: apiPorts.session()?.username,
  });
  await sendQuietly(notificationApiConfig.pushToken(token, deviceId));
}

/** Ends the pushes to this device. Callers don't wait for it: the member is leaving, or has left. */
export async function makeRemovePushTokenRequest() {
  const deviceId = getDeviceId();
  const { method, url, timeout } = notificationApiConfig.removePushToken(deviceId);
  const token = getOrveIdToken();
  apiPorts.tagCrashReports({ deviceId, username: apiPorts.session()?.username });
  return exchange({ method: method ?? 'get', url, timeout, headers: { Authorization: token } });
}
