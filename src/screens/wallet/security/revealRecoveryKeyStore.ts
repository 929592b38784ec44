import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { type Callbacks, isFieldError } from '../../../store/wallet/unlocking';
import { showWalletFailure } from '../../../store/wallet/walletFailure';
import { getAuthSigner } from '../../../store/wallet/walletSession';

const initialState = { recoveryKey: '' };

interface RevealRecoveryKey {
  recoveryKey: string;
  actions: { revealRecoveryKey: (step: Callbacks & { password: string }) => Promise<void> };
  reset: () => void;
}

const revealRecoveryKeyStore = (set: Set<RevealRecoveryKey>): RevealRecoveryKey => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      revealRecoveryKey: ({ password, onStart, onSuccess, onError }) => {
        onStart?.();
        return requests.send({
          ask: async () => (await getAuthSigner()).retrieveRecoveryCode(password),
          take: (recoveryKey) => {
            put({ recoveryKey }, 'revealRecoveryKey Success');
            onSuccess?.();
          },
          fail: (failure) => {
            put({ recoveryKey: '' }, 'revealRecoveryKey Fail');
            captureExceptionWithSentry(failure);
            if (!isFieldError(failure)) showWalletFailure(failure);
            onError?.(failure);
          },
        });
      },
    },
    reset: () => {
      requests.drop(); // a key that comes after its screen has closed stays out as well
      resetStore(initialState, set);
    },
  };
};

/** The recovery key, for a member who knows the password. Its screen calls `reset` when it closes. */
export const useRevealRecoveryKey = ofMember('useRevealRecoveryKey', createStore(revealRecoveryKeyStore));
