import { addDecimals } from '../../utils/decimals';
import { isSameAddress } from '../../wallet-core/records';
import { getTokenAddress } from './tokenAddress';
import { walletClient } from './walletSession';
import { useWalletStore } from './walletStore';

export interface PaymentResult {
  amount: string;
  gasFee: string;
  totalAmount: string;
  tokenName: string;
  /** Seconds since 1970; empty while the history doesn't know the payment. */
  createdAt: number | '';
}

interface MinedPayment {
  addressTo: string;
  transactionHash: string;
  /** What was told before it was sent, for all that the history doesn't know yet. */
  estimated: { amount?: string; gasFee?: string };
}

/** Reads in the history what became of a payment that was just mined. */
export async function readPayment(payment: MinedPayment): Promise<PaymentResult> {
  const { addressTo, transactionHash, estimated } = payment;
  const token = await getTokenAddress();
  const { list } = await walletClient().getTransactions(token, { page: 1, limit: 5 });
  const entryTo = (address: string) =>
    list.find(({ hash, recipient }) => hash === transactionHash && isSameAddress(recipient.address, address));
  const [sent, fee] = [entryTo(addressTo), entryTo(token)];
  const amount = estimated.amount ?? '0';
  const gasFee = fee?.amount ?? estimated.gasFee ?? '0';
  const { symbol = '' } = useWalletStore.getState().wallet.data.balances?.[0] ?? {};
  return {
    amount,
    gasFee,
    totalAmount: addDecimals(amount, gasFee),
    createdAt: sent?.createdAt ?? fee?.createdAt ?? '',
    tokenName: fee?.token.symbol ?? sent?.token.symbol ?? symbol,
  };
}
