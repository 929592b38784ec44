import { groupsApi } from '../../api/groupsApi';
import type { NotificationRecord } from '../../api/notificationTypes';
import { ResponseCode } from '../../config/responseCode';
import { carryOut } from '../../store/carryOut';
import { createStore, type Get, resetStore, type Set } from '../../store/createStore';
import { hearOfJoining } from '../../store/groups/reloadJoined';
import { ofMember } from '../../store/ofMember';
import { codeOf } from '../../utils/codeOf';
import { own } from '../../utils/own';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

/** All by the id of the notification, not of the invitation. */
const initialState = {
  requestingsAccept: {} as Record<string, boolean>,
  requestingsDecline: {} as Record<string, boolean>,
  /** Answered here, or found to be settled. */
  needToChangeNote: {} as Record<string, boolean>,
  /** The key of what then stands in place of the notification's text. */
  textNotedList: {} as Record<string, string>,
};
type State = typeof initialState;

const settled = {
  'invitation.status.cancelled': 'notification:text_invitation_has_been_canceled',
  'invitation.status.expired': 'notification:text_invitation_is_expired',
};
const answers = {
  accept: {
    requestings: 'requestingsAccept',
    send: groupsApi.acceptInvitation,
    note: 'notification:text_invitation_accepted',
    notes: { ...settled, 'invitation.status.accepted': 'notification:text_you_have_previously_joined' },
  },
  decline: {
    requestings: 'requestingsDecline',
    send: groupsApi.declineInvitation,
    note: 'notification:text_invitation_declined',
    notes: { ...settled, 'invitation.status.declined': 'notification:text_you_have_previously_declined' },
  },
} as const;

const getCommunityId = (link = '') => /\/communities\/([^/?#]+)/.exec(link)?.[1];

const notiInvitationsActions = (set: Set<State>, get: Get<State>) => {
  const answer = async (choice: keyof typeof answers, { id, latestActivity, links }: NotificationRecord) => {
    const { requestings, send, note, notes } = answers[choice];
    const invitationId = latestActivity?.do?.[0]?.id;
    const { requestingsAccept, requestingsDecline } = get();
    if (!id || !invitationId || requestingsAccept[id] || requestingsDecline[id]) return;
    const settle = (text?: string) =>
      set((state) => {
        delete state[requestings][id];
        if (!text) return;
        state.needToChangeNote[id] = true;
        state.textNotedList[id] = text;
      }, `${choice}InvitationNotification`);
    set((state) => {
      state[requestings][id] = true;
    }, `requesting ${choice}InvitationNotification`);
    const isDone = await carryOut({
      ask: () => send(invitationId),
      take: () => settle(note),
      fail: (failure) => {
        const code = codeOf(failure);
        settle(own(notes, String(code)));
        // In already: by an answer that was lost, or on another device.
        if (code === ResponseCode.Group.INVITATION_IS_ALREADY_SENT_ACCEPTED) hearOfJoining();
      },
    });
    if (!isDone || choice !== 'accept') return;
    hearOfJoining();
    const properties = { com_id: getCommunityId(links?.webLink), location: 'notification' };
    trackEvent({ event: TrackingEvent.INVITATION_ACCEPTED, properties });
  };
  return {
    acceptInvitation: (notification: NotificationRecord) => answer('accept', notification),
    declineInvitation: (notification: NotificationRecord) => answer('decline', notification),
  };
};

interface NotiInvitations extends State {
  actions: ReturnType<typeof notiInvitationsActions>;
  reset: () => void;
}

const notiInvitationsStore = (set: Set<NotiInvitations>, get: Get<NotiInvitations>): NotiInvitations => ({
  ...initialState,
  actions: notiInvitationsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** Answers to invitations that are given from a notification. */
export const useNotiInvitations = ofMember('notiInvitationsStore', createStore(notiInvitationsStore));
