import { sameMember } from '../../api/memberSession';
import { ToastType } from '../../config/toastType';
import { type Get, putInto, type Set } from '../createStore';
import { showToast } from '../modalStore';
import { pay } from './paying';
import type { SwapTokenStore } from './swapTokenStore';
import type { Callbacks } from './unlocking';
import { refreshHistory } from './walletPortfolioStore';
import { followOperation } from './walletSession';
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
    await pay({
      send: (account) => account.buildAndSendUserOperation({ calldata }),
      onAccepted: (trxHash) => {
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
      },
      onFail: (failure) => {
        onError?.(failure);
        put({ loadingSubmitSwap: false }, 'swapToken Fail');
      },
    });
  };
