import { sameMember } from '../../api/memberSession';
import { ToastType } from '../../config/toastType';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { type Get, putInto, type Set } from '../createStore';
import { showToast } from '../modalStore';
import type { SwapTokenStore } from './swapTokenStore';
import type { Callbacks } from './unlocking';
import { refreshHistory } from './walletPortfolioStore';
import { followOperation, getSmartAccount } from './walletSession';
import { useWalletStore } from './walletStore';

/** Swaps what was quoted. The wallet is loaded anew once the chain has it. */
export const swapToken =
  (set: Set<SwapTokenStore>, get: Get<SwapTokenStore>) =>
  async ({ calldata, onStart, onSuccess, onError }: { calldata: string } & Callbacks) => {
    if (get().loadingSubmitSwap) return;
    const put = putInto(set);
    const isSame = sameMember();
    onStart?.();
    put({ loadingSubmitSwap: true }, 'swapToken Start');
    try {
      const account = await getSmartAccount();
      const trxHash = await account.buildAndSendUserOperation({ calldata });
      if (!isSame()) return;
      put({ trxHash, isReverted: false, loadingSubmitSwap: false }, 'swapToken Success');
      followOperation(trxHash, ({ outcome }) => {
        if (!isSame()) return;
        if (outcome === 'failed') {
          if (get().trxHash === trxHash) put({ isReverted: true }, 'swapToken Reverted');
          else showToast({ content: 'chain:token_swap_qav_wallet:text_swap_fail', type: ToastType.ERROR });
        }
        void useWalletStore.getState().actions.getWalletDetail();
        void refreshHistory();
      });
      onSuccess?.();
    } catch (failure) {
      if (!isSame()) return;
      onError?.(failure);
      put({ loadingSubmitSwap: false }, 'swapToken Fail');
      captureExceptionWithSentry(failure);
    }
  };
