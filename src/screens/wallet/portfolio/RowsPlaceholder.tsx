import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';

/** What tokens and payments look like before they are there. */
export const RowsPlaceholder = ({ hasTitle = false, count = 6 }: { hasTitle?: boolean; count?: number }) => (
  <Pulsing speed={500} targetOpacityValue={0.5} style={tw('px-large')}>
    {hasTitle && (
      <View style={tw('pt-base')}>
        <Block width={90} />
      </View>
    )}
    {Array.from({ length: count }, (_, place) => (
      <View key={place} aria-busy style={tw('flex-row items-center gap-base py-base')}>
        <Block width={40} height={40} borderRadius={20} />
        <View style={tw('flex-1 gap-small')}>
          <Block width="55%" />
          <Block width="75%" />
        </View>
        <Block width={64} />
      </View>
    ))}
  </Pulsing>
);
