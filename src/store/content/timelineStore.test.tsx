import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { streamApi } from '../../api/streamApi';
import { rootNavigation } from '../../navigation/navigation';
import { useCommunitiesStore } from '../groups/communitiesStore';
import { resetAllStores } from '../ofMember';
import { activeSlot, useTimelineStore } from './timelineStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let root: Group;
const timelines = useTimelineStore.getState().actions;
const slot = (id = root.id) => activeSlot(useTimelineStore.getState(), id);
const asked = () => backend.requests(`timeline/${root.id}`).map(({ query }) => new URLSearchParams(query));

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  root = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
});
beforeEach(() => {
  resetAllStores();
  backend.state.requests.length = 0;
});
afterAll(() => backend.stop());

test('each pair of filters has a list of its own, which is still there on the way back', async () => {
  await timelines.getPosts(root.id);
  await timelines.getPosts(root.id);
  const all = slot().ids;
  expect(all).toHaveLength(20);
  timelines.setContentFilter(root.id, 'ARTICLE');
  timelines.setAttributeFilter(root.id, 'IMPORTANT');
  expect(slot().ids).toEqual([]);
  await timelines.getPosts(root.id);
  expect(Object.fromEntries(asked().at(-1)!)).toEqual({ limit: '10', isImportant: 'true', type: 'ARTICLE' });
  timelines.setContentFilter(root.id, 'ALL');
  timelines.setAttributeFilter(root.id, 'ALL');
  expect(slot().ids).toEqual(all);
});

test('a new content comes on top, and whoever has read on keeps their place', async () => {
  await timelines.getPosts(root.id);
  await timelines.getPosts(root.id);
  const before = slot();
  timelines.removeContentFeed(root.id, before.ids[0]!, 'ALL', 'ALL');
  await timelines.getPosts(root.id, true);
  expect(slot()).toEqual(before);
  await timelines.getPosts(root.id);
  expect(new Set(slot().ids).size).toBe(30);
});

test('what is gone at the service goes with a refresh, also below the first page', async () => {
  await timelines.getPosts(root.id);
  await timelines.getPosts(root.id);
  const gone = [slot().ids[3]!, slot().ids[14]!];
  for (const id of gone) backend.state.contents.get(id)!.deleted = true;
  await timelines.getPosts(root.id, true);
  expect(slot().ids).toHaveLength(20);
  expect(slot().ids.filter((id) => gone.includes(id))).toEqual([]);
  for (const id of gone) backend.state.contents.get(id)!.deleted = false;
});

test('whoever has read to the end keeps their place when a failed refresh is tried again', async () => {
  do await timelines.getPosts(root.id);
  while (slot().hasNextPage);
  const before = slot();
  backend.faults.once('GET /v1/content/timeline/:groupId', { status: 503 });
  await timelines.getPosts(root.id, true);
  expect(slot()).toEqual({ ...before, hasFailed: true });
  await timelines.getPosts(root.id);
  expect(slot()).toEqual(before);
});

test('what was published shows on the open pages of its groups, a community’s among them', async () => {
  await useCommunitiesStore.getState().actions.getCommunity(root.communityId);
  const open = vi.spyOn(rootNavigation, 'getCommunityGroupRoutesActive').mockReturnValue([]);
  await timelines.refreshActiveTimeline([root.id]);
  expect(asked()).toHaveLength(0);
  const params = { communityId: root.communityId };
  open.mockReturnValue([{ key: 'a', name: 'community-detail', params }]);
  await timelines.refreshActiveTimeline([root.id, 'another']);
  expect(slot().ids).toHaveLength(10);
  expect(slot('another').ids).toEqual([]);
});

test('an empty last page ends also a very long list', async () => {
  await timelines.getPosts(root.id);
  useTimelineStore.setState(({ timelines: { [root.id]: held } }) => {
    Object.assign(held!.data.ALL.ALL, {
      ids: Array.from({ length: 110 }, (_, place) => `${place}`),
      hasNextPage: true,
    });
  });
  const meta = { hasNextPage: false, endCursor: null };
  vi.spyOn(streamApi, 'getTimelinePosts').mockResolvedValueOnce({ data: { list: [], meta } } as never);
  await timelines.getPosts(root.id);
  expect(slot()).toMatchObject({ hasNextPage: false, ids: { length: 110 } });
});
