import { useEffect } from 'react';

import { ConfirmPage } from '../../../components/Wallet/ConfirmPage';
import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { PaymentSummary } from '../../../components/Wallet/PaymentSummary';
import { rootNavigation } from '../../../navigation/navigation';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { useSendTokenStore } from '../sendTokenStore';
import { toPortfolio } from './toPortfolio';

/** Pays what the form has had checked. */
export function ConfirmTransaction() {
  const { recipientInfo, estimateTransactionFee, actions } = useSendTokenStore();
  const usdPrice = useWalletStore((state) => state.wallet.data.balances?.[0]?.usdPrice);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  useEffect(() => useSendTokenStore.getState().actions.clearDataResultTransaction(), []);
  const { address = '', fullname, avatar } = recipientInfo;
  const { amount = '', gasFee } = estimateTransactionFee;
  return (
    <ConfirmPage
      send={(sending) => void actions.sendToken({ addressTo: address, amount, ...sending })}
      lookUp={(transactionHash, onDone) =>
        void actions.getDataTransaction({
          addressTo: address,
          transactionHash,
          onSuccess: onDone,
          onError: onDone,
        })
      }
      showResult={(isSuccess) => rootNavigation.replace('result-transaction', { isSuccess })}
      onLeave={toPortfolio}
    >
      {(isBusy) => (
        <>
          <PaymentSummary amount={amount} tokenName={symbol} usdPrice={usdPrice} isBusy={isBusy} />
          <DetailBlock
            {...{ fullname, avatar, gasFee, amount, usdPrice }}
            addressTo={address}
            tokenName={symbol}
          />
        </>
      )}
    </ConfirmPage>
  );
}
