import { sameMember } from '../../../api/memberSession';
import { useRedeemTokenStore } from '../../../store/wallet/redeemTokenStore';
import { refreshHistory } from '../../../store/wallet/walletPortfolioStore';
import { followOperation } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import type { TransactionReceiptEvent } from '../../../wallet-core/account/receiptEvents';

const ended = (opHash: string) =>
  new Promise<TransactionReceiptEvent>((resolve) => void followOperation(opHash, resolve));

/** Releases what is due and waits until the chain has said what became of it, whichever screen is open by then. */
export async function redeemWeek() {
  const { redeemVoucherToken, getRedemption, endRedeeming } = useRedeemTokenStore.getState().actions;
  const address = () => useRedeemTokenStore.getState().redemptionInfo?.redemptionAddress;
  const isSame = sameMember();
  let opHash: string | undefined;
  await redeemVoucherToken({ redemptionAddress: address(), onSuccess: (hash) => (opHash = hash) });
  if (!opHash) return; // the store has told why
  const { outcome } = await ended(opHash);
  if (!isSame()) return;
  await Promise.all([
    getRedemption({ redemptionAddress: address() }),
    useWalletStore.getState().actions.getWalletDetail(),
    refreshHistory(),
  ]);
  if (isSame()) endRedeeming(outcome);
}
