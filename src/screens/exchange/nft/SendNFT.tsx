import { useEffect, useState } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { columnWidth } from '../../../baseComponents/dimension';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormPage } from '../../../components/frame/FormPage';
import { getStateBottomButtom } from '../../../components/Wallet/amounts';
import { CurrentBalance } from '../../../components/Wallet/CurrentBalance';
import { ExtraInfomation } from '../../../components/Wallet/ExtraInfomation';
import { FormRecipient, notFound } from '../../../components/Wallet/FormRecipient';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useNftsStore } from '../../../store/wallet/nftsStore';
import { useSendNFTStore } from '../../../store/wallet/sendNFTStore';
import { BUFFER_BALANCE_TRANSFER_FEE, FieldSendType, SendType } from '../../../store/wallet/walletConstants';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { own } from '../../../utils/own';
import { formatNumberTokenBalance, formatNumberUSD } from '../../../utils/walletNumbers';
import { HelperError } from '../HelperError';
import { NFTImage } from './NFTImage';

const { RECIPIENT_ADDRESS } = FieldSendType;
const width = columnWidth - 48;

/** Sending costs a fee. An unknown balance may do. */
const isTooLittle = () =>
  Number(useWalletStore.getState().wallet.data.balances?.[0]?.balance) < BUFFER_BALANCE_TRANSFER_FEE;

/** Asks for an address, and has it checked before anything is sent. */
export function SendNFT({ route }: ScreenProps<'send-nft'>) {
  const t = useT();
  const { hash, type, entity } = route.params;
  const nft = useNftsStore((state) => own(state.dataNFTs, hash));
  const useFormData = useForm({ defaultValues: { [RECIPIENT_ADDRESS]: '' } });
  const { control } = useFormData;
  const address = useWatch({ control, name: RECIPIENT_ADDRESS });
  const { errors } = useFormState({ control });
  const check = useSendNFTStore();
  const token = useWalletStore((state) => state.wallet.data.balances?.[0]);
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const [isRefreshing, setRefreshing] = useState(false);
  const isBusy = check.loadingCheckInfo || isRefreshing;
  const isCheckNeeded = getStateBottomButtom(check, address, undefined);
  const error = errors[RECIPIENT_ADDRESS];
  // Who leaves begins anew.
  useEffect(() => () => useSendNFTStore.getState().reset(), []);

  const checkFee = async () => {
    if (!nft) return;
    if (isTooLittle()) {
      setRefreshing(true);
      await useWalletStore.getState().actions.getWalletDetail();
      setRefreshing(false);
      if (isTooLittle()) return;
    }
    const { contractAddress, tokenId } = nft;
    await check.actions.estimateTransactionFeeNFT({ addressTo: address, contractAddress, tokenId });
  };
  const goOn = () => {
    Keyboard.dismiss();
    if (isCheckNeeded) void checkFee();
    else rootNavigation.navigate('confirm-transaction-nft', { hash, type, entity });
  };
  return (
    <FormPage
      testID="send_nft"
      title="chain:title_send_nft"
      onBack={rootNavigation.goBack}
      foot={
        <ButtonV45.Primary
          testID="send_nft.next"
          size="large"
          useI18n
          loading={isBusy}
          disabled={!nft || !address || (Boolean(error) && error?.type !== notFound)}
          onPress={goOn}
        >
          {isCheckNeeded ? 'chain:btn_check_info' : 'common:btn_next'}
        </ButtonV45.Primary>
      }
    >
      <NFTImage uri={nft?.uri} width={width} height={width / 1.78} />
      <FormRecipient
        useFormData={useFormData}
        check={check}
        sendType={SendType.SEND_NFT}
        resetAddressScan={() => check.actions.setAddressScanQRCode('')}
        isStateFieldChange={isCheckNeeded}
        disabled={isBusy}
      />
      <View style={tw('gap-small')}>
        <CurrentBalance
          formattedBalance={formatNumberTokenBalance(token?.balance)}
          formattedUSD={formatNumberUSD(token?.usdBalance)}
          name={symbol}
        />
        <HelperError
          isError={!isRefreshing && Number(token?.balance) < BUFFER_BALANCE_TRANSFER_FEE}
          message={t('chain:text_error_insufficient_balance', { tokenName: symbol })}
        />
      </View>
      <ExtraInfomation
        isStateFieldChange={isCheckNeeded}
        estimateTransactionFee={check.estimateTransactionFee}
      />
    </FormPage>
  );
}
