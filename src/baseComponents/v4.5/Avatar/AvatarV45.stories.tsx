import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { imageRegistry } from '../../images';
import { tw } from '../tw';
import type { AvatarVariant } from './avatarLooks';
import { AvatarNFTComponent, type AvatarNFTProps } from './AvatarNFTComponent';
import { AvatarV45, type AvatarV45Props } from './AvatarV45';

export default { title: 'more/v4.5/Avatar' } satisfies StoryMeta;

const sizes: AvatarVariant[] = ['xSmall', 'small', 'medium', 'large', 'xLarge', 'xxLarge'];
const press = () => {};
const source = imageRegistry.img_group_avatar_default;

const Sizes = (props: AvatarV45Props) => (
  <View style={tw('flex-row items-end gap-small')}>
    {sizes.map((variant) => (
      <AvatarV45 key={variant} variant={variant} {...props} />
    ))}
  </View>
);

const Hexagons = (props: AvatarNFTProps) => (
  <View style={tw('flex-row items-end gap-small')}>
    {sizes.map((variant) => (
      <AvatarNFTComponent key={variant} variant={variant} {...props} />
    ))}
  </View>
);

export const Pictures = getStoryComponent(() => (
  <View style={tw('gap-base p-small bg-colorBackgroundSurface')}>
    <Sizes />
    <Sizes source={source} isCircle={false} showBorder privacy="CLOSED" />
    <Sizes text="AN" showBorder />
    <Sizes source={source} actionIcon="iconClose" aria-label="Ann" onPress={press} />
    <Sizes source="data:image/png,none" />
  </View>
));

export const LinkedNFTs = getStoryComponent(() => (
  <View style={tw('gap-base p-small bg-colorBackgroundSurface')}>
    <Hexagons />
    <Hexagons source={source} aria-label="Ann" onPress={press} />
    <Hexagons source={source} showGradient />
    <Hexagons source="data:image/png,none" showGradient />
  </View>
));
