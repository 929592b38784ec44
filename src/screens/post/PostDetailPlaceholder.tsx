import { useState } from 'react';
import { type DimensionValue, type StyleProp, View, type ViewStyle } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { getRandomInt } from '../../utils/random';

/** Widths in percent. */
const fixed = { title: [60, 40], text: 95, end: 80 };
const random = (): typeof fixed => ({
  title: [getRandomInt(50, 70), getRandomInt(30, 50)],
  text: getRandomInt(75, 95),
  end: getRandomInt(75, 85),
});

const Bar = ({ width, height = 24 }: { width: DimensionValue; height?: number }) => (
  <View style={[tw('bg-colorBackgroundSurface'), { width, height, borderRadius: 20 }]} />
);

interface PostDetailPlaceholderProps {
  /** Draws the placeholder the same way each time. */
  disableRandom?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A post's shape, until it is there. */
export function PostDetailPlaceholder({ disableRandom = false, style }: PostDetailPlaceholderProps) {
  const [{ title, text, end }] = useState(() => (disableRandom ? fixed : random()));
  return (
    <View testID="post_detail_placeholder" style={[tw('px-large bg-colorBackgroundPrimary'), style]}>
      <Pulsing speed={500} targetOpacityValue={0.5}>
        <View style={tw('py-large gap-small')}>
          {title.map((width) => (
            <Bar key={width} width={`${width}%`} />
          ))}
          <View style={tw('flex-row gap-small')}>
            <Bar width={60} height={18} />
            <Bar width={60} height={18} />
          </View>
          <Bar width={`${text}%`} />
          <Bar width="100%" height={216} />
        </View>
        <View style={tw('mt-base')}>
          <Bar width={`${end}%`} />
        </View>
      </Pulsing>
    </View>
  );
}
