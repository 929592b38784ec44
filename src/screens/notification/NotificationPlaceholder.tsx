import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { Divider } from '../../baseComponents/List/Divider';
import { tw } from '../../baseComponents/v4.5/tw';

const bar = 'bg-colorBackgroundPlaceholder rounded-sm';

/** The shape of the rows that are on their way. */
export const NotificationPlaceholder = () => (
  <Pulsing speed={500} targetOpacityValue={0.5}>
    {Array.from({ length: 6 }, (_, place) => (
      <View key={place}>
        <View style={[{ height: 132 }, tw('px-large py-base gap-small')]}>
          <View style={[{ width: 32, height: 32, borderRadius: 16 }, tw(bar)]} />
          <View style={[{ height: 14, width: '80%' }, tw(bar)]} />
          <View style={[{ height: 14, width: '55%' }, tw(bar)]} />
          <View style={[{ height: 12, width: 80 }, tw(bar)]} />
        </View>
        <Divider />
      </View>
    ))}
  </Pulsing>
);
