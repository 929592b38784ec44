import { afterEach, expect, test, vi } from 'vitest';

import type { ContentRecord } from '../../api/contentTypes';
import { contentPorts } from './ports';
import { usePostsStore } from './postsStore';
import { useReactionsStore } from './reactionsStore';

const id = '0f1e2d3c-4b5a-4978-8695-a4b3c2d1e0f9';
const at = (minute: number) => `2026-12-23T05:0${minute}:00.000Z`;
const { actions } = usePostsStore.getState();
const add = (...records: Partial<ContentRecord>[]) =>
  actions.addToPosts({ data: records.map((record) => ({ id, ...record })) });
const kept = () => usePostsStore.getState().posts[id];

afterEach(() => {
  usePostsStore.getState().reset();
  useReactionsStore.getState().reset();
});

test.each<[string, Partial<ContentRecord>, boolean]>([
  ['newer', { updatedAt: at(3) }, true],
  ['of the same time, written otherwise', { updatedAt: '2026-12-23T05:02:00Z' }, true],
  ['older', { updatedAt: at(1) }, false],
  ['without a time', {}, true],
  ['of an unreadable time', { updatedAt: null }, false],
])('a record that is %s replaces the one that is there: %s', (_, record, isKept) => {
  add({ updatedAt: at(2), content: 'old', reactionsCount: [{ react_fire: 1 }] });
  add({ ...record, content: 'new', reactionsCount: [{ react_fire: 2 }] });
  expect(kept()?.content).toBe(isKept ? 'new' : 'old');
  const counts = useReactionsStore.getState().reactionsCountByTargetId[id];
  expect(counts).toEqual({ react_fire: isKept ? 2 : 1 });
});

test('a feed does not know the series of a content, so those that are known stay', () => {
  const series = [{ id: 's', title: 'Bread' }];
  add({ updatedAt: at(1), series });
  add({ updatedAt: at(2), title: 'Feed' });
  expect(kept()).toMatchObject({ title: 'Feed', series });
  add({ updatedAt: at(2), series: [] });
  expect(kept()?.series).toEqual([]);
});

test('changes made here keep later reactions, and let the next answer of the service in', () => {
  add({ updatedAt: at(1), reactionsCount: [{ react_fire: 1 }] });
  const extra = { reaction: { reactionName: 'react_fire', targetId: id, actor: { id: 'other' } } };
  useReactionsStore.getState().actions.handleSocketReaction({ event: 'reaction.has.been.created', extra });
  add({ ...kept(), reported: true });
  expect(useReactionsStore.getState().reactionsCountByTargetId[id]).toEqual({ react_fire: 2 });
  actions.updateSettingsForContent(id, { isImportant: true });
  expect(kept()).toMatchObject({ markedReadPost: true, reported: true });
  add({ updatedAt: at(1), setting: { isImportant: false } });
  expect(kept()).toMatchObject({ setting: { isImportant: false } });
});

test('a page of contents is one change, with its pictures on their way', () => {
  const listener = vi.fn<() => void>();
  const preload = vi.spyOn(contentPorts, 'preloadImages');
  const stop = usePostsStore.subscribe(listener);
  add({}, { id: 'b' }, { id: 'c' });
  stop();
  expect(listener).toHaveBeenCalledOnce();
  expect(preload.mock.calls[0]?.[0]).toHaveLength(3);
});
