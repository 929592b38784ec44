import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PostViewPlaceholder } from '../../../components/Post/PostViewPlaceholder';

/** A community or group before it is known: where its cover, avatar, name and first contents will be. */
export const PlaceSkeleton = (header: Pick<ComponentProps<typeof HeaderV45>, 'leftAction'>) => (
  <View
    aria-busy
    testID="community_detail.placeholder"
    style={tw('flex-1 overflow-hidden bg-colorBackgroundSurface')}
  >
    <HeaderV45 disableInsetTop={false} hasShadow={false} {...header} />
    <Pulsing speed={500} targetOpacityValue={0.5}>
      <View style={tw('bg-colorBackgroundPrimary pb-large')}>
        <Block width="100%" height="auto" aspectRatio={2} borderRadius={0} />
        <Block
          width={80}
          height={80}
          marginTop={-40}
          marginLeft={16}
          borderRadius={24}
          borderWidth={2}
          borderColor="white"
        />
        <View style={tw('p-large gap-base')}>
          <Block width="50%" height={20} />
          <View style={tw('flex-row gap-large')}>
            <Block width="20%" />
            <Block width="25%" />
          </View>
          <View style={tw('flex-row gap-small pt-small')}>
            <Block width="20%" height={32} />
            <Block width="25%" height={32} />
            <Block width="22%" height={32} />
          </View>
        </View>
      </View>
    </Pulsing>
    <View style={tw('h-large')} />
    <PostViewPlaceholder disableRandom />
  </View>
);
