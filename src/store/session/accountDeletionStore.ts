import { sendQuietly } from '../../api/request';
import { userApiConfig } from '../../api/userApiConfig';
import { createStore, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { showFailure } from '../showFailure';
import type { SignInPayload } from './actions/sessionTypes';
import { useAuthController } from './authController';

const initialState = { loading: false };

interface AccountDeletionStore {
  loading: boolean;
  actions: { cancelAccountDeletion: (payload: SignInPayload) => Promise<void> };
  reset: () => void;
}

const accountDeletionStore = (set: Set<AccountDeletionStore>): AccountDeletionStore => {
  const setLoading = (loading: boolean, label: string) =>
    set((state) => {
      state.loading = loading;
    }, `cancelAccountDeletion${label}`);
  return {
    ...initialState,
    actions: {
      /** Keeps an account that was to be deleted, and signs in with the tokens that its refusal brought. */
      cancelAccountDeletion: async (payload) => {
        setLoading(true, '');
        try {
          await sendQuietly(userApiConfig.cancelAccountDeletion(), payload.idToken);
          const { setAccountDeletionInfo, handleSignInSuccess } = useAuthController.getState().actions;
          setAccountDeletionInfo(false);
          await handleSignInSuccess({ payload });
          setLoading(false, ' success');
        } catch (failure) {
          setLoading(false, ' failed');
          showFailure(failure);
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The deletion of an account, which its owner may take back until the day it is due. */
export const useAccountDeletionStore = ofMember('accountDeletionStore', createStore(accountDeletionStore));
