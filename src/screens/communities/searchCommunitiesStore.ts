import { groupsApi } from '../../api/groupsApi';
import type { CommunityRecord, GroupRecord } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/types';
import { AppConfig } from '../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../../store/createStore';
import { emptyRecords, mergeItems } from '../../store/groups/recordList';
import { ofMember } from '../../store/ofMember';
import { pagedList, pageOf } from '../../store/pagedList';

export const SEARCH_INDEX_TAB = { COMMUNITY: 0, GROUP: 1 } as const;

export const TYPE = [
  { label: 'communities:search_community:filter:type:all', key: '' },
  { label: 'communities:search_community:filter:type:joined', key: 'joined' },
  { label: 'communities:search_community:filter:type:manage', key: 'manage' },
] as const;

type Found = CommunityRecord | GroupRecord;

const noFilter = {
  /** Chosen in the open sheet, and not applied yet. */
  seleccedType: '',
  seleccedCategory: '',
  /** Applied. */
  originalSeleccedType: '',
  originalSeleccedCategory: '',
};

const initialState = {
  searchText: '',
  typeList: TYPE,
  ...noFilter,
  selectedIndexTab: SEARCH_INDEX_TAB.COMMUNITY as number,
  searchResults: emptyRecords<Found>(),
};

type State = typeof initialState;
interface SearchCommunities extends State {
  actions: ReturnType<typeof searchActions>;
  reset: () => void;
}

function endpointOf({ selectedIndexTab, originalSeleccedType: type }: State) {
  if (selectedIndexTab === SEARCH_INDEX_TAB.GROUP) {
    return type ? groupsApi.getManagedGroups : groupsApi.getJoinedAllGroups;
  }
  if (type === 'manage') return groupsApi.getManagedCommunities;
  return type === 'joined' ? groupsApi.searchJoinedCommunitiesOnly : groupsApi.searchAllCommunity;
}

const searchActions = (set: Set<State>, get: Get<State>, drop: () => void, load: () => Promise<void>) => {
  const setter =
    <Name extends keyof State>(name: Name, label: string) =>
    (value: State[Name]) =>
      set((state) => void Object.assign(state, { [name]: value }), label);
  return {
    searchJoinedCommunities: load,
    setSearchText: setter('searchText', 'setSearchText'),
    setSelectedType: setter('seleccedType', 'setSelectedType'),
    setOriginalSeleccedType: setter('originalSeleccedType', 'setOriginalSeleccedType'),
    setSelectedCategory: setter('seleccedCategory', 'setSelectedCategory'),
    setOriginalSeleccedCategory: setter('originalSeleccedCategory', 'setOriginalSeleccedCategory'),
    setSelectedIndexTab: setter('selectedIndexTab', 'setSelectedIndexTab'),
    resetFilter: () => set((state) => void Object.assign(state, noFilter), 'resetFilter'),
    resetSearchResults: () => {
      drop();
      setter('searchResults', 'resetSearchResults')(emptyRecords());
    },
  };
};

const searchJoinedCommunitiesState = (
  set: Set<SearchCommunities>,
  get: Get<SearchCommunities>,
): SearchCommunities => {
  const pages = pagedList();
  const load = () =>
    pages.load({
      read: () => get().searchResults,
      write: (changes, step) =>
        set((state) => void Object.assign(state.searchResults, changes), `searchJoinedCommunities${step}`),
      ask: async ({ offset }) => {
        const { searchText: key, originalSeleccedCategory: categories } = get();
        const query = { offset, limit: AppConfig.recordsPerPage, key, ...(categories && { categories }) };
        return pageOf((await endpointOf(get())(query)) as ApiResponse<Found[]>);
      },
      keep: (found, isFirst) =>
        set((state) => {
          state.searchResults.items = mergeItems(state.searchResults.items, found, isFirst);
        }, 'searchJoinedCommunities'),
    });
  return {
    ...initialState,
    actions: searchActions(set as Set<State>, get, pages.drop, load),
    reset: () => {
      pages.drop();
      resetStore(initialState, set);
    },
  };
};

/** The search of the communities page, with its filters. */
export const useSearchCommunities = ofMember(
  'searchJoinedCommunitiesState',
  createStore(searchJoinedCommunitiesState),
);
