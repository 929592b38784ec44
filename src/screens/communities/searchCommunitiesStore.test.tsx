import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../../store/ofMember';
import { SEARCH_INDEX_TAB, useSearchCommunities } from './searchCommunitiesStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
const { actions } = useSearchCommunities.getState();
const found = () => {
  const { ids, items } = useSearchCommunities.getState().searchResults;
  return ids.map((id) => items[id]!.name);
};

beforeAll(async () => {
  backend = await startBackend();
  await signInAs('olga@example.com');
});
beforeEach(() => resetAllStores());
afterAll(() => backend.stop());

const { COMMUNITY, GROUP } = SEARCH_INDEX_TAB;
test.each([
  ['all communities', COMMUNITY, '', 'bristol home', ['Bristol Home Cooks']],
  ['no joined one among those of others', COMMUNITY, 'joined', 'bristol home', []],
  ['joined ones', COMMUNITY, 'joined', 'aberdeen home', ['Aberdeen Home Cooks']],
  ['none that others manage', COMMUNITY, 'manage', 'aberdeen home', []],
  ['joined groups', GROUP, '', 'newcomers', Array.from({ length: 25 }, () => 'Newcomers')],
  ['no groups that others manage', GROUP, 'manage', 'newcomers', []],
])('finds %s', async (_, tab, type, text, names) => {
  actions.setSelectedIndexTab(tab);
  actions.setOriginalSeleccedType(type);
  actions.setSearchText(text);
  await actions.searchJoinedCommunities();
  expect(found()).toEqual(names);
});

test('a category narrows the search, and what was found for the text before is dropped', async () => {
  actions.setSearchText('aberdeen');
  const late = actions.searchJoinedCommunities();
  actions.resetSearchResults();
  actions.setOriginalSeleccedCategory('FOOD');
  await Promise.all([late, actions.searchJoinedCommunities()]);
  expect(found()).toEqual(['Aberdeen Home Cooks']);
});
