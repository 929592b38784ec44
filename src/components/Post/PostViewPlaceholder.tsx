import { useState } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';
import { getRandomInt } from '../../utils/random';

/** Widths in percent: who wrote it, what it says and its last line. */
interface Lines {
  author: number[];
  text: number[];
  end: number;
}

const fixed: Lines = { author: [50, 60, 40], text: [80, 80, 80], end: 45 };
const random = (): Lines => ({
  author: [getRandomInt(30, 60), getRandomInt(30, 80), getRandomInt(30, 50)],
  text: Array.from({ length: getRandomInt(1, 5) }, () => getRandomInt(80, 100)),
  end: getRandomInt(20, 80),
});

interface PostViewPlaceholderProps {
  /** Every card looks the same. */
  disableRandom?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A card before it is known: where the head, the lines, the picture and the buttons will be. */
export function PostViewPlaceholder({ disableRandom = false, style }: PostViewPlaceholderProps) {
  const { colors } = useTheme();
  const [{ author, text, end }] = useState(() => (disableRandom ? fixed : random()));
  const block = (width: DimensionValue, height = 12, key?: number) => (
    <View
      key={key}
      style={{ width, height, borderRadius: 4, marginVertical: 4, backgroundColor: colors.neutral5 }}
    />
  );
  const lines = (widths: number[]) => widths.map((width, place) => block(`${width}%`, 12, place));
  const button = (
    <View style={tw('flex-1 flex-row items-center justify-center gap-base')}>
      {block(16, 16)}
      {block(80, 16)}
    </View>
  );
  return (
    <View style={[tw('bg-white mb-base'), style]}>
      <View style={tw('items-end bg-purple-5')}>
        <Image source={imageRegistry.ic_star_white} style={{ width: 28, height: 28 }} />
      </View>
      <Pulsing speed={500} targetOpacityValue={0.5}>
        <View style={tw('flex-row p-large gap-small')}>
          {block(52, 52)}
          <View style={tw('flex-1')}>{lines(author)}</View>
        </View>
        <View style={tw('px-large')}>{lines([...text, end])}</View>
        <View style={{ height: 200, marginTop: 12, backgroundColor: colors.neutral5 }} />
        <View style={[{ height: 40 }, tw('flex-row items-center')]}>
          {button}
          <View style={{ width: 1, height: '65%', backgroundColor: colors.neutral5 }} />
          {button}
        </View>
      </Pulsing>
    </View>
  );
}
