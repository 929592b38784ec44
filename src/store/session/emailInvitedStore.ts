import { groupsApi } from '../../api/groupsApi';
import { ResponseCode } from '../../config/responseCode';
import { navigateToCommunityDetail, navigateToGroupDetail } from '../../navigation/navigation';
import { createStore, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { resetAtSignOut } from '../resetAtSignOut';
import { showToastSuccess } from '../showToastSuccess';

const initialState = {
  /** The invitation's code is no longer good. */
  isExpired: false,
  /** Somebody else was invited than the member who is signed in. */
  isWrongEmail: false,
};

interface EmailInvitedStore {
  isExpired: boolean;
  isWrongEmail: boolean;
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
const isForbidden = (code: unknown) =>
  code === ResponseCode.Common.FORBIDDEN || code === ResponseCode.Post.POST_PRIVACY;

const emailInvitedStore = (set: Set<EmailInvitedStore>): EmailInvitedStore => {
  const setIsExpired = (isExpired: boolean) =>
    set((state) => {
      state.isExpired = isExpired;
    }, 'setIsExpired');
  const setIsWrongEmail = (isWrongEmail: boolean) =>
    set((state) => {
      state.isWrongEmail = isWrongEmail;
    }, 'setIsWrongEmail');
  return {
    ...initialState,
    actions: {
      setIsExpired,
      setIsWrongEmail,
      acceptInvited: async (code) => {
        try {
          const place = (await groupsApi.acceptInvitationByEmail(code)).data as InvitedPlace | undefined;
          if (!place) return;
          const { id: groupId, communityId, isRootGroup } = place;
          if (isRootGroup) navigateToCommunityDetail({ communityId });
          else navigateToGroupDetail({ communityId, groupId });
          showToastSuccess();
        } catch (failure) {
          const { code: reason } = (failure ?? {}) as { code?: unknown };
          if (reason === ResponseCode.Group.INVITATION_IS_EXPIRED) setIsExpired(true);
          else if (isForbidden(reason)) setIsWrongEmail(true);
          else showToastError(failure);
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The e-mail invitation with which somebody came. */
export const useEmailInvitedStore = resetAtSignOut('emailInvitedStore', createStore(emailInvitedStore));
