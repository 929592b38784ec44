import { groupsApi } from '../../../api/groupsApi';
import type { InvitationRecord } from '../../../api/membershipTypes';
import { AppConfig } from '../../../config/appConfig';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { emptyRecords, mergeItems, type RecordList } from '../../../store/groups/recordList';
import { hearOfJoining } from '../../../store/groups/reloadJoined';
import { ofMember } from '../../../store/ofMember';
import { pagedList } from '../../../store/pagedList';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { own } from '../../../utils/own';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

type State = RecordList<InvitationRecord>;
const initialState: State = emptyRecords<InvitationRecord>();

/** Nobody can answer such an invitation any more. */
const ended = ['accepted', 'declined', 'cancelled', 'expired'].map((end) => `invitation.status.${end}`);

const myInvitationsActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const pages = pagedList();
  const takeOut = (invitationId: string, label: string) =>
    put({ ids: get().ids.filter((id) => id !== invitationId) }, label);
  const answer = async (invitationId: string, isAccepted: boolean) => {
    const communityId = own(get().items, invitationId)?.communityId;
    const label = isAccepted ? 'acceptInvitation' : 'declineInvitation';
    const isDone = await carryOut({
      ask: () => groupsApi[label](invitationId),
      settled: [`invitation.status.${isAccepted ? 'accepted' : 'declined'}`],
      take: () => takeOut(invitationId, label),
      fail: (failure) => {
        if (ended.includes(String(codeOf(failure)))) takeOut(invitationId, label);
      },
    });
    if (!isDone || !isAccepted) return;
    hearOfJoining();
    const properties = { com_id: communityId, location: 'user profile' };
    trackEvent({ event: TrackingEvent.INVITATION_ACCEPTED, properties });
  };
  return {
    getInvitations: (isRefresh = false) =>
      pages.load<State, InvitationRecord>({
        isRefresh,
        read: get,
        write: (changes, step) => put(changes, `getInvitations${step}`),
        ask: async ({ after }) => {
          const query = { limit: AppConfig.recordsPerPage, cursor: after ?? undefined };
          const { data, meta } = await groupsApi.getMyInvitations(query);
          const next = meta?.cursors?.next ?? null;
          const waiting = data.filter(({ status }) => status === 'WAITING');
          return { list: waiting, meta: { hasNextPage: next !== null, endCursor: next } };
        },
        keep: (invitations, isFirst) =>
          put({ items: mergeItems(get().items, invitations, isFirst) }, 'getInvitations'),
        onFail: showFailure,
      }),
    acceptInvitation: (invitationId: string) => answer(invitationId, true),
    declineInvitation: (invitationId: string) => answer(invitationId, false),
  };
};

interface MyInvitationsStore extends State {
  actions: ReturnType<typeof myInvitationsActions>;
  reset: () => void;
}

const myInvitationsStore = (
  set: Set<MyInvitationsStore>,
  get: Get<MyInvitationsStore>,
): MyInvitationsStore => ({
  ...initialState,
  actions: myInvitationsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The invitations that the member has not answered yet. */
export const useMyInvitations = ofMember('myInvitationsStore', createStore(myInvitationsStore));
