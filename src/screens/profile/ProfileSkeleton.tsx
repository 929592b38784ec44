import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { tw } from '../../baseComponents/v4.5/tw';
import { Block } from '../../components/frame/Block';

const Cards = () => (
  <View style={tw('p-large gap-large')}>
    <Block width="100%" height={48} borderRadius={8} />
    <Block width="100%" height={240} borderRadius={8} />
  </View>
);

/** Where a profile's cards will be. */
export const CardsSkeleton = () => (
  <Pulsing speed={500} targetOpacityValue={0.5}>
    <Cards />
  </Pulsing>
);

/** A profile before it is known: where its pictures, its names and the first card will be. */
export const ProfileSkeleton = () => (
  <View aria-busy testID="user_profile.placeholder" style={tw('flex-1 overflow-hidden')}>
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <Block width="100%" height="auto" aspectRatio={2} borderRadius={0} />
      <View style={tw('items-center gap-base')}>
        <Block width={80} height={80} marginTop={-42} borderRadius={40} borderWidth={2} borderColor="white" />
        <Block width="45%" height={20} />
        <Block width="30%" />
      </View>
      <Cards />
    </Pulsing>
  </View>
);
