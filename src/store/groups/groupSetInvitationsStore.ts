import { groupsApi } from '../../api/groupsApi';
import type { GroupTreeNode } from '../../api/groupTypes';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';

export interface Inviter {
  id?: string;
  fullname?: string;
}

const initialState = {
  /** The outermost group, with the others inside. */
  data: [] as GroupTreeNode[],
  /** As the service names them: a link can say anything. */
  inviter: undefined as Inviter | undefined,
  loading: false,
  isRefreshing: false,
  hasFailed: false,
  totalGroups: 0,
};
type State = typeof initialState;

const countGroups = ({ children = [] }: GroupTreeNode): number =>
  children.reduce((sum, child) => sum + countGroups(child), 1);

const groupSetInvitationsActions = (set: Set<State>) => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    getGroups: (invitationId: string, isRefresh = false) => {
      put({ loading: !isRefresh, isRefreshing: isRefresh }, 'getGroupOfInvitationGroupSet');
      const ended = { loading: false, isRefreshing: false };
      return requests.send({
        ask: async () => groupsApi.getGroupSetOfInvitation(invitationId),
        take: ({ data }) => {
          const { target, inviter } = data!;
          const totalGroups = countGroups(target);
          put(
            { ...ended, data: [target], inviter, totalGroups, hasFailed: false },
            'getGroupOfInvitationGroupSetSuccess',
          );
        },
        fail: () => put({ ...ended, hasFailed: true }, 'getGroupOfInvitationGroupSetError'),
      });
    },
  };
};

interface GroupSetInvitations extends State {
  actions: ReturnType<typeof groupSetInvitationsActions>;
  reset: () => void;
}

const groupSetInvitationsStore = (set: Set<GroupSetInvitations>): GroupSetInvitations => ({
  ...initialState,
  actions: groupSetInvitationsActions(set as Set<State>),
  reset: () => resetStore(initialState, set),
});

/** The groups to which one invitation invites at once. */
export const useGroupSetInvitations = ofMember(
  'groupSetInvitationsStore',
  createStore(groupSetInvitationsStore),
);
