import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { multiplyDecimals } from '../../../utils/decimals';
import { formatNumberDecimalDigits, formatNumberUSD } from '../../../utils/walletNumbers';
import { fittingSize } from './numericKeys';
import { TokenIcon } from './TokenIcon';
import { useTokenDecimals } from './useTokenDecimals';

/** One side of the swap that is about to be sent. */
export function BlockTokenItem({ data }: { data: SwapPairItem }) {
  const decimals = useTokenDecimals(data.address);
  const amount = formatNumberDecimalDigits(data.valueInput, decimals, false);
  return (
    <View
      testID={`swap.review.${data.type}`}
      style={tw('gap-tiny rounded-lg bg-colorBackgroundSurface p-large')}
    >
      <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
        {data.type === 'sell'
          ? 'chain:token_swap_qav_wallet:text_sell'
          : 'chain:token_swap_qav_wallet:text_buy'}
      </TextComponentV45.BodyMRegular>
      <View style={tw('flex-row items-center gap-small')}>
        <TokenIcon icon={data.icon} size={28} />
        <TextComponentV45.H5Medium>{data.symbol}</TextComponentV45.H5Medium>
        <TextComponentV45.H3SemiBold
          numberOfLines={1}
          maxFontSizeMultiplier={1}
          style={[tw('flex-1 text-right'), { fontSize: fittingSize(amount, 20) }]}
        >
          {amount}
        </TextComponentV45.H3SemiBold>
      </View>
      <TextComponentV45.BodySRegular
        numberOfLines={1}
        color={colorTokens.colorTextSubtitle}
        className="text-right"
      >
        {`~${formatNumberUSD(multiplyDecimals(data.valueInput, data.usdPrice))}`}
      </TextComponentV45.BodySRegular>
    </View>
  );
}
