import { useEffect, useState } from 'react';

import { sameMember } from '../../../api/memberSession';
import { ToastType } from '../../../config/toastType';
import type { TextKey } from '../../../locales/i18n';
import { currentModal } from '../../../store/currentModal';
import { showToast } from '../../../store/modalStore';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { ConnectionWalletStatus, UnlockState } from '../../../store/wallet/walletConstants';
import { isSameAddress, type RedemptionInfo } from '../../../wallet-core/records';
import { useConnectMetamaskStore } from './connectMetamaskStore';
import { getOutsideWallet } from './outsideWallet';
import { useOutsideWallet } from './useOutsideWallet';

/** What wallets answer when the member declines. */
const declined = 4001;

interface Permission {
  caveats?: { value?: string[] }[];
}

const showError = (content: string) => showToast({ content, type: ToastType.ERROR });

/** Asks the outside wallet for something. What it answers to a member who has gone since is dropped. */
async function ask(whenDeclined: TextKey, run: (isSame: () => boolean) => Promise<void>) {
  const isSame = sameMember();
  try {
    await run(isSame);
  } catch (failure) {
    if (!isSame()) return;
    const { code, message } = failure as { code?: number; message?: string };
    showError(code === declined ? whenDeclined : message || 'common:text_error_message');
  }
}

/** Reads anew what the service has changed. `after` is called unless that fails; the flag goes in any case. */
async function refresh(clearFlag: () => void, after?: () => void) {
  const isSame = sameMember();
  let hasFailed = false;
  await useRedeemTokenStore.getState().actions.getRedemptionInfo({ onError: () => (hasFailed = true) });
  if (!isSame()) return;
  clearFlag();
  if (!hasFailed) after?.();
}

/** Nothing for who is on no whitelist yet. */
const redemption = (): RedemptionInfo => useRedeemTokenStore.getState().redemptionInfo ?? {};
const isLinked = (wallet?: string) =>
  redemption().vouchers?.some(({ address }) => isSameAddress(address, wallet)) ?? false;

/** Whether something holds by what the service says now. */
async function turnsOut(holds: () => boolean) {
  let isRead = false;
  await useRedeemTokenStore.getState().actions.getRedemptionInfo({ onSuccess: () => (isRead = true) });
  return isRead && holds();
}

/** Links wallets of the MetaMask app to the member's redemption. */
export function useConnectMetamask() {
  const { isReady, account, connectionStatus } = useOutsideWallet();
  const [showCurrentWallet, setShowCurrentWallet] = useState(true);
  useEffect(() => {
    if (connectionStatus === ConnectionWalletStatus.TERMINATED) {
      showError('chain:token_swap:msg_terminated_wallet');
    }
  }, [connectionStatus, account]);

  const offer = (address?: string) => {
    if (!address) return;
    setShowCurrentWallet(true);
    showToastSuccess(undefined, 'chain:token_swap:msg_connect_wallet_success');
  };
  const linking = () => useConnectMetamaskStore.getState().actions;

  return {
    isReady,
    account,
    showCurrentWallet,
    hideCurrentWalletState: () => setShowCurrentWallet(false),

    connect: () =>
      ask('chain:token_swap:msg_cancle_connect_wallet', async (isSame) => {
        const wallet = await getOutsideWallet();
        const accounts = await wallet.request<string[]>('eth_requestAccounts');
        if (isSame()) offer(accounts[0]);
      }),
    /** Lets the member pick another account. */
    connectMore: () =>
      ask('chain:token_swap:msg_cancle_connect_wallet', async (isSame) => {
        const wallet = await getOutsideWallet();
        const granted = await wallet.request<Permission[]>('wallet_requestPermissions', [
          { eth_accounts: {} },
        ]);
        if (!isSame()) return;
        const picked = granted[0]?.caveats?.[0]?.value?.[0];
        if (isLinked(picked)) {
          showError('chain:token_swap:msg_error_wallet_used');
        } else {
          offer(picked);
        }
      }),
    /** Proves that the account chosen there is the member's, and links it. */
    sign: () =>
      ask('chain:token_swap:msg_cancle_sign_wallet', async (isSame) => {
        const wallet = await getOutsideWallet();
        const [publicAddress] = await wallet.request<string[]>('eth_accounts');
        if (!publicAddress || !isSame()) return;
        const challenge = await linking().findChallenge(publicAddress);
        if (!challenge || !isSame()) return;
        const signature = await wallet.request<string>('personal_sign', [challenge, publicAddress]);
        if (!isSame()) return;
        void linking().addWallet({
          publicAddress,
          signature,
          onSuccess: () => void refresh(() => linking().setLoadingAddWallet(false)),
          isDone: () => turnsOut(() => isLinked(publicAddress)),
        });
      }),
    removeWallet: (publicAddress: string) => {
      const close = currentModal();
      const after = () => {
        close();
        // It would come back at once, as one to be signed.
        if (isSameAddress(publicAddress, account)) setShowCurrentWallet(false);
      };
      void linking().removeWallet({
        publicAddress,
        onSuccess: () => void refresh(() => linking().setLoadingRemoveWallet(false), after),
        isDone: () => turnsOut(() => !isLinked(publicAddress)),
      });
    },
    confirmWallets: () => {
      const close = currentModal();
      void linking().confirmWallet({
        onSuccess: () => void refresh(() => linking().setLoadingConfirmWallet(false), close),
        isDone: () => turnsOut(() => redemption().state === UnlockState.CONFIRMED_WALLET),
      });
    },
  };
}
