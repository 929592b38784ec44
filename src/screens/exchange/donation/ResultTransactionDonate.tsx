import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailBlock } from '../../../components/Wallet/DetailBlock';
import { ResultPage } from '../../../components/Wallet/ResultPage';
import { useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { formatNumberTokenBalance } from '../../../utils/walletNumbers';
import { useDonateCreatorStore } from './donateCreatorStore';
import { usePlatformBalance } from './donationForm';
import { navigateToContentDetail } from './navigateToContentDetail';

/** How a gift ended. */
export function ResultTransactionDonate({ route: { params } }: ScreenProps<'result-transaction-donate'>) {
  const t = useT();
  const { token, symbol } = usePlatformBalance();
  const isSuccess = params?.isSuccess;
  const { donateState, recipientInfo, estimateTransactionFee, contentData } = useDonateCreatorStore();
  const { hash, dataResult } = donateState;
  // The history may not know the gift yet. What was checked is what was sent.
  const { createdAt, tokenName = symbol, totalAmount } = dataResult;
  const { amount, gasFee } = { ...estimateTransactionFee, ...dataResult };
  const given = formatNumberTokenBalance(amount, false);
  return (
    <ResultPage
      isSuccess={isSuccess}
      title={isSuccess ? 'chain:donate_with_message.title_donate' : 'chain:result_donate.title_fail'}
      amount={`${given} ${tokenName}`}
      success={
        <View style={tw('gap-large')}>
          <Image
            source={imageRegistry.img_donate_success}
            contentFit="contain"
            style={{ width: '100%', height: 160 }}
          />
          <TextComponentV45.BodyMRegular role="heading" className="text-center">
            {t('chain:result_donate.text_donate_success', { amount: given, unitToken: tokenName })}
            <TextComponentV45.BodyMSemiBold>{recipientInfo.fullname}</TextComponentV45.BodyMSemiBold>
          </TextComponentV45.BodyMRegular>
        </View>
      }
      createdAt={createdAt}
      hash={hash}
      leaveLabel="chain:result_donate.btn_go_back"
      onLeave={() => navigateToContentDetail(contentData.contentIdToDonate)}
    >
      <DetailBlock
        fullname={recipientInfo.fullname}
        avatar={recipientInfo.avatar ?? undefined}
        addressTo={recipientInfo.address}
        gasFee={gasFee}
        amount={amount}
        totalAmount={totalAmount}
        usdPrice={token?.usdPrice}
        tokenName={tokenName}
      />
    </ResultPage>
  );
}
