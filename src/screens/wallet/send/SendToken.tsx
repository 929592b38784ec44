import { useEffect } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormPage } from '../../../components/frame/FormPage';
import { getStateBottomButtom, removeThousandSeparator } from '../../../components/Wallet/amounts';
import { CurrentBalance } from '../../../components/Wallet/CurrentBalance';
import { ExtraInfomation } from '../../../components/Wallet/ExtraInfomation';
import { FormRecipient, notFound } from '../../../components/Wallet/FormRecipient';
import { InputToken } from '../../../components/Wallet/InputToken';
import { rootNavigation } from '../../../navigation/navigation';
import { FieldSendType, SendType } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { formatNumberTokenBalance, formatNumberUSD } from '../../../utils/walletNumbers';
import { useSendTokenStore } from '../sendTokenStore';

const { RECIPIENT_ADDRESS, AMOUNT_TOKEN } = FieldSendType;
const empty = { [RECIPIENT_ADDRESS]: '', [AMOUNT_TOKEN]: '' };

/** Asks for an address and an amount, and has both checked before anything is paid. */
export function SendToken() {
  const useFormData = useForm({ defaultValues: empty });
  const { control } = useFormData;
  const [address, amount] = useWatch({ control, name: [RECIPIENT_ADDRESS, AMOUNT_TOKEN] });
  const { errors } = useFormState({ control });
  const check = useSendTokenStore();
  const { loadingCheckInfo, estimateTransactionFee } = check;
  const token = useWalletStore((state) => state.wallet.data.balances?.[0]);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const isCheckNeeded = getStateBottomButtom(check, address, amount);
  const hasErrors =
    Boolean(errors[AMOUNT_TOKEN]) ||
    (Boolean(errors[RECIPIENT_ADDRESS]) && errors[RECIPIENT_ADDRESS]?.type !== notFound);
  // Who leaves begins anew.
  useEffect(() => () => useSendTokenStore.getState().reset(), []);

  const goOn = () => {
    Keyboard.dismiss();
    if (isCheckNeeded) {
      void check.actions.estimateTransactionFee({
        addressTo: address,
        amount: removeThousandSeparator(amount),
      });
      return;
    }
    trackEvent({ event: TrackingEventChain.SEND_TRANSACTION_PROCESSED });
    rootNavigation.navigate('confirm-transaction');
  };
  return (
    <FormPage
      testID="send_token"
      title="chain:label_send"
      onBack={rootNavigation.goBack}
      foot={
        <ButtonV45.Primary
          testID="send_token.next"
          size="large"
          useI18n
          loading={loadingCheckInfo}
          disabled={!address || !amount || hasErrors}
          onPress={goOn}
        >
          {isCheckNeeded ? 'chain:btn_check_info' : 'chain:btn_confirm'}
        </ButtonV45.Primary>
      }
    >
      <FormRecipient
        useFormData={useFormData}
        check={check}
        sendType={SendType.SEND_TOKEN}
        resetAddressScan={() => check.actions.setAddressScanQRCode('')}
        isStateFieldChange={isCheckNeeded}
        disabled={loadingCheckInfo}
      />
      <View style={tw('gap-base')}>
        <CurrentBalance
          formattedBalance={formatNumberTokenBalance(token?.balance)}
          formattedUSD={formatNumberUSD(token?.usdBalance)}
          name={symbol}
        />
        <InputToken
          useFormData={useFormData}
          filedName={AMOUNT_TOKEN}
          tokenSelected={token}
          unitToken={symbol}
          disabled={loadingCheckInfo}
        />
      </View>
      <ExtraInfomation isStateFieldChange={isCheckNeeded} estimateTransactionFee={estimateTransactionFee} />
    </FormPage>
  );
}
