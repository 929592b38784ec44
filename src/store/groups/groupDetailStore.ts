import { groupsApi } from '../../api/groupsApi';
import type { GroupDetailRecord, GroupId } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/types';
import { own } from '../../utils/own';
import { createStore, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { useCommunitiesStore } from './communitiesStore';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupsStore } from './groupsStore';
import { leaveGroup } from './leaveGroup';

const initialState = {
  requestings: {} as Record<GroupId, true>,
  /** Why the last load of a group has failed. */
  errors: {} as Record<GroupId, unknown>,
};

type State = typeof initialState;
interface GroupDetailStore extends State {
  actions: ReturnType<typeof groupDetailActions>;
  reset: () => void;
}

const requests = latestRequest();

const groupDetailActions = (set: Set<State>) => {
  const keep = (detail?: GroupDetailRecord) => {
    useGroupsStore.getState().actions.addToGroups(detail);
    if (!detail?.group) return;
    const { id, communityId = '', community } = detail.group;
    useDiscoverGroupsStore.getState().actions.correctGroupStatus(id, detail.joinStatus);
    // Who joins a group joins its community: what is known of that one follows.
    const { data, actions } = useCommunitiesStore.getState();
    const outer = own(data, communityId);
    if (outer && community?.joinStatus && outer.joinStatus !== community.joinStatus) {
      actions.updateCommunity(communityId, { joinStatus: community.joinStatus });
    }
  };
  const forget = (groupId: GroupId, label: string) =>
    set((state) => {
      delete state.requestings[groupId];
      delete state.errors[groupId];
    }, label);
  return {
    /** Resolves with the answer, or with nothing: also when it was asked for anew meanwhile. */
    getGroupDetail: async ({ groupId }: { groupId: GroupId }) => {
      let taken: ApiResponse<GroupDetailRecord> | undefined;
      const isKnown = Object.hasOwn(useGroupsStore.getState().groups, groupId);
      set((state) => {
        state.requestings[groupId] = true;
        // Where nothing is known, an old failure would hide that it is being asked for again.
        if (!isKnown) delete state.errors[groupId];
      }, 'getGroupDetail');
      await requests.send({
        key: groupId,
        ask: () => groupsApi.getGroupDetail(groupId),
        take: (answer) => {
          if (!answer.data?.group) throw new Error('The answer holds no group.');
          taken = answer;
          forget(groupId, 'getGroupDetailSuccess');
          keep(answer.data);
        },
        fail: (failure) =>
          set((state) => {
            delete state.requestings[groupId];
            state.errors[groupId] = failure;
          }, 'getGroupDetailFailed'),
      });
      return taken;
    },
    /** After an edit, whose answer is the group as it is now. */
    setGroupDetail: (detail: GroupDetailRecord) => {
      requests.drop(detail.group.id); // what was asked for before is older
      forget(detail.group.id, 'setGroupDetail');
      keep(detail);
    },
    /** Forgets that it could not be loaded, and what was known of it before. */
    forgetGroup: (groupId: GroupId) => {
      forget(groupId, 'forgetGroup');
      useGroupsStore.getState().actions.removeGroup(groupId);
    },
    leaveGroup,
  };
};

const groupDetailStore = (set: Set<GroupDetailStore>): GroupDetailStore => ({
  ...initialState,
  actions: groupDetailActions(set as Set<State>),
  reset: () => resetStore(initialState, set),
});

/** Loads groups into `useGroupsStore`, and remembers which could not be loaded. */
export const useGroupDetailStore = ofMember('groupDetailStore', createStore(groupDetailStore));
