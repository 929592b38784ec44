import { sameMember } from '../../../api/memberSession';
import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { type Callbacks, isFieldError } from '../../../store/wallet/unlocking';
import { showWalletFailure } from '../../../store/wallet/walletFailure';
import { getAuthSigner } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

const initialState = {
  /** Accepted by the first step, for the second. */
  recoveryKey: '',
  resetPasswordLoading: false,
  isChanged: false,
};

type State = typeof initialState;
interface ForgotWalletPassword extends State {
  actions: {
    /** Checks the recovery key. Nothing changes yet. */
    resetWalletPasswordRecover: (step: Callbacks & { recoveryKey: string }) => Promise<void>;
    resetWalletPassword: (step: Callbacks & { newPassword: string }) => Promise<void>;
  };
  reset: () => void;
}

const forgotWalletPassword = (
  set: Set<ForgotWalletPassword>,
  get: Get<ForgotWalletPassword>,
): ForgotWalletPassword => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      resetWalletPasswordRecover: ({ recoveryKey, onStart, onSuccess, onError }) => {
        onStart?.();
        return requests.send({
          ask: async () => (await getAuthSigner()).resetPassword(recoveryKey),
          take: () => {
            put({ recoveryKey }, 'resetWalletPasswordRecover Success'); // before the next screen reads it
            onSuccess?.();
          },
          fail: (failure) => {
            captureExceptionWithSentry(failure);
            if (!isFieldError(failure)) showWalletFailure(failure);
            onError?.(failure);
          },
        });
      },
      resetWalletPassword: ({ newPassword, onStart, onSuccess, onError }) => {
        const { recoveryKey } = get();
        const isSame = sameMember();
        onStart?.();
        put({ resetPasswordLoading: true }, 'resetWalletPassword Start');
        return requests.send({
          ask: async () => {
            try {
              const setPassword = await (await getAuthSigner()).resetPassword(recoveryKey);
              await setPassword(newPassword);
            } finally {
              // This device may have a part of the key now, also when the last answer was lost.
              if (isSame()) void useWalletStore.getState().actions.getWalletDetail();
            }
          },
          take: () => {
            put({ isChanged: true, resetPasswordLoading: false }, 'resetWalletPassword Success');
            onSuccess?.();
            trackEvent({ event: TrackingEventChain.WALLET_FORGOT_PASSWORD_SUCCEED, sendWithUserId: true });
          },
          fail: (failure) => {
            put({ isChanged: false, resetPasswordLoading: false }, 'resetWalletPassword Failed');
            captureExceptionWithSentry(failure);
            showWalletFailure(failure);
            onError?.(failure);
          },
        });
      },
    },
    reset: () => {
      requests.drop();
      resetStore(initialState, set);
    },
  };
};

export const useForgotWalletPassword = ofMember('useForgotWalletPassword', createStore(forgotWalletPassword));
