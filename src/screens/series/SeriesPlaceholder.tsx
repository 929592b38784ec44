import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';
import { coverHeight } from './coverHeight';

/** A series before it is known: where its cover, author, title and contents will be. */
export const SeriesPlaceholder = () => (
  <View aria-busy testID="series_detail.placeholder" style={tw('flex-1 overflow-hidden')}>
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <Block width="100%" height={coverHeight} borderRadius={0} />
      <View style={tw('p-large gap-base')}>
        <View style={tw('flex-row items-center gap-small')}>
          <Block width={40} height={40} borderRadius={20} />
          <Block width="40%" />
        </View>
        <Block width="70%" height={20} />
        <Block width="100%" />
        <Block width="85%" />
        {['60%', '75%', '50%'].map((width) => (
          <View key={width} style={tw('flex-row gap-base py-large')}>
            <Block width={30} />
            <Block width={width as `${number}%`} />
          </View>
        ))}
      </View>
    </Pulsing>
  </View>
);
