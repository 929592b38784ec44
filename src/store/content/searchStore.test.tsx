import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { ContentRecord, CursorPage } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { useSearchStore } from './searchStore';

const store = () => useSearchStore.getState();
const session = (key = 'one') => store().search[key]!;

/** Answers to searches, in the order in which a test gives them. */
function answers() {
  const asked: { query: Record<string, unknown>; answer: (...ids: string[]) => Promise<void> }[] = [];
  vi.spyOn(streamApi, 'searchContent').mockImplementation(
    (query) =>
      new Promise<CursorPage<ContentRecord>>((resolve) => {
        const answer = async (...ids: string[]) => {
          resolve({
            list: ids.map((id) => ({ id })),
            meta: { hasNextPage: true, endCursor: 'end', total: 9 },
          });
          await vi.waitFor(() => Promise.resolve());
        };
        asked.push({ query, answer });
      }),
  );
  return asked;
}

beforeEach(() => {
  vi.spyOn(streamApi, 'postNewRecentSearchKeyword').mockResolvedValue(undefined);
  vi.spyOn(streamApi, 'getRecentSearchKeywords').mockResolvedValue({ recentSearches: [] });
  store().actions.initSearchDataByScreenKey('one');
});
afterEach(() => {
  store().reset();
  vi.restoreAllMocks();
});

test('only the latest text is answered, and a closed search stays closed', async () => {
  const asked = answers();
  void store().actions.showResults('one', { searchText: 'old' });
  void store().actions.showResults('one', { searchText: 'new' });
  await asked[1]!.answer('b');
  await asked[0]!.answer('a');
  expect(session().searchResults.ids).toEqual(['b']);
  void store().actions.searchContent('one', false);
  expect(asked[2]!.query).toMatchObject({ keyword: 'new', after: 'end' });
  store().actions.removeSearchDataByScreenKey('one');
  await asked[2]!.answer('c');
  expect(store().search).toEqual({});
});

test('a filter that was reset is gone from the next request, and sends what it holds otherwise', () => {
  const asked = answers();
  const { actions } = store();
  const datePosted = { startDate: '2026-12-01T00:00:00.000Z', endDate: '2026-12-02T00:00:00.000Z' };
  const filter = {
    tags: ['soup'],
    topics: [{ id: 't', name: 'T' }],
    createdBy: [{ id: 'u' }],
    group: { id: 'g' },
    isSelectAllInnerGroups: true,
    datePosted,
  };
  void actions.showResults('one', { filter });
  void actions.showResults('one', { filter: undefined });
  expect(asked[0]!.query).toEqual({
    limit: 25,
    isIncludedInnerGroups: true,
    tagNames: ['soup'],
    topics: ['t'],
    actors: ['u'],
    groupId: 'g',
    startTime: datePosted.startDate,
    endTime: datePosted.endDate,
  });
  expect(JSON.parse(JSON.stringify(asked[1]!.query))).toEqual({ limit: 25, isIncludedInnerGroups: false });
  expect(streamApi.postNewRecentSearchKeyword).not.toHaveBeenCalled();
});

test.each([
  [
    'the same topics in another order',
    {
      topics: [
        { id: 'b', name: '' },
        { id: 'a', name: '' },
      ],
    },
    false,
  ],
  ['the groups inside alone', { isSelectAllInnerGroups: false }, false],
  ['a group taken away', { group: undefined, isSelectAllInnerGroups: false }, true],
  ['one more kind', { contentType: ['POST' as const] }, true],
])('%s', (_, changes, isChange) => {
  const { actions } = store();
  const topics = ['a', 'b'].map((id) => ({ id, name: id }));
  const filter = { topics, group: { id: 'g' }, isSelectAllInnerGroups: true };
  actions.updateSearchDataByScreenKey('one', { filter });
  actions.initTempFilterByScreenKey('one');
  actions.updateTempFilterByScreenKey('one', changes);
  expect(actions.isFilterChangedByScreenKey('one')).toBe(isChange);
});
