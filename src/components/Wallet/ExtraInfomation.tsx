import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useWalletStore } from '../../store/wallet/walletStore';
import { multiplyDecimals } from '../../utils/decimals';
import { formatNumberDecimalDigits } from '../../utils/walletNumbers';
import { DetailRow } from './DetailRow';
import { FeeDetail } from './FeeDetail';

interface ExtraInfomationProps {
  /** The form differs from what was checked. */
  isStateFieldChange: boolean;
  estimateTransactionFee: { gasFee?: string };
}

/** On which chain a payment runs, and what that costs once it is known. */
export function ExtraInfomation({ isStateFieldChange, estimateTransactionFee }: ExtraInfomationProps) {
  const symbol = useWalletStore((state) => state.platFormToken.symbol);
  const usdPrice = useWalletStore((state) => state.wallet.data.balances?.[0]?.usdPrice);
  const { gasFee } = estimateTransactionFee;
  return (
    <View style={tw('gap-large')}>
      <DetailRow label="chain:text_chain">
        <View style={tw('flex-row shrink items-center gap-small')}>
          <Icon icon="iconArbitrum" size={22} />
          <TextComponentV45.BodyMMedium useI18n className="shrink">
            chain:text_arbitrum
          </TextComponentV45.BodyMMedium>
        </View>
      </DetailRow>
      {gasFee && !isStateFieldChange && (
        <FeeDetail
          label="chain:text_gas_fee"
          feesToken={formatNumberDecimalDigits(gasFee)}
          feesUSD={formatNumberDecimalDigits(multiplyDecimals(gasFee, usdPrice))}
          name={symbol}
        />
      )}
    </View>
  );
}
