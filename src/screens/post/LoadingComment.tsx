import { type DimensionValue, View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';

const lines: DimensionValue[] = ['100%', '100%', '70%'];
const icons = ['emoji', 'image', 'gif'];

/** A comment that will be changed, before it is known: its text, and what can be put into it. */
export const LoadingComment = () => (
  <View aria-busy testID="loading_comment" style={tw('flex-1 justify-between')}>
    <Pulsing speed={500} targetOpacityValue={0.5} style={tw('p-large')}>
      {lines.map((width, place) => (
        <Block key={place} width={width} height={20} marginVertical={4} />
      ))}
    </Pulsing>
    <Pulsing
      speed={500}
      targetOpacityValue={0.5}
      style={[{ height: 56 }, tw('flex-row items-center px-large border-t border-colorBorderDivider')]}
    >
      {icons.map((icon) => (
        <Block key={icon} width={20} height={20} marginHorizontal={6} />
      ))}
    </Pulsing>
  </View>
);
