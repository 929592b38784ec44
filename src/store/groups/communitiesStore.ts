import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, CommunityRecord } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/types';
import { convertArrayToObject } from '../../utils/convertArrayToObject';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';

/** The tabs of the communities page. */
export const INDEX_TAB = { YOUR_COMMUNITIES: 0, YOU_MANAGE: 1, YOUR_GROUPS: 2, DISCOVER: 3 } as const;

const initialState = {
  selectedIndex: INDEX_TAB.YOUR_COMMUNITIES as number,
  requestings: {} as Record<CommunityId, true>,
  data: {} as Record<CommunityId, CommunityRecord>,
  /** What the last load of a community was answered, if it failed. */
  errors: {} as Record<CommunityId, Partial<ApiResponse>>,
};

type State = typeof initialState;
interface CommunitiesStore extends State {
  actions: ReturnType<typeof communitiesActions>;
  reset: () => void;
}

const requests = latestRequest();

const communitiesActions = (set: Set<State>, get: Get<State>) => {
  const getCommunity = async (id: CommunityId) => {
    let taken: ApiResponse<CommunityRecord> | undefined;
    set((state) => {
      state.requestings[id] = true;
      delete state.errors[id];
    }, 'getCommunity');
    await requests.send({
      key: id,
      ask: () => groupsApi.getCommunityDetail(id),
      take: (answer) => {
        taken = answer;
        set((state) => {
          delete state.requestings[id];
          state.data[id] = answer.data;
        }, 'getCommunitySuccess');
      },
      fail: (failure) =>
        set((state) => {
          delete state.requestings[id];
          state.errors[id] = failure as Partial<ApiResponse>;
        }, 'getCommunityFailed'),
    });
    return taken;
  };
  return {
    /** Resolves with the answer, or with nothing: also when it was asked for anew meanwhile. */
    getCommunity,
    updateCommunity: (id: CommunityId, changes: Partial<CommunityRecord>) => {
      set((state) => {
        state.data[id] = { ...state.data[id], ...changes } as CommunityRecord;
      }, 'updateCommunity');
      // What was asked for before may not know of it.
      if (get().requestings[id]) void getCommunity(id);
    },
    resetCommunity: (id: CommunityId) =>
      set((state) => {
        delete state.data[id];
        delete state.errors[id];
      }, 'resetCommunity'),
    addCommunity: (added: CommunityRecord | CommunityRecord[]) =>
      set((state) => void Object.assign(state.data, convertArrayToObject([added].flat())), 'addCommunity'),
    setSelectedIndex: (index: number) =>
      set((state) => {
        state.selectedIndex = index;
      }, 'setSelectedIndex'),
  };
};

const communitiesStore = (set: Set<CommunitiesStore>, get: Get<CommunitiesStore>): CommunitiesStore => ({
  ...initialState,
  actions: communitiesActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** Every community that the member has come across, and the open tab of the communities page. */
export const useCommunitiesStore = ofMember('communitiesStore', createStore(communitiesStore));
