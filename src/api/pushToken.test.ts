/*
 * Runs both push token requests against a local service, with the address and the session replaced
 * for the whole file and put back at the end. The order of the tests matters: the second one takes
 * the session away halfway and leaves it so.
 */
import { afterAll, beforeAll, expect, it } from 'vitest';

import { startService } from '../../test/service';
import { buildSettings } from '../config/env';
import { getDeviceId } from '../platform/deviceId';
import { apiPorts } from './ports';
import { makePushTokenRequest, makeRemovePushTokenRequest } from './pushToken';

const before = { session: apiPorts.session, address: buildSettings.ORVE_API };
let service: Awaited<ReturnType<typeof startService>>;
beforeAll(async () => {
  service = await startService();
  // The provider's path brings its own leading slash, so the one that ends the service's url has
  // to go.
  buildSettings.ORVE_API = service.url.slice(0, -1);
  apiPorts.session = () => ({ idToken: 'id' }) as ReturnType<typeof before.session>;
});
afterAll(() => {
  buildSettings.ORVE_API = before.address;
  apiPorts.session = before.session;
  service.stop();
});

it('registers the device, and says so when the service refuses', async () => {
  service.answerWith(200, { code: 'api.ok' });
  await makePushTokenRequest('push');
  expect(service.received[0]).toMatchObject({
    url: { pathname: '/v3/notification/device-tokens' },
    headers: { authorization: 'id', 'x-version-id': '3.0.0' },
    body: { token: 'push', device_id: getDeviceId() },
  });
  service.answerWith(500, { code: 'internal' });
  await expect(makePushTokenRequest('push')).rejects.toMatchObject({ code: 'internal' });
});

it('removes it in the member’s name while there is one', async () => {
  service.answerWith(200, {});
  await makeRemovePushTokenRequest();
  // With nobody signed in the removal still goes out, and the header without a value is left off.
  apiPorts.session = () => undefined;
  await makeRemovePushTokenRequest();
  const [signedIn, signedOut] = service.received;
  expect(signedIn?.url.pathname).toBe(`/v3/notification/device-tokens/${getDeviceId()}`);
  expect(signedIn?.headers.authorization).toBe('id');
  expect(signedOut?.headers).not.toHaveProperty('authorization');
});
