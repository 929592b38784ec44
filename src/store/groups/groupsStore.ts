import type { GroupDetailRecord, GroupId } from '../../api/groupTypes';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';

const initialState = { groups: {} as Record<GroupId, GroupDetailRecord> };

interface GroupsStore {
  groups: Record<GroupId, GroupDetailRecord>;
  actions: {
    addToGroups: (detail?: GroupDetailRecord) => void;
    removeGroup: (groupId: GroupId) => void;
  };
  reset: () => void;
}

const groupsStore = (set: Set<GroupsStore>): GroupsStore => ({
  ...initialState,
  actions: {
    addToGroups: (detail) => {
      if (!detail?.group) return;
      set((state) => {
        state.groups[detail.group.id] = detail;
      }, 'addToGroups');
    },
    removeGroup: (groupId) =>
      set((state) => {
        delete state.groups[groupId];
      }, 'removeGroup'),
  },
  reset: () => resetStore(initialState, set),
});

/** Every group that the member has opened. */
export const useGroupsStore = ofMember('groupsStore', createStore(groupsStore));
