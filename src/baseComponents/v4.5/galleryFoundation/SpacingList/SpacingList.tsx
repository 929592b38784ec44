import { View } from 'react-native';

import { colorPalette } from '../../tokens';
import { TokenRow } from '../TokenRow';

export const SpacingList = ({ spacings }: { spacings: { token: string; value: number }[] }) =>
  spacings.map(({ token, value }) => (
    <TokenRow key={value} label={`${token} - ${value}px`}>
      <View style={{ width: value, height: value, backgroundColor: colorPalette.red[10] }} />
    </TokenRow>
  ));
