import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useAnnounced } from '../../platform/useAnnounced';
import { usePaymentQueue } from '../../store/wallet/paying';
import { type Amount, multiplyDecimals } from '../../utils/decimals';
import { formatNumberTokenBalance, formatNumberUSD } from '../../utils/walletNumbers';

interface PaymentSummaryProps {
  amount?: string;
  tokenName?: string;
  usdPrice?: Amount;
  isBusy: boolean;
}

/** How much is paid, in large letters; while it is paid, that it is on its way. */
export function PaymentSummary({ amount, tokenName = '', usdPrice, isBusy }: PaymentSummaryProps) {
  const t = useT();
  const isWaiting = usePaymentQueue((state) => state.isWaiting);
  useAnnounced(isBusy ? t('chain:text_processing_1') : undefined);
  return (
    <View style={tw('items-center gap-small py-base')}>
      <TextComponentV45.H2SemiBold className="text-center">
        {`${formatNumberTokenBalance(amount, false)} ${tokenName}`}
      </TextComponentV45.H2SemiBold>
      {isBusy ? (
        <View aria-live="polite" style={tw('items-center gap-tiny')}>
          <TextComponentV45.BodyMMedium useI18n>chain:text_processing_1</TextComponentV45.BodyMMedium>
          {!isWaiting && (
            <TextComponentV45.BodyMRegular
              useI18n
              color={colorTokens.colorTextSubtitle}
              className="text-center"
            >
              chain:text_processing_2
            </TextComponentV45.BodyMRegular>
          )}
        </View>
      ) : (
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
          {`~${formatNumberUSD(usdPrice === undefined ? '' : multiplyDecimals(amount, usdPrice))}`}
        </TextComponentV45.BodyMRegular>
      )}
    </View>
  );
}
