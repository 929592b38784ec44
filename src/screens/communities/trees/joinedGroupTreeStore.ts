import { groupsApi } from '../../../api/groupsApi';
import type { CommunityId, GroupId, GroupRecord, GroupTreeNode } from '../../../api/groupTypes';
import { AppConfig } from '../../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { emptyRecords, mergeItems } from '../../../store/groups/recordList';
import { latestRequest } from '../../../store/latestRequest';
import { listOf } from '../../../store/listOf';
import { ofMember } from '../../../store/ofMember';
import { pagedList, pageOf } from '../../../store/pagedList';
import { refusalTeller } from '../../../store/showFailure';

const emptySearch = { ...emptyRecords<GroupRecord>(), key: '' };

const initialState = {
  /** By community: its root group with what the member has joined in it. */
  data: {} as Record<CommunityId, GroupTreeNode[]>,
  loading: false,
  refreshing: false,
  hasFailed: false,
  search: emptySearch,
};

type State = typeof initialState;
interface JoinedGroupTree extends State {
  actions: ReturnType<typeof joinedGroupTreeActions>;
  reset: () => void;
}

const joinedGroupTreeActions = (set: Set<State>, get: Get<State>) => {
  const trees = latestRequest();
  const pages = pagedList();
  const clearSearch = () => {
    pages.drop();
    set((state) => {
      state.search = { ...emptySearch, key: state.search.key };
    }, 'clearSearch');
  };
  return {
    getJoinedGroupTree: (communityId: CommunityId, isRefreshing = false) => {
      const put = (changes: object, step: string) =>
        set((state) => void Object.assign(state, changes), `getJoinedGroupTree ${step}`);
      const idle = { loading: false, refreshing: false };
      put({ loading: !isRefreshing, refreshing: isRefreshing }, 'Fetching');
      const tell = refusalTeller();
      void trees.send({
        ask: () => groupsApi.getCommunityGroups(communityId, { listBy: 'tree', includeRootGroup: true }),
        take: ({ data }) =>
          put({ ...idle, hasFailed: false, data: { ...get().data, [communityId]: listOf(data) } }, 'Success'),
        fail: (failure) => {
          put({ ...idle, hasFailed: true }, 'Failed');
          tell(failure);
        },
      });
    },
    getJoinedGroupSearch: (communityId: CommunityId, key: string, isLoadMore = false) =>
      void pages.load({
        isRefresh: !isLoadMore,
        read: () => get().search,
        write: (changes, step) =>
          set((state) => void Object.assign(state.search, changes), `getJoinedGroupSearch${step}`),
        ask: async ({ offset }) => {
          const query = { listBy: 'flat', key, offset, limit: AppConfig.recordsPerPage };
          return pageOf(await groupsApi.getDiscoverGroupsV2BySearch(communityId, query));
        },
        keep: (groups, isFirst) =>
          set((state) => {
            state.search.items = mergeItems(state.search.items, groups, isFirst);
          }, 'getJoinedGroupSearch'),
      }),
    /** Keeps for the member that a branch is folded. It shows already, so nobody hears of a failure. */
    updateCollapseStatus: async (communityId: CommunityId, groupId: GroupId, isCollapsed: boolean) => {
      await groupsApi.putGroupStructureCollapseStatus(communityId, groupId, isCollapsed).catch(() => {});
    },
    setSearchKey: (key: string) => {
      if (!key) clearSearch();
      set((state) => {
        state.search.key = key;
      }, 'setSearchKey');
    },
    clearSearch,
  };
};

const communityJoinedGroupTreeStore = (
  set: Set<JoinedGroupTree>,
  get: Get<JoinedGroupTree>,
): JoinedGroupTree => ({
  ...initialState,
  actions: joinedGroupTreeActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The groups of a community that the member has joined. */
export const useJoinedGroupTree = ofMember(
  'communityJoinedGroupTreeStore',
  createStore(communityJoinedGroupTreeStore),
);
