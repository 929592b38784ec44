import { beforeEach, expect, test, vi } from 'vitest';

import { keyValue } from '../../platform/keyValue';
import { secureStore } from '../../platform/secureStore';

const key = 'AuthStorage';
const session = { accessToken: 'a', idToken: 'i', refreshToken: 'r', expiration: 1 };
const saved = JSON.stringify({ authUser: { username: 'ann', userId: '1', session }, signingOut: true });

/** Each start of the app has modules of its own. */
const start = async () => {
  vi.resetModules();
  return (await import('./authController')).useAuthController;
};
beforeEach(() => {
  keyValue.remove(key);
  secureStore.remove(key);
});

test('a member stays signed in, and only that is remembered', async () => {
  secureStore.set(key, saved);
  const store = await start();
  expect(store.getState()).toMatchObject({ authUser: { username: 'ann', session }, signingOut: false });
  store.getState().reset();
  expect((await start()).getState().authUser).toBeUndefined();
});

test('tokens that an earlier version kept in the open move to the key store', async () => {
  keyValue.set(key, saved);
  expect((await start()).getState().authUser).toMatchObject({ userId: '1', session });
  expect([keyValue.get(key), secureStore.get(key)]).toEqual([undefined, saved]);
});

test('they stay where they are while the key store does not take them', async () => {
  keyValue.set(key, saved);
  const forgetful = { get: () => undefined, set: () => {} };
  vi.doMock('../../platform/secureStore', () => ({ secureStore: forgetful }));
  expect((await start()).getState().authUser).toMatchObject({ session });
  vi.doUnmock('../../platform/secureStore');
  expect(keyValue.get(key)).toBe(saved);
});
