import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { Amount } from '../../../utils/decimals';
import { formatNumberDecimalDigits } from '../../../utils/walletNumbers';

/** So many of the platform's tokens, to two decimals. */
export const TokenAmount = ({ amount, isStrong = false }: { amount: Amount; isStrong?: boolean }) => (
  <View style={tw('flex-row items-center gap-xSmall')}>
    <Icon icon="iconQavTokenPng" size={13} />
    <TextComponentV45 variant={isStrong ? 'bodyMSemiBold' : 'bodyMMedium'}>
      {formatNumberDecimalDigits(amount ?? 0, 2)}
    </TextComponentV45>
  </View>
);
