import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { ContentFeed, ContentProperty, HomeAttributeFeed } from '../../config/feedFilters';
import { usePostsStore } from '../../store/content/postsStore';
import { resetAllStores } from '../../store/ofMember';
import { currentSlot, initialSlot, useHomeStore } from './homeStore';

const following = 'GET /v1/content/newsfeed/following';
let backend: Awaited<ReturnType<typeof startBackend>>;
const { actions, reset } = useHomeStore.getState();
const slot = () => currentSlot(useHomeStore.getState());
const asked = () => backend.requests('/v1/content/').at(-1)!;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
beforeEach(() => {
  backend.faults.clear();
  reset();
});
afterAll(() => backend.stop());

test('the feed goes on where it ended, and a refresh begins anew', async () => {
  await actions.getDataFeed(true);
  expect(asked().query).toContain('limit=25&isImportant=false&pageIndex=1');
  const [first] = slot().data;
  expect(usePostsStore.getState().posts[first!]).toMatchObject({ id: first });
  await actions.getDataFeed();
  expect(asked().query).toMatch(/after=[\w-]{36}&.*pageIndex=2/);
  expect(new Set(slot().data).size).toBe(50);
  await actions.getDataFeed(true);
  expect(slot()).toMatchObject({ data: { length: 25, 0: first }, pageIndex: 1, refreshing: false });
});

test('a page that fails leaves what is there, and can be asked for again', async () => {
  await actions.getDataFeed(true);
  const { data, endCursor } = slot();
  backend.faults.once(following, { status: 503, code: 'api.is_under_maintenance', data: { list: [] } });
  await actions.getDataFeed();
  expect(slot()).toMatchObject({ data, endCursor, pageIndex: 1, isLoading: false });
  backend.faults.once(following, { status: 500 });
  await actions.getDataFeed(true);
  expect(slot()).toMatchObject({ data, refreshing: false });
  await actions.getDataFeed();
  expect(slot().data).toHaveLength(50);
});

test('a feed that could not be loaded does not count as an empty one', async () => {
  backend.faults.once(following, { drop: true });
  await actions.getDataFeed(true);
  expect(slot()).toMatchObject({ data: [], hasNextPage: false, hasFailed: true });
  await actions.getDataFeed(true);
  expect(slot()).toMatchObject({ data: { length: 25 }, hasFailed: false });
});

test.each<[HomeAttributeFeed, ContentFeed[], ContentProperty[], path: string, query: string[]]>([
  ['EXPLORE', ['POST'], [], '/newsfeed/recommendation', []],
  ['SAVED', ['SERIES'], [], '/contents/saved', ['types[]=SERIES', 'isImportant=false']],
  [
    'FOLLOWING',
    ['POST', 'ARTICLE'],
    ['IMPORTANT_ONLY'],
    '/newsfeed/following',
    ['types[]=POST', 'types[]=ARTICLE', 'isImportant=true'],
  ],
])('%s with %j and %j asks %s', async (attribute, types, properties, path, query) => {
  actions.setAttributeFilter(attribute);
  actions.setContentFilter(types, properties);
  await actions.getDataFeed(true);
  expect(asked().path).toBe(`/v1/content${path}`);
  const sent = decodeURIComponent(asked().query).slice(1).split('&');
  expect(sent.filter((part) => /^(types|isImportant)/.test(part)).toSorted()).toEqual(query.toSorted());
});

test('an answer belongs to the list for which it was asked', async () => {
  backend.faults.once(following, { delay: 50 });
  const load = actions.getDataFeed(true);
  actions.setAttributeFilter(HomeAttributeFeed.SAVED);
  await load;
  expect(slot().data).toEqual([]);
  actions.setAttributeFilter(HomeAttributeFeed.FOLLOWING);
  expect(slot().data).toHaveLength(25);
});

test('a content that is no longer important leaves the lists of important ones only', () => {
  const id = 'a';
  actions.setDataFeed({ data: [id, 'b'] });
  actions.setDataFeed({ data: [id, 'b'] }, [ContentFeed.POST], [ContentProperty.IMPORTANT_ONLY]);
  actions.removeContentFeedImportantById(id);
  expect(useHomeStore.getState().feed.FOLLOWING).toMatchObject({
    NO_FILTER: { data: [id, 'b'] },
    'POST+IMPORTANT_ONLY': { data: ['b'] },
  });
});

test('what a member asked for says nothing to the next one, nor that it failed', async () => {
  backend.faults.once(following, { delay: 50 });
  const load = actions.getDataFeed(true);
  resetAllStores();
  actions.setDataFeed({ refreshing: true }); // the next one has asked as well
  await load;
  expect([slot(), usePostsStore.getState().posts]).toEqual([{ ...initialSlot, refreshing: true }, {}]);
});
