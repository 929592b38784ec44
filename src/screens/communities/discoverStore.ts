import { groupsApi } from '../../api/groupsApi';
import type { CommunityRecord } from '../../api/groupTypes';
import { AppConfig } from '../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../../store/createStore';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { showToastError } from '../../store/modalStore';
import { ofMember } from '../../store/ofMember';
import { emptyList, type ListSlot, pagedList, pageOf } from '../../store/pagedList';
import { showFailure } from '../../store/showFailure';

const initialState = {
  ...emptyList,
  /** Chosen in the open sheet, and not applied yet. */
  seleccedCategory: '',
  /** Applied. */
  originalSeleccedCategory: '',
};

type State = typeof initialState & ListSlot;
interface Discover extends State {
  actions: {
    getDiscoverCommunities: (refreshing?: boolean) => Promise<void>;
    setSelectedCategory: (key: string) => void;
    setOriginalSeleccedCategory: (key: string) => void;
  };
  reset: () => void;
}

const discoverState = (set: Set<Discover>, get: Get<Discover>): Discover => {
  const pages = pagedList();
  return {
    ...initialState,
    actions: {
      getDiscoverCommunities: (refreshing = false) =>
        pages.load<ListSlot, CommunityRecord>({
          isRefresh: refreshing,
          read: get,
          write: (changes, step) =>
            set((state) => void Object.assign(state, changes), `doGetDiscoverCommunities${step}`),
          ask: async ({ offset }) => {
            const { originalSeleccedCategory: categories } = get();
            const query = { offset, limit: AppConfig.recordsPerPage, sort: 'name:asc' };
            return pageOf(
              await groupsApi.getDiscoverCommunities({ ...query, ...(categories && { categories }) }),
            );
          },
          keep: (communities) => useCommunitiesStore.getState().actions.addCommunity(communities),
          onFail: (failure) => {
            const isEmpty = !get().ids.length; // it says itself that there was no answer
            (isEmpty ? showToastError : showFailure)(failure);
          },
        }),
      setSelectedCategory: (key) =>
        set((state) => {
          state.seleccedCategory = key;
        }, 'setSelectedCategory'),
      setOriginalSeleccedCategory: (key) =>
        set((state) => {
          state.originalSeleccedCategory = key;
        }, 'setOriginalSeleccedCategory'),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The communities that a member may join. Their records lie in `useCommunitiesStore`. */
export const useDiscover = ofMember('discoverState', createStore(discoverState));
