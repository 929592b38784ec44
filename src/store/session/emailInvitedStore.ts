import { groupsApi } from '../../api/groupsApi';
import { authErrors } from '../../config/authConstants';
import { ResponseCode } from '../../config/responseCode';
import type { TextKey } from '../../locales/i18n';
import {
  currentScreen,
  navigateToCommunityDetail,
  navigateToGroupDetail,
  rootNavigationRef,
} from '../../navigation/navigation';
import { codeOf } from '../../utils/codeOf';
import { createStore, resetStore, type Set } from '../createStore';
import { showAlert } from '../modalStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { rootSwitch } from './authController';
import { useAuthenWithReferralStore } from './authenWithReferralStore';

const initialState = {
  /** The invitation's code is no longer good. */
  isExpired: false,
  /** Somebody else was invited than the member who is signed in. */
  isWrongEmail: false,
  /** Where the invitation led while there was no such screen yet: onboarding opens it when it ends. */
  heldPlace: undefined as Place | undefined,
};

interface Place {
  communityId?: string;
  groupId?: string;
}

interface EmailInvitedStore {
  isExpired: boolean;
  isWrongEmail: boolean;
  heldPlace?: Place;
  actions: {
    setIsExpired: (isExpired: boolean) => void;
    setIsWrongEmail: (isWrongEmail: boolean) => void;
    acceptInvited: (code: string) => Promise<void>;
  };
  reset: () => void;
}

interface InvitedPlace {
  id?: string;
  communityId?: string;
  isRootGroup?: boolean;
}

/** The service answers so when the invitation was sent to another address. */
const ofWrongEmail: unknown[] = [
  authErrors.INVITATION_EMAIL_MISMATCH,
  ResponseCode.Common.FORBIDDEN,
  ResponseCode.Post.POST_PRIVACY,
];

const { Group } = ResponseCode;
/** The member is in already, maybe by the very sign-in that the invitation began, or waits to be let in. */
export const isSettled = (failure: unknown) =>
  (
    [
      Group.ALREADY_MEMBER,
      Group.JOIN_REQUEST_ALREADY_SENT,
      Group.INVITATION_IS_ALREADY_SENT_ACCEPTED,
    ] as unknown[]
  ).includes(codeOf(failure));

/** Where the link led that brought the member. */
function linkedPlace(): Place {
  const { communityId, groupId, level } = useAuthenWithReferralStore.getState().referralInfo?.group ?? {};
  return { communityId, groupId: level ? groupId : '' };
}

const isOnboarding = () =>
  rootNavigationRef.current?.getRootState()?.routes.at(-1)?.name === rootSwitch.onboardingStack;

const refuse = (content: TextKey, onEnd?: () => void) =>
  showAlert({
    useV45: true,
    title: 'auth:invitation_invalid:title',
    content,
    confirmLabel: 'common:text_got_it',
    onConfirm: onEnd,
    onDismiss: onEnd,
  });

/** Refuses an invitation to the member's own address while another of their profiles is on. */
export const tellWrongProfile = () => refuse('auth:auth_with_invited_email:error_text_other_profile');

const emailInvitedStore = (set: Set<EmailInvitedStore>): EmailInvitedStore => {
  const tell = (flag: 'isExpired' | 'isWrongEmail', content: TextKey) => {
    const put = (value: boolean) =>
      set((state) => {
        state[flag] = value;
      }, flag);
    return (value: boolean) => {
      put(value);
      if (value) refuse(content, () => put(false));
    };
  };
  /** The member is in it. Whoever has gone on meanwhile finds it among their communities. */
  const enter = (place: Place, isInFront: () => boolean) => {
    void import('../groups/reloadJoined').then(({ hearOfJoining }) => hearOfJoining());
    if (isOnboarding()) set((state) => void Object.assign(state, { heldPlace: place }), 'holdPlace');
    else if (!isInFront()) return;
    else if (place.groupId) navigateToGroupDetail(place);
    else navigateToCommunityDetail(place);
  };
  const setIsExpired = tell('isExpired', 'auth:invitation_invalid:description');
  const setIsWrongEmail = tell('isWrongEmail', 'auth:auth_with_invited_email:error_text_email_not_match');
  return {
    ...initialState,
    actions: {
      setIsExpired,
      setIsWrongEmail,
      acceptInvited: async (code) => {
        const isInFront = currentScreen();
        try {
          const place = (await groupsApi.acceptInvitationByEmail(code)).data as InvitedPlace | undefined;
          if (!place) return;
          const { id, communityId, isRootGroup } = place;
          enter({ communityId, groupId: isRootGroup ? '' : id }, isInFront);
          showToastSuccess();
        } catch (failure) {
          const reason = codeOf(failure);
          if (isSettled(failure)) enter(linkedPlace(), isInFront);
          else if (reason === Group.INVITATION_IS_EXPIRED) setIsExpired(true);
          else if (ofWrongEmail.includes(reason)) setIsWrongEmail(true);
          else showFailure(failure);
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The e-mail invitation with which somebody came. */
export const useEmailInvitedStore = ofMember('emailInvitedStore', createStore(emailInvitedStore));
