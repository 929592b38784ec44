import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { tw } from '../../../baseComponents/v4.5/tw';

const Bar = ({ width }: { width: number }) => (
  <View style={[{ width, height: 22 }, tw('bg-colorBackgroundPlaceholder rounded-sm')]} />
);

/** Where a row with a switch will stand. */
export const SettingItemSkeleton = () => (
  <Pulsing speed={500} targetOpacityValue={0.5}>
    <View style={[{ height: 52 }, tw('flex-row items-center justify-between px-large')]}>
      <View style={tw('flex-row gap-base')}>
        <Bar width={24} />
        <Bar width={100} />
      </View>
      <Bar width={40} />
    </View>
  </Pulsing>
);

export const SettingsPlaceholder = () => (
  <View aria-busy style={tw('bg-colorBackgroundPrimary')}>
    {[0, 1, 2, 3, 4].map((place) => (
      <SettingItemSkeleton key={place} />
    ))}
  </View>
);
