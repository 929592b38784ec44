import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';

const percent = (value: number): DimensionValue => `${value}%`;

/** A card before it is known: where the head, the lines, the picture and the buttons will be. */
export function PostViewPlaceholder({ style }: { style?: StyleProp<ViewStyle> }) {
  const { colors } = useTheme();
  const block = (width: DimensionValue, height = 12) => (
    <View style={{ width, height, borderRadius: 4, marginVertical: 4, backgroundColor: colors.neutral5 }} />
  );
  const button = (
    <View style={tw('flex-1 flex-row items-center justify-center gap-base')}>
      {block(16, 16)}
      {block(80, 16)}
    </View>
  );
  return (
    <Pulsing speed={500} targetOpacityValue={0.5} style={[tw('bg-white mb-base'), style]}>
      <View style={tw('flex-row p-large gap-small')}>
        {block(52, 52)}
        <View style={tw('flex-1')}>
          {block(percent(50))}
          {block(percent(60))}
          {block(percent(40))}
        </View>
      </View>
      <View style={tw('px-large')}>
        {block(percent(80))}
        {block(percent(95))}
        {block(percent(88))}
        {block(percent(45))}
      </View>
      <View style={{ height: 200, marginTop: 12, backgroundColor: colors.neutral5 }} />
      <View style={[{ height: 40 }, tw('flex-row items-center')]}>
        {button}
        <View style={{ width: 1, height: '65%', backgroundColor: colors.neutral5 }} />
        {button}
      </View>
    </Pulsing>
  );
}
