import type { GroupDetailRecord, GroupId } from '../../api/groupTypes';
import { groupsApi } from '../../api/groupsApi';
import { sameMember } from '../../api/memberSession';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupsStore } from './groupsStore';

const initialState = {
  loadingGroupDetail: false,
  isLoadingGroupDetailError: false,
  /** The group that both flags speak of. */
  groupId: '' as GroupId,
};

type State = typeof initialState;
interface GroupDetailStore extends State {
  actions: ReturnType<typeof groupDetailActions>;
  reset: () => void;
}

const groupDetailActions = (set: Set<State>) => {
  const put = putInto(set);
  const idle = { loadingGroupDetail: false, isLoadingGroupDetailError: false };
  const keep = (detail?: GroupDetailRecord) => {
    useGroupsStore.getState().actions.addToGroups(detail);
    if (detail?.group) {
      useDiscoverGroupsStore.getState().actions.correctGroupStatus(detail.group.id, detail.joinStatus);
    }
  };
  return {
    /** Resolves with the answer, or with nothing. */
    getGroupDetail: async ({ groupId }: { groupId: GroupId }) => {
      const isSame = sameMember();
      put({ groupId, loadingGroupDetail: true, isLoadingGroupDetailError: false }, 'getGroupDetail');
      try {
        const answer = await groupsApi.getGroupDetail(groupId);
        if (!isSame()) return undefined;
        if (!answer.data) throw new Error('The answer holds no group.');
        put({ groupId, ...idle }, 'getGroupDetailSuccess');
        keep(answer.data);
        return answer;
      } catch {
        if (isSame()) put({ groupId, ...idle, isLoadingGroupDetailError: true }, 'getGroupDetailFailed');
        return undefined;
      }
    },
    setGroupDetail: (detail?: GroupDetailRecord) => {
      put(idle, 'setGroupDetail');
      keep(detail);
    },
  };
};

const groupDetailStore = (set: Set<GroupDetailStore>): GroupDetailStore => ({
  ...initialState,
  actions: groupDetailActions(set as Set<State>),
  reset: () => resetStore(initialState, set),
});

/** Loads groups into `useGroupsStore`. */
export const useGroupDetailStore = ofMember('groupDetailStore', createStore(groupDetailStore));
