import { sameMember } from '../../api/memberSession';
import { rewardApi } from '../../api/rewardApi';
import { ResponseCode } from '../../config/responseCode';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { Get, Set } from '../createStore';
import { useCommonController } from '../session/commonController';
import { WALLET_STATUS } from './walletConstants';
import { idOf, showWalletFailure } from './walletFailure';
import { getAuthSigner } from './walletSession';
import type { WalletState, WalletStore } from './walletStore';

export interface Callbacks<Success = void> {
  onStart?: () => void;
  onSuccess?: (answer: Success) => void;
  onError?: (failure: unknown) => void;
}

export interface Activation {
  password: string;
  /** The recovery key. */
  encryptionKey: string;
  isFromLuckyWheelWebview?: boolean;
}

/** Makes the member's wallet. `activateWallet` in the store tells how it goes. */
export const activateWallet =
  (set: Set<WalletStore>, get: Get<WalletStore>) =>
  async ({ password, encryptionKey, isFromLuckyWheelWebview }: Activation) => {
    const isSame = sameMember();
    const write = (state: WalletState['activateWallet'], step: string) =>
      set((draft) => void (draft.activateWallet = state), `activateWallet ${step}`);
    write({ loading: true, error: false, hasMade: false }, 'Start');
    try {
      if (!get().wallet.data.status) await get().actions.getWalletDetail();
      if (!isSame()) return;
      if (get().wallet.data.status !== WALLET_STATUS.INACTIVE) {
        // There is a wallet already, or nobody knows: this recovery key belongs to neither.
        write({ loading: false, error: false, hasMade: false }, 'Skipped');
        return;
      }
      const signer = await getAuthSigner();
      await signer.init(password, encryptionKey);
      if (!isSame()) return;
      if (isFromLuckyWheelWebview) {
        // The wallet stands, whatever becomes of its reward.
        await rewardApi.missionActivatedWallet().catch(captureExceptionWithSentry);
        if (!isSame()) return;
      }
      write({ loading: false, error: false, hasMade: true }, 'Success');
      void get().actions.loadWallet();
      trackEvent({ event: TrackingEventChain.WALLET_ACTIVATED });
    } catch (failure) {
      if (!isSame()) return;
      write({ loading: false, error: true, hasMade: false }, 'Error');
      captureExceptionWithSentry(failure);
    }
  };

export interface Login extends Callbacks {
  password: string;
  /** The recovery key, on a device that holds no part of the wallet's key. */
  encryptionKey?: string;
}

/** Screens show these beside their fields. */
const fieldErrors: unknown[] = [ResponseCode.Chain.INVALID_PASSWORD, ResponseCode.Chain.INVALID_RECOVERY_KEY];
export const isFieldError = (failure: unknown) => fieldErrors.includes(idOf(failure));

/**
 * Opens the wallet with its password, so that it can sign. With the recovery key it only brings the key to this device,
 * and the wallet stays locked.
 */
export const loginWallet =
  (set: Set<WalletStore>, get: Get<WalletStore>) =>
  async ({ password, encryptionKey, onStart, onSuccess, onError }: Login) => {
    const [isSame, isInFront] = [sameMember(), currentScreen()];
    const write = (state: WalletState['loginState'], step: string) =>
      set((draft) => void (draft.loginState = state), `loginWallet ${step}`);
    onStart?.();
    write({ loading: true, error: false }, 'Start');
    try {
      // All profiles share the main one's wallet. The profile itself may still be on its way.
      const { primaryId, id } = useCommonController.getState().myProfile;
      const userId = primaryId || id || get().wallet.data.userId || '';
      const signer = await getAuthSigner();
      if (encryptionKey) await signer.setupForNewDevice({ userId, password, recoveryCode: encryptionKey });
      else await signer.login({ userId, password });
      if (!isSame()) return;
      write({ loading: false, error: false }, 'Success');
      // Whoever asks next finds the key here, also before the wallet is read again.
      if (encryptionKey)
        set(({ wallet }) => void (wallet.isLoggedInNewDevice = false), 'loginWallet Recovered');
      onSuccess?.();
    } catch (failure) {
      if (!isSame()) return;
      write({ loading: false, error: true }, 'Fail');
      captureExceptionWithSentry(failure);
      if (!isFieldError(failure)) showWalletFailure(failure);
      onError?.(failure);
      if (idOf(failure) === 'missing_device_shard_error') {
        // The password was changed on another device: the recovery key has to come first.
        await get().actions.getWalletDetail();
        if (isSame() && isInFront())
          rootNavigation.navigate('login-with-recovery-key', { isForPayment: true });
      }
    }
  };
