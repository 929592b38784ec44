import { afterEach, expect, test, vi } from 'vitest';

import { endMemberSession } from '../api/memberSession';
import { ResponseCode } from '../config/responseCode';
import { ToastType } from '../config/toastType';
import { carryOut, type Wish } from './carryOut';
import { carryOutOn } from './content/carryOutOn';
import { usePostsStore } from './content/postsStore';
import { useModalStore } from './modalStore';

const toast = () => useModalStore.getState().toast;
const refused = (code: string, status = 400) => ({ code, status, meta: { message: `It says ${code}` } });

afterEach(() => {
  useModalStore.getState().reset();
  usePostsStore.getState().reset();
});

/** What a press does whose request ends so. */
async function press(outcome: () => Promise<object>, wish: Partial<Wish<object>> = {}) {
  const [take, reload] = [vi.fn<() => void>(), vi.fn<() => void>()];
  const isDone = await carryOut({ ask: outcome, take, reload, settled: ['left.already'], ...wish });
  return { isDone, isTaken: take.mock.calls.length > 0, isReloaded: reload.mock.calls.length > 0 };
}

test.each([
  ['done', () => Promise.resolve({}), { isDone: true, isTaken: true, isReloaded: false }, ToastType.SUCCESS],
  [
    'so already, as after a lost answer',
    () => Promise.reject(refused('left.already')),
    { isDone: true, isTaken: true, isReloaded: true },
    ToastType.NEUTRAL,
  ],
  [
    'refused',
    () => Promise.reject(refused('not.allowed')),
    { isDone: false, isTaken: false, isReloaded: true },
    ToastType.ERROR,
  ],
  [
    'not answered',
    () => Promise.reject({ code: ResponseCode.Common.SYSTEM_ISSUE }),
    { isDone: false, isTaken: false, isReloaded: false },
    ToastType.ERROR,
  ],
])('a press that is %s tells the truth', async (_, outcome, expected, type) => {
  expect(await press(outcome)).toEqual(expected);
  expect(toast()).toMatchObject({ type });
});

test('what may be news counts as done only after an own try whose answer was lost', async () => {
  const already = () => Promise.reject(refused('left.already'));
  const wish = { name: 'leave the club' };
  expect((await press(already, wish)).isDone).toBe(false);
  await press(() => Promise.reject({ code: ResponseCode.Common.SYSTEM_ISSUE }), wish);
  expect((await press(already, { name: 'leave the choir' })).isDone).toBe(false);
  expect((await press(already, wish)).isDone).toBe(true);
  expect((await press(already, wish)).isDone).toBe(false);
});

test('an answer that comes when its member has gone changes nothing', async () => {
  for (const outcome of [() => Promise.resolve({}), () => Promise.reject(refused('left.already'))]) {
    const pressed = press(() => {
      endMemberSession();
      return outcome();
    });
    expect(await pressed).toEqual({ isDone: false, isTaken: false, isReloaded: false });
    expect(toast()).toBeFalsy();
  }
});

test('a content that the service no longer knows leaves the screens', async () => {
  const posts = () => usePostsStore.getState().posts;
  usePostsStore.getState().actions.addToPosts({ data: { id: 'p', type: 'POST' } as never });
  await carryOutOn('p', { ask: () => Promise.reject(refused('not.allowed')) });
  expect(posts().p?.deleted).toBeFalsy();
  await carryOutOn('p', { ask: () => Promise.reject(refused(ResponseCode.Post.POST_DELETED, 404)) });
  expect(posts().p).toMatchObject({ type: 'POST', deleted: true });
});
