import { useFocusEffect } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { ConfirmPage, tellTrouble } from '../../../components/Wallet/ConfirmPage';
import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { PaymentSummary } from '../../../components/Wallet/PaymentSummary';
import { t } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { showToast } from '../../../store/modalStore';
import { followOperation } from '../../../store/wallet/walletSession';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { formatNumberTokenBalance } from '../../../utils/walletNumbers';
import type { TransactionReceiptEvent } from '../../../wallet-core/account/receiptEvents';
import { type DonationState, useDonateCreatorStore } from './donateCreatorStore';
import { usePlatformBalance } from './donationForm';
import { navigateToContentDetail } from './navigateToContentDetail';
import { trackDonation } from './trackDonation';

const store = () => useDonateCreatorStore.getState();

/** For who has left before the gift was mined. */
function tellEnd(end: TransactionReceiptEvent, gift: DonationState, unitToken: string) {
  tellTrouble(end);
  if (end.outcome !== 'success') return;
  const amount = formatNumberTokenBalance(gift.estimateTransactionFee.amount, false);
  const text = t('chain:result_donate.text_donate_success', { amount, unitToken });
  showToast({ content: `${text}${gift.recipientInfo.fullname}` });
}

/** Each gift is followed from the moment it is accepted. */
const toldAlready = () => {};

/** Has the gift confirmed that was checked, and sends it. */
export function ConfirmTransactionDonate() {
  // What is shown here is what is sent, also when another form opens above.
  const [gift] = useState(store);
  const { recipientInfo, estimateTransactionFee, contentData } = gift;
  const { amount, gasFee } = estimateTransactionFee;
  const { token, symbol } = usePlatformBalance();
  const sent = useRef({ isSending: false, opHash: '' });
  const isHeld = useDonateCreatorStore(({ calldata }) => Boolean(calldata) && calldata === gift.calldata);
  const isOwn = () => store().donateState.opHash === sent.current.opHash;
  const track = (event: string) => trackDonation(event, amount, recipientInfo.username);

  useFocusEffect(() => {
    // Another gift was checked meanwhile: this one has to be checked again.
    if (!isHeld && !sent.current.isSending) rootNavigation.goBack();
  });

  return (
    <ConfirmPage
      title="chain:confirm_donate.title_confirm"
      confirmLabel="chain:confirm_donate.btn_confirm"
      send={({ onNext, onError }) => {
        sent.current = { isSending: true, opHash: '' };
        track(TrackingEventChain.SEND_SUPPORT_STARTED);
        void store().actions.donateWithMessage({
          calldata: gift.calldata,
          onNext: (opHash) => {
            sent.current.opHash = opHash;
            track(TrackingEventChain.SEND_SUPPORT_SUCCEED);
            followOperation(opHash, (end) => {
              if (!isOwn()) tellEnd(end, gift, symbol);
            });
            onNext(opHash);
          },
          onError: () => {
            sent.current.isSending = false;
            onError();
          },
        });
      }}
      lookUp={async (transactionHash, onDone) => {
        if (isOwn()) await store().actions.getDataTransactionDonate({ transactionHash });
        onDone();
      }}
      showResult={(isSuccess) => {
        if (isOwn()) rootNavigation.replace('result-transaction-donate', { isSuccess });
        else navigateToContentDetail(contentData.contentIdToDonate);
      }}
      tellEnd={toldAlready}
      // Past the form, to where it was opened from.
      onLeave={() => rootNavigation.pop(2)}
    >
      {(isBusy) => (
        <>
          <PaymentSummary amount={amount} tokenName={symbol} usdPrice={token?.usdPrice} isBusy={isBusy} />
          <DetailBlock
            fullname={recipientInfo.fullname}
            avatar={recipientInfo.avatar ?? undefined}
            addressTo={recipientInfo.address}
            gasFee={gasFee}
            amount={amount}
            usdPrice={token?.usdPrice}
            tokenName={symbol}
          />
        </>
      )}
    </ConfirmPage>
  );
}
