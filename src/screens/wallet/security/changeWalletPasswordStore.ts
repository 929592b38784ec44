import { sameMember } from '../../../api/memberSession';
import { ToastType } from '../../../config/toastType';
import { i18n, t, type TextKey } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { showToast } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import { walletFailureText } from '../../../store/wallet/walletFailure';
import { getAuthSigner } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { InvalidPasswordError, MissingDeviceShardError } from '../../../wallet-core/signer/errors';

/** The password was changed on another device before: the recovery key has to come first. */
async function openRecovery(isWanted: () => boolean) {
  await useWalletStore.getState().actions.getWalletDetail();
  if (isWanted()) rootNavigation.navigate('login-with-recovery-key');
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
  let visit = {};
  return {
    ...initialState,
    actions: {
      clearError: () => put({ error: '' }, 'clearError'),
      updateWalletPassword: async ({ currentPassword, newPassword }) => {
        const [isSame, isInFront, ownVisit] = [sameMember(), currentScreen(), visit];
        const isShown = () => isSame() && isInFront() && visit === ownVisit;
        /** On its page, or as a toast for who has left that: the password holds wherever they are. */
        const tell = (end: Partial<State>, step: string, toast: Parameters<typeof showToast>[0]) => {
          if (visit === ownVisit) put({ isLoading: false, ...end }, `updateWalletPassword ${step}`);
          if (!isShown()) showToast(toast);
        };
        put({ isLoading: true }, 'updateWalletPassword Start');
        try {
          await (await getAuthSigner()).changePassword(currentPassword, newPassword);
          if (!isSame()) return;
          tell({ isChanged: true }, 'Success', {
            content: 'chain:change_wallet_password:title_password_changed',
          });
          trackEvent({ event: TrackingEventChain.WALLET_PASSWORD_CHANGED });
        } catch (failure) {
          if (!isSame()) return;
          const error = errorText(failure);
          const content = `${t('chain:change_wallet_password:title')} – ${error}`;
          tell({ error }, 'Fail', { content, type: ToastType.ERROR });
          captureExceptionWithSentry(failure);
          if (failure instanceof MissingDeviceShardError) void openRecovery(isShown);
        }
      },
    },
    reset: () => {
      visit = {}; // what ends after its page has closed is not shown on the next one
      resetStore(initialState, set);
    },
  };
};

export const useChangeWalletPassword = ofMember('useChangeWalletPassword', createStore(changeWalletPassword));
