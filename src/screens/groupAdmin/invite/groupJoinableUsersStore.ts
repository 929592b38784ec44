import { groupsApi } from '../../../api/groupsApi';
import type { GroupId } from '../../../api/groupTypes';
import type { JoinableUserRecord } from '../../../api/membershipTypes';
import { AppConfig } from '../../../config/appConfig';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { mergeItems } from '../../../store/groups/recordList';
import type { Place } from '../../../store/groups/reloadPlace';
import { ofMember } from '../../../store/ofMember';
import { emptyList, pagedList } from '../../../store/pagedList';
import { showFailure } from '../../../store/showFailure';
import { TrackingEventInvitationSentType } from '../../../utils/tracking/eventValues';
import { afterInviting } from './afterInviting';

const initialState = {
  /** The group to which those who are picked are invited. */
  groupId: '' as GroupId,
  searchText: '',
  users: emptyList,
  /** Everybody who was found, also by earlier searches: some of them are picked. */
  data: {} as Record<string, JoinableUserRecord>,
  /** In the order in which they were picked. */
  selectedUsers: [] as string[],
  /** The invitations are on their way. */
  loading: false,
};
type State = typeof initialState;

/** The service takes no more at once. */
export const maxInvitees = 20;

const joinableUsersActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const pages = pagedList();
  return {
    /** What was picked for another group is not for this one. */
    begin: (groupId: GroupId) => {
      if (get().groupId === groupId) return;
      pages.drop();
      put({ ...initialState, groupId }, 'beginInviting');
    },

    /** Looks for people, by names with or without their "@", or asks for more of those found. */
    search: (searchText: string, isNext = false) => {
      const key = searchText.replaceAll('@', '').trim();
      put({ searchText }, 'setSearchText');
      if (!key) {
        pages.drop();
        put({ users: emptyList }, 'clearJoinableUsers');
        return Promise.resolve();
      }
      return pages.load({
        isRefresh: !isNext,
        read: () => get().users,
        write: (changes, step) =>
          put({ users: { ...get().users, ...changes } }, `getGroupJoinableUsers ${step}`),
        ask: async ({ offset }) => {
          const query = { key, offset, limit: AppConfig.recordsPerPage };
          const { data, meta } = await groupsApi.getJoinableUsers(get().groupId, query);
          return { list: data, meta };
        },
        keep: (users) => put({ data: mergeItems(get().data, users, false) }, 'getGroupJoinableUsers'),
        onFail: showFailure,
      });
    },

    setSelectedUsers: (userId: string) => {
      const { selectedUsers } = get();
      const others = selectedUsers.filter((id) => id !== userId);
      const isPicked = others.length < selectedUsers.length;
      if (!isPicked && others.length >= maxInvitees) return;
      put({ selectedUsers: isPicked ? others : [...others, userId] }, 'setSelectedUsers');
    },

    /** Nobody needs to be picked again after a failure. */
    inviteByUser: async (place: Place) => {
      const { selectedUsers: inviteeIds, loading } = get();
      if (loading || !inviteeIds.length) return false;
      const isOurs = () => get().groupId === place.groupId;
      put({ loading: true }, 'inviteByUser Fetching');
      return carryOut({
        ask: () => groupsApi.inviteByUser({ targetId: place.groupId, targetType: 'GROUP', inviteeIds }),
        take: () => {
          const selectedUsers = get().selectedUsers.filter((id) => !inviteeIds.includes(id));
          if (isOurs()) put({ loading: false, selectedUsers }, 'inviteByUser Success');
          afterInviting(place, TrackingEventInvitationSentType.FULL_NAME);
        },
        fail: () => {
          if (isOurs()) put({ loading: false }, 'inviteByUser Failed');
        },
      });
    },

    clearInviteData: () => {
      pages.drop();
      put(initialState, 'clearInviteData');
    },
  };
};

interface GroupJoinableUsersStore extends State {
  actions: ReturnType<typeof joinableUsersActions>;
  reset: () => void;
}

const groupJoinableUsersStore = (
  set: Set<GroupJoinableUsersStore>,
  get: Get<GroupJoinableUsersStore>,
): GroupJoinableUsersStore => ({
  ...initialState,
  actions: joinableUsersActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** Whom an administrator is about to invite in the app. */
export const useGroupJoinableUsers = ofMember(
  'groupJoinableUsersStore',
  createStore(groupJoinableUsersStore),
);
