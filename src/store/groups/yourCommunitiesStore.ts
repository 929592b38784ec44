import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, CommunityRecord } from '../../api/groupTypes';
import { AppConfig } from '../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { pagedList, pageOf, type Refresh } from '../pagedList';
import { emptyRecords, mergeItems } from './recordList';

const initialState = {
  /** Without the pinned ones. */
  ...emptyRecords<CommunityRecord>(),
  /** With them, for the settings of notifications. */
  allComIds: [] as CommunityId[],
};

type State = typeof initialState;
interface YourCommunities extends State {
  actions: ReturnType<typeof yourCommunitiesActions>;
  reset: () => void;
}

const yourCommunitiesActions = (set: Set<State>, get: Get<State>) => {
  const pages = pagedList();
  const every = latestRequest();
  const limit = AppConfig.recordsPerPage;
  const ask = async (query: object) =>
    pageOf(await groupsApi.getJoinedCommunities({ managed: false, previewMembers: true, limit, ...query }));

  return {
    getYourCommunities: ({ isRefreshing = false }: { isRefreshing?: Refresh } = {}) =>
      pages.load({
        isRefresh: isRefreshing,
        keepsLength: true,
        read: get,
        write: (changes, step) =>
          set((state) => void Object.assign(state, changes), `getYourCommunities${step}`),
        ask: ({ offset }) => ask({ offset, includePinned: false }),
        keep: (communities, isFirst) =>
          set((state) => {
            state.items = mergeItems(state.items, communities, isFirst);
          }, 'getYourCommunities'),
      }),
    /** All that the member has joined, pinned or not. Resolves with the first of them; null without an answer. */
    getAllYourCommunities: async () => {
      let first: CommunityRecord | undefined | null = null;
      await every.send({
        ask: () => ask({ offset: 0, includePinned: true }),
        take: (page) => {
          const list = page?.list ?? [];
          [first] = list;
          set((state) => {
            state.items = mergeItems(state.items, list, false);
            state.allComIds = list.map(({ id }) => id);
          }, 'getYourAllCommunitiesSuccess');
        },
        fail: () => {},
      });
      return first;
    },
    clearAllComIds: () =>
      set((state) => {
        state.allComIds = [];
      }, 'clearAllComIds'),
    addYourCommunities: (community: CommunityRecord) =>
      set((state) => {
        state.ids = [community.id, ...state.ids.filter((id) => id !== community.id)];
        state.items[community.id] = community;
      }, 'addYourCommunities'),
  };
};

const yourCommunitiesState = (set: Set<YourCommunities>, get: Get<YourCommunities>): YourCommunities => ({
  ...initialState,
  actions: yourCommunitiesActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The communities that the member has joined. */
export const useYourCommunities = ofMember('yourCommunitiesState', createStore(yourCommunitiesState));
