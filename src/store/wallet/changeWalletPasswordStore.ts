import { sameMember } from '../../api/memberSession';
import { i18n, t, type TextKey } from '../../locales/i18n';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { InvalidPasswordError, MissingDeviceShardError } from '../../wallet-core/signer/errors';
import { createStore, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { walletFailureText } from './walletFailure';
import { getAuthSigner } from './walletSession';
import { useWalletStore } from './walletStore';

/** The password was changed on another device before: the recovery key has to come first. */
async function openRecovery() {
  const [isSame, isInFront] = [sameMember(), currentScreen()];
  await useWalletStore.getState().actions.getWalletDetail();
  if (isSame() && isInFront()) rootNavigation.navigate('login-with-recovery-key');
}

/** The signer itself speaks English. */
function errorText(failure: unknown) {
  if (failure instanceof InvalidPasswordError && i18n.language !== 'en') {
    return t('chain:incorrect_change_wallet_password');
  }
  const text = walletFailureText(failure);
  return /^\w+:\w+/.test(text) ? t(text as TextKey) : text;
}

const initialState = {
  isChanged: false,
  isLoading: false,
  /** Shown under the current password. */
  error: '',
};

type State = typeof initialState;
interface ChangeWalletPassword extends State {
  actions: {
    clearError: () => void;
    updateWalletPassword: (passwords: { currentPassword: string; newPassword: string }) => Promise<void>;
  };
  reset: () => void;
}

const changeWalletPassword = (set: Set<ChangeWalletPassword>): ChangeWalletPassword => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      clearError: () => put({ error: '' }, 'clearError'),
      updateWalletPassword: ({ currentPassword, newPassword }) => {
        put({ isLoading: true }, 'updateWalletPassword Start');
        return requests.send({
          ask: async () => (await getAuthSigner()).changePassword(currentPassword, newPassword),
          take: () => {
            put({ isLoading: false, isChanged: true }, 'updateWalletPassword Success');
            trackEvent({ event: TrackingEventChain.WALLET_PASSWORD_CHANGED });
          },
          fail: (failure) => {
            put({ isLoading: false, error: errorText(failure) }, 'updateWalletPassword Fail');
            captureExceptionWithSentry(failure);
            if (failure instanceof MissingDeviceShardError) void openRecovery();
          },
        });
      },
    },
    reset: () => {
      requests.drop(); // what ends after its screen has closed is not shown to the next one
      resetStore(initialState, set);
    },
  };
};

export const useChangeWalletPassword = ofMember('useChangeWalletPassword', createStore(changeWalletPassword));
