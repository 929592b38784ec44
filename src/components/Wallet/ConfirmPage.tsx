import { useRoute } from '@react-navigation/native';
import { type ComponentRef, type ReactNode, useEffect, useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';

import { FormScroll } from '../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ToastType } from '../../config/toastType';
import type { TextKey } from '../../locales/i18n';
import { screenCloser } from '../../navigation/navigation';
import { showToast } from '../../store/modalStore';
import { refreshHistory } from '../../store/wallet/walletPortfolioStore';
import { followOperation } from '../../store/wallet/walletSession';
import { useWalletStore } from '../../store/wallet/walletStore';
import type { TransactionReceiptEvent } from '../../wallet-core/account/receiptEvents';
import { onBack, useLeaveQuestion } from '../alerts/useLeaveQuestion';
import { AwaitedPayment } from './AwaitedPayment';
import { FormTransactionPassword } from './FormTransactionPassword';
import { useWalletPassword } from './useWalletPassword';

interface Sending {
  /** Once it is accepted, with the operation's hash. */
  onNext: (opHash: string) => void;
  /** Called when the payment was not sent. The member has been told why. */
  onError: () => void;
}

interface ConfirmPageProps {
  title?: TextKey;
  confirmLabel?: TextKey;
  /** The details of the payment, above the password. */
  children: (isBusy: boolean) => ReactNode;
  /** Sends it from the open wallet. */
  send: (sending: Sending) => void;
  /** Gets what the result page tells. It calls back in any case; without a hash nothing is known of a transaction. */
  lookUp?: (transactionHash: string, onDone: () => void) => void;
  /** Puts the result in place of this page. Neither true nor false: it is still on its way. */
  showResult: (isSuccess: boolean | undefined) => void;
  /**
   * Whoever leaves while it is on its way comes here: past the form, which could send it once more. The payment goes on.
   */
  onLeave: () => void;
  /** For who has left: by default, how it ended. */
  tellEnd?: (event: TransactionReceiptEvent) => void;
}

/** For who has left before the end. */
export function tellTrouble({ outcome }: TransactionReceiptEvent) {
  if (outcome === 'failed') showToast({ content: 'chain:text_transaction_fail', type: ToastType.ERROR });
  if (outcome === 'unknown') showToast({ content: 'chain:text_processing_2' });
}

function tellOutcome(event: TransactionReceiptEvent) {
  tellTrouble(event);
  if (event.outcome === 'success') showToast({ content: 'chain:text_transaction_success' });
}

const outcomes = { success: true, failed: false, unknown: undefined };

/** Has the wallet's password typed, signs and sends, and waits until the chain tells how it ended. */
export function ConfirmPage({
  title = 'chain:title_confirm_transaction',
  confirmLabel = 'chain:btn_confirm',
  children,
  send,
  lookUp = (_, onDone) => onDone(),
  showResult,
  onLeave: openNext,
  tellEnd = tellOutcome,
}: ConfirmPageProps) {
  const onLeave = () => {
    openNext();
    showToast({ content: 'chain:text_processing_1' }); // nobody is to take it for called off
  };
  const [isSending, setSending] = useState(false);
  const finish = screenCloser(useRoute());
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => void (isOpen.current = false);
  }, []);
  const { useFormData, isUnlocking, canUnlock, unlock } = useWalletPassword(() => {
    setSending(true);
    send({
      onError: () => setSending(false),
      onNext: (opHash) => {
        void refreshHistory(); // which shows that it is on its way
        followOperation(opHash, (event) => {
          const { outcome, data } = event;
          // Whoever has left may be sending something else by now, which has a result of its own.
          if (isOpen.current) {
            lookUp(data?.transactionHash ?? '', () => finish(() => showResult(outcomes[outcome])));
          } else tellEnd(event);
          void useWalletStore.getState().actions.getWalletDetail();
          void refreshHistory();
        });
      },
    });
  });
  const isBusy = isUnlocking || isSending;
  useLeaveQuestion(
    isBusy,
    onBack((close) => close(onLeave)),
  );
  const footRef = useToastFoot(!isBusy);
  const panelRef = useRef<ComponentRef<typeof ScrollView>>(null);
  return (
    <View testID="confirm_payment" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={isBusy ? undefined : { title: { text: title } }}
        leftAction={isBusy ? [{ type: 'processing', text: 'chain:text_processing' }] : undefined}
      />
      <FormScroll
        panelRef={panelRef}
        onContentSizeChange={() => {
          // The form is back, and what is wrong with the password stands at its end.
          if (useFormData.getFieldState('password').invalid)
            panelRef.current?.scrollToEnd({ animated: false });
        }}
        contentContainerStyle={tw('p-large gap-xLarge')}
      >
        {isBusy && <AwaitedPayment />}
        {children(isBusy)}
        {!isBusy && <DividerV45 />}
        {!isBusy && <FormTransactionPassword useFormData={useFormData} onSubmit={unlock} />}
      </FormScroll>
      {!isBusy && (
        <View ref={footRef} style={tw('p-large')}>
          <ButtonV45.Primary
            testID="confirm_payment.confirm"
            size="large"
            useI18n
            disabled={!canUnlock}
            onPress={unlock}
          >
            {confirmLabel}
          </ButtonV45.Primary>
        </View>
      )}
      <KeyboardSpacer />
    </View>
  );
}
