import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Pulsing } from '../../../baseComponents/animation/Pulsing';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PostViewPlaceholder } from '../../../components/Post/PostViewPlaceholder';
import { getRandomInt } from '../../../utils/random';

/** In percent of the row. */
const widths = { name: [50], facts: [20, 25], tabs: [20, 25, 22] };
const anyWidths = {
  name: [getRandomInt(30, 60)],
  facts: [getRandomInt(10, 20), getRandomInt(10, 20)],
  tabs: Array.from({ length: 3 }, () => getRandomInt(10, 20)),
};

/** The cover, avatar and name of a place that is not known yet. */
export function GroupProfilePlaceholder({ disableRandom = false }: { disableRandom?: boolean }) {
  const { name, facts, tabs } = disableRandom ? widths : anyWidths;
  const line =
    (height = 12) =>
    (width: number, place: number) => <Block key={place} width={`${width}%`} height={height} />;
  return (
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
          {name.map(line(20))}
          <View style={tw('flex-row gap-large')}>{facts.map(line())}</View>
          <View style={tw('flex-row gap-small pt-small')}>{tabs.map(line(32))}</View>
        </View>
      </View>
    </Pulsing>
  );
}

/** A community or group before it is known: where its cover, avatar, name and first contents will be. */
export const PlaceSkeleton = (header: Pick<ComponentProps<typeof HeaderV45>, 'leftAction'>) => (
  <View
    aria-busy
    testID="community_detail.placeholder"
    style={tw('flex-1 overflow-hidden bg-colorBackgroundSurface')}
  >
    <HeaderV45 disableInsetTop={false} hasShadow={false} {...header} />
    <GroupProfilePlaceholder disableRandom />
    <View style={tw('h-large')} />
    <PostViewPlaceholder disableRandom />
  </View>
);
