import { afterAll, afterEach, beforeAll, expect, test } from 'vitest';

import { client, signedInAs } from '../test/client.ts';
import { type Backend, start } from './server.ts';

let backend: Backend;
let ann: ReturnType<typeof client>;
beforeAll(async () => {
  backend = await start();
  ann = await signedInAs(backend, 'ann@example.com');
});
afterEach(() => backend.faults.clear());
afterAll(() => backend.stop());

const path = '/v1/user/me/setting';
const turnOn = (fault: object) =>
  fetch(`${backend.url}/_control/faults`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(fault),
  });

test.each([
  [
    { name: 'expired', times: 1 },
    { status: 401, code: 'app.auth_token.expired' },
  ],
  [{ name: 'maintenance' }, { code: 'api.is_under_maintenance', data: { enable_maintenance: true } }],
  [{ name: 'unsupportedVersion' }, { code: 'api.unsupported_version' }],
  [{ route: 'GET /v1/user/*', status: 403, code: 'api.forbidden', times: 1 }, { status: 403 }],
])('%j', async (fault, answer) => {
  await turnOn(fault);
  expect(await ann.get(path)).toMatchObject(answer);
  const isOver = 'times' in fault;
  expect((await ann.get(path)).status === 200).toBe(isOver);
});

test('a session can always be renewed while tokens count as expired', async () => {
  const credentials = { email: 'ann@example.com', password: 'Welcome-1' };
  const { data } = await client(backend.url).post('/v1/auth/public/login', credentials);
  await turnOn({ name: 'expired' });
  const refresh = { refresh_token: data.refresh_token };
  const renew = () => client(backend.url).post('/v1/auth/public/refresh-session', refresh);
  expect((await renew()).data).toHaveProperty('id_token');
  expect(await renew()).toMatchObject({ status: 401, code: 'auth.oath.invalid_token' });
});

test('a connection is cut, and pages of other sites steer nothing', async () => {
  backend.faults.turnOn('drop', 1);
  await expect(ann.get(path)).rejects.toThrow('fetch failed');
  const asPage = { method: 'POST', body: JSON.stringify({ name: 'drop' }) }; // as text, which needs no preflight
  expect((await fetch(`${backend.url}/_control/faults`, asPage)).status).toBe(415);
});

test('a fault on a route that there isn’t is refused', async () => {
  const route = 'GET /v1/user/users/blockings';
  expect(() => backend.faults.set(route, { status: 500 })).toThrow(route);
  expect((await turnOn({ route, status: 500 })).status).toBe(404);
});
