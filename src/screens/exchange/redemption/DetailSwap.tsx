import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { DetailRow } from '../../../components/Wallet/DetailRow';
import { multiplyDecimals } from '../../../utils/decimals';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import type { RedemptionInfo } from '../../../wallet-core/records';
import { RateRow } from './RateRow';
import { TokenAmount } from './TokenAmount';

/** How fast the vouchers become tokens. */
export const DetailSwap = ({ data = {} }: { data?: RedemptionInfo }) => (
  <View style={tw('gap-small')}>
    <DetailRow label="chain:token_swap:text_medals">
      <View style={tw('flex-row items-center gap-xSmall')}>
        <Image source={imageRegistry.img_medal} contentFit="contain" style={{ width: 14, height: 14 }} />
        <TextComponentV45 variant="bodyMMedium">
          {formatNumberDecimalDigits(data.totalMedal ?? 0, 0, false)}
        </TextComponentV45>
      </View>
    </DetailRow>
    <RateRow rate={data.rate} />
    <DetailRow label="chain:token_swap:text_swap_amount_per_week">
      <TokenAmount amount={multiplyDecimals(multiplyDecimals(data.totalAmount, data.rate), 0.01)} />
    </DetailRow>
  </View>
);
