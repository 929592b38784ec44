import { afterAll, beforeAll, expect, test } from 'vitest';

import { buildSettings } from '../../config/env';
import { sharedPreferences } from '../../platform/sharedPreferences';
import {
  clearSharedStorage,
  getChatUserFromSharedStorage,
  getGroupUserFromSharedStorage,
  loadFromSharedStorage,
  saveGroupNavigateToSharedStorage,
  saveGroupUserToSharedStorage,
  saveToSharedStorage,
  SharedKeys,
  updateGroupUserFromSharedStorage,
} from './sharedStorage';

const { group, chat } = SharedKeys;
beforeAll(() => {
  buildSettings.QAV_MYSTERY = 'secret';
});
afterAll(() => {
  delete buildSettings.QAV_MYSTERY;
});

/** `openssl enc -aes-256-cbc -md md5 -salt -base64 -A -pass pass:secret` */
const sealed =
  'U2FsdGVkX19L2dxeFWkqxrIrwRggivCZTBONLaXhqb2DUVaKtZ1ahe1DHWgYTiYQyoLDUgHeB3UmKVHlaznINgZYawduM0ezEGPpVJa7LKk=';

test('reads what the chat app has sealed', async () => {
  await sharedPreferences.set(chat.userInfo, JSON.stringify(sealed));
  expect(await getChatUserFromSharedStorage()).toEqual({ username: 'ann', fullname: 'Nguyễn Thị Lan 🍞' });
});

test('seals each record anew, so that equal ones don’t look alike', async () => {
  const user = { username: 'ann', fullname: 'Ann 🍞' };
  const stored = new Set<string | undefined>();
  for (let time = 0; time < 2; time++) {
    await saveGroupUserToSharedStorage(user);
    stored.add(await sharedPreferences.get(group.userInfo));
    expect(await getGroupUserFromSharedStorage()).toEqual(user);
  }
  expect(stored.size).toBe(2);
  expect([...stored].join()).toMatch(/^"U2FsdGVkX1[\w+/=]+","U2FsdGVkX1[\w+/=]+"$/);
  await updateGroupUserFromSharedStorage({ fullname: 'Ann Whitfield' });
  expect(await getGroupUserFromSharedStorage()).toEqual({ username: 'ann', fullname: 'Ann Whitfield' });
});

test.each([
  ['a cleared entry', 'null'],
  ['an open record', '{"username":"ann"}'],
  ['another passphrase', JSON.stringify(sealed.replace('GuV', 'AAA').slice(0, -8))],
  ['no seal at all', '"QUJD"'],
  ['half a text', '"U2FsdGVk'],
])('%s is read as nothing', async (_, stored) => {
  await sharedPreferences.set(chat.session, stored);
  expect(await loadFromSharedStorage(chat.session)).toBeUndefined();
});

test('a sign-out leaves only what was asked of the next member', async () => {
  const asked = { autoLoginShareSession: true };
  await saveGroupNavigateToSharedStorage(asked);
  for (const key of [group.userInfo, group.session, group.oauth]) await saveToSharedStorage(key, { a: 1 });
  await clearSharedStorage();
  const left = await Promise.all(Object.values(group).map((key) => loadFromSharedStorage(key)));
  expect(left.filter(Boolean)).toEqual([asked]);
});

test('without a passphrase nothing is written or read', async () => {
  await saveToSharedStorage(group.oauth, { a: 1 });
  delete buildSettings.QAV_MYSTERY;
  await saveToSharedStorage(group.oauth, { b: 1 });
  expect(await loadFromSharedStorage(group.oauth)).toBeUndefined();
  buildSettings.QAV_MYSTERY = 'secret';
  expect(await loadFromSharedStorage(group.oauth)).toEqual({ a: 1 });
});
