import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { SwapPairItem } from '../../../store/wallet/swapRecords';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';
import { TokenIcon } from './TokenIcon';
import { useTokenDecimals } from './useTokenDecimals';

function Side({ side }: { side: SwapPairItem }) {
  const decimals = useTokenDecimals(side.address);
  return (
    <View style={tw('flex-row items-center justify-center gap-small')}>
      <TokenIcon icon={side.icon} size={20} />
      <TextComponentV45.H5Medium numberOfLines={1} className="shrink">
        {`${formatNumberDecimalDigits(side.valueInput, decimals, false)} ${side.symbol ?? ''}`}
      </TextComponentV45.H5Medium>
    </View>
  );
}

/** What is sold, and what is bought for it. */
export const BlockPairToken = ({ data }: { data: SwapPairItem[] }) => (
  <View style={tw('items-center gap-small')}>
    {data.map((side, place) => (
      <View key={side.type} style={tw('items-center gap-small')}>
        {place > 0 && <Icon icon="iconArrowDown" size={16} />}
        <Side side={side} />
      </View>
    ))}
  </View>
);
