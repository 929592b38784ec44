import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { deviceEvents } from '../../platform/deviceEvents';
import { getMatchTermForAtMention, MENTION_COMPLETED, useMentionInputStore } from './mentionInputStore';

const route = 'GET /v1/user/users/mentionable';
let backend: Awaited<ReturnType<typeof startBackend>>;
let groupIds: string[] = [];
const state = () => useMentionInputStore.getState();
const { setFullContent, doRunSearch, doCompleteMention, reset } = state();

beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const groups = [...backend.state.groups.values()].filter(({ members }) => members.has(userId));
  groupIds = groups.toSorted((a, b) => b.members.size - a.members.size).map(({ id }) => id);
});
beforeEach(reset);
afterAll(() => backend.stop());

test.each([
  ['hello @Jo', 'jo'],
  ['hi @john smi', 'john smi'],
  ['so, @', ''],
  ['mail@jo', undefined],
  ['@ann, hello\nall', undefined],
  ['from: @jo', undefined],
])('%j asks for %j', (text, term) => expect(getMatchTermForAtMention(text)).toBe(term));

test('finds members page by page, until a blank ends the search', async () => {
  setFullContent('hi @');
  await doRunSearch(groupIds, 'hi @');
  expect(state()).toMatchObject({ data: { length: 10 }, canLoadMore: true, key: '' });
  await doRunSearch(groupIds, 'hi @');
  expect(new Set(state().data.map(({ id }) => id)).size).toBe(20);
  await doRunSearch(groupIds, 'hi @nobody-at-all');
  expect(state()).toMatchObject({ data: [], canLoadMore: false, key: undefined });
  await doRunSearch(groupIds, 'hi @an');
  expect(state().data.length).toBeGreaterThan(0);
  await doRunSearch(groupIds, 'hi @an ');
  expect(state()).toMatchObject({ data: [], loading: false });
});

test('who types on while a search runs sees who fits the longer name', async () => {
  setFullContent('@an');
  backend.faults.once(route, { delay: 50 });
  const searches = [doRunSearch(groupIds, '@a'), doRunSearch(groupIds, '@an')];
  await Promise.all(searches);
  const names = state().data.map(({ username, fullname }) => `${username} ${fullname}`.toLowerCase());
  expect(names.length).toBeGreaterThan(0);
  expect(names.filter((name) => !name.includes('an'))).toEqual([]);
});

test('an answer that comes after the composer has closed shows nobody', async () => {
  setFullContent('@');
  backend.faults.once(route, { delay: 50 });
  const search = doRunSearch(groupIds, '@');
  reset();
  setFullContent('@');
  await search;
  expect(state()).toMatchObject({ data: [], loading: false });
});

test.each([
  ['its field has closed', () => state().setData([])],
  [
    'somebody was chosen',
    () => void doCompleteMention({ item: { id: '1', username: 'john' }, text: '@', cursorPosition: 1 }),
  ],
])('a search that ends after %s brings no suggestions back', async (_, end) => {
  setFullContent('@');
  backend.faults.once(route, { delay: 50 });
  const search = doRunSearch(groupIds, '@');
  end();
  await search;
  expect(state()).toMatchObject({ data: [], loading: false });
});

test('puts the chosen member where the name was begun, and remembers who is meant', async () => {
  const heard = vi.fn<(text: string) => void>();
  const stop = deviceEvents.on(MENTION_COMPLETED, heard);
  const john = { id: '1', username: 'john', fullname: 'John $& Smith' };
  const done = await doCompleteMention({ item: john, text: 'hi @jo there', cursorPosition: 6 });
  stop();
  expect(done).toEqual({ _cursorPosition: 6, completedDraft: 'hi @john  there' });
  expect(heard).toHaveBeenCalledExactlyOnceWith('hi @john  there');
  expect(state()).toMatchObject({ fullContent: 'hi @john  there', tempSelected: { john: { data: john } } });
});
