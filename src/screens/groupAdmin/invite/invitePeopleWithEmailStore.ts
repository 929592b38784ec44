import { groupsApi } from '../../../api/groupsApi';
import type { GroupId } from '../../../api/groupTypes';
import { sameMember } from '../../../api/memberSession';
import { t } from '../../../locales/i18n';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { ofMember } from '../../../store/ofMember';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { isRefusal } from '../../../utils/isRefusal';
import { TrackingEventInvitationSentType } from '../../../utils/tracking/eventValues';
import { afterInviting } from './afterInviting';

const initialState = {
  /** The group to which the addresses are invited. */
  groupId: '' as GroupId,
  invitees: [] as string[],
  /** Typed, but not added yet. */
  emailValue: '',
  /** Sent without an answer: they may be invited all the same. */
  unanswered: [] as string[],
  /** An address is being checked, or the invitations are on their way. */
  loading: false,
};
type State = typeof initialState;

/** The service takes no more at once. */
export const maxEmails = 30;

const invitePeopleWithEmailActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  return {
    /** What was typed for another group is not for this one. */
    begin: (groupId: GroupId) => {
      if (get().groupId !== groupId) put({ ...initialState, groupId }, 'beginInviting');
    },
    setEmailValue: (emailValue: string) => put({ emailValue }, 'setEmailValue'),

    /** Resolves with what is wrong with the address, or with nothing once it stands in the list. */
    addInvitee: async (typed: string) => {
      const { groupId, invitees, loading } = get();
      const email = typed.trim().toLowerCase();
      if (loading || !email || invitees.length >= maxEmails) return '';
      if (invitees.includes(email)) return t('common:text_err_email_already_exists');
      const isSame = sameMember();
      const isOurs = () => isSame() && get().groupId === groupId;
      put({ loading: true }, 'validateEmail Fetching');
      try {
        await groupsApi.validateEmail({ emails: [email] });
        if (!isOurs()) return '';
        const emailValue = get().emailValue === typed ? '' : get().emailValue;
        put({ loading: false, emailValue, invitees: [...get().invitees, email] }, 'validateEmail Success');
        return '';
      } catch (failure) {
        if (!isOurs()) return '';
        put({ loading: false }, 'validateEmail Failed');
        return (failure as { meta?: { message?: string } }).meta?.message ?? t('common:text_error_message');
      }
    },
    removeInvitee: (email: string) =>
      put({ invitees: get().invitees.filter((one) => one !== email) }, 'removeInvitee'),

    /** Resolves with the addresses that can't be invited again yet; with nothing when none was invited. */
    inviteByEmail: async (place: Place) => {
      const { invitees: emails, unanswered, loading } = get();
      if (loading || !emails.length) return undefined;
      const isOurs = () => get().groupId === place.groupId;
      const others = () => get().invitees.filter((email) => !emails.includes(email));
      let refused: string[] = [];
      put({ loading: true }, 'inviteByEmail Fetching');
      const isDone = await carryOut({
        ask: () => groupsApi.inviteByEmail({ targetId: place.groupId, targetType: 'GROUP', emails }),
        isQuiet: true, // nothing is said where nobody could be invited
        take: (answer) => {
          refused = (answer.data?.cannotReinvite ?? []).filter((email) => !unanswered.includes(email));
          if (isOurs()) put({ loading: false, invitees: others(), unanswered: [] }, 'inviteByEmail Success');
          if (answer.meta?.message) showToastSuccess(answer);
          afterInviting(place, TrackingEventInvitationSentType.EMAIL);
        },
        fail: (failure) => {
          if (!isOurs()) return;
          put(
            { loading: false, unanswered: isRefusal(failure) ? unanswered : emails },
            'inviteByEmail Failed',
          );
        },
      });
      return isDone ? refused : undefined;
    },

    clearInviteData: () => put(initialState, 'clearInviteData'),
  };
};

interface InvitePeopleWithEmailStore extends State {
  actions: ReturnType<typeof invitePeopleWithEmailActions>;
  reset: () => void;
}

const invitePeopleWithEmailStore = (
  set: Set<InvitePeopleWithEmailStore>,
  get: Get<InvitePeopleWithEmailStore>,
): InvitePeopleWithEmailStore => ({
  ...initialState,
  actions: invitePeopleWithEmailActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** Addresses that an administrator is about to invite. */
export const useInvitePeopleWithEmail = ofMember(
  'invitePeopleWithEmailStore',
  createStore(invitePeopleWithEmailStore),
);
