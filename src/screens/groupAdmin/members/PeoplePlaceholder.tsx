import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';

/** Rows of people who still come. */
export const PeoplePlaceholder = () => (
  <View aria-busy testID="people_placeholder" style={tw('bg-colorBackgroundPrimary')}>
    {Array.from({ length: 9 }, (_, place) => (
      <Pulsing
        key={place}
        speed={500}
        targetOpacityValue={0.5}
        style={tw('flex-row items-center px-large py-small gap-small')}
      >
        <Block width={40} height={40} borderRadius={20} />
        <View style={tw('gap-small')}>
          <Block width={120 + ((place * 37) % 90)} />
          <Block width={80 + ((place * 23) % 50)} />
        </View>
      </Pulsing>
    ))}
  </View>
);
