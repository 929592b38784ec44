import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';

/** Cards that still come. */
export const CardsPlaceholder = () => (
  <View aria-busy testID="cards_placeholder" style={tw('gap-base')}>
    {Array.from({ length: 5 }, (_, place) => (
      <Pulsing
        key={place}
        speed={500}
        targetOpacityValue={0.5}
        style={tw('mx-large p-large gap-base rounded-lg border border-colorBorder')}
      >
        <Block width={180} />
        <Block width={120 + ((place * 37) % 90)} />
        <Block width={90 + ((place * 23) % 50)} />
      </Pulsing>
    ))}
  </View>
);
