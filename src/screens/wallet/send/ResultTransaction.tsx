import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { ResultPage } from '../../../components/Wallet/ResultPage';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { formatNumberTokenBalance } from '../../../utils/walletNumbers';
import { useSendTokenStore } from '../sendTokenStore';
import { toPortfolio } from './toPortfolio';

/** The result of a payment. */
export function ResultTransaction({ route }: ScreenProps<'result-transaction'>) {
  const { sendTokenState, estimateTransactionFee, recipientInfo } = useSendTokenStore();
  const usdPrice = useWalletStore((state) => state.wallet.data.balances?.[0]?.usdPrice);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const { hash, dataResult } = sendTokenState;
  // Where the history gave no answer, what was checked before still holds.
  const { amount = estimateTransactionFee.amount, gasFee = estimateTransactionFee.gasFee } = dataResult;
  const { totalAmount, createdAt } = dataResult;
  const { fullname, avatar, address } = recipientInfo;
  return (
    <ResultPage
      isSuccess={route.params?.isSuccess}
      amount={`${formatNumberTokenBalance(amount, false)} ${symbol}`}
      createdAt={createdAt}
      hash={hash}
      onLeave={toPortfolio}
    >
      <DetailBlock
        {...{ fullname, avatar, amount, gasFee, totalAmount, usdPrice }}
        addressTo={address}
        tokenName={symbol}
      />
    </ResultPage>
  );
}
