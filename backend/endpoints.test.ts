import { expect, test } from 'vitest';

import { authApiConfig } from '../src/api/authApiConfig';
import { groupsApiConfig } from '../src/api/groupsApiConfig';
import { notificationApiConfig } from '../src/api/notificationApiConfig';
import type { RequestConfig } from '../src/api/request';
import { rewardApiConfig } from '../src/api/rewardApi';
import { streamApiConfig } from '../src/api/streamApiConfig';
import { userApiConfig } from '../src/api/userApiConfig';
import { startBackend } from '../test/backend';
import { client } from '../test/client.ts';

const id = '0f1e2d3c-4b5a-4978-8695-a4b3c2d1e0f9';
/** Passes for an id as well as for a record of ids. */
const anything: object = new Proxy(
  {},
  { get: (_, name) => (name === Symbol.toPrimitive || name === 'toString' ? () => id : anything) },
);

/** Stand in the app's table, but nothing in the app asks for them. */
const neverAsked = /scheme|settings\/advanced|permissions\/categories|group-structure(\/move-targets|$)/;

test('knows every request of the app', async () => {
  const backend = await startBackend();
  const tables = {
    authApiConfig,
    groupsApiConfig,
    notificationApiConfig,
    rewardApiConfig,
    streamApiConfig,
    userApiConfig,
  };
  const { data } = await client(backend.url).post('/v1/auth/public/login', {
    email: 'ann@example.com',
    password: 'Welcome-1',
  });
  const headers = { authorization: data.id_token };
  const endpoints = Object.values(tables).flatMap((table) => Object.entries(table));
  const asked = endpoints.map(async ([name, endpoint]) => {
    const describe = endpoint as unknown as (...values: unknown[]) => RequestConfig;
    const { method, url } = describe(anything, anything, anything);
    const response = await fetch(url, { method: method?.toUpperCase(), headers });
    const { code } = (await response.json()) as { code: string };
    const isUnknown = code === 'route.not_found' && !neverAsked.test(url);
    return isUnknown ? [`${name}: ${method} ${new URL(url).pathname}`] : [];
  });
  const unknown = (await Promise.all(asked)).flat();
  await backend.stop();
  expect(unknown).toEqual([]);
}, 20_000);
