import { View } from 'react-native';

import { imageRegistry } from '../../images';
import { ShadowView } from '../Shadow/ShadowView';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import type { AvatarVariant } from './avatarLooks';
import { AvatarNFTComponent, type AvatarNFTProps } from './AvatarNFTComponent';
import { AvatarV45, type AvatarV45Props } from './AvatarV45';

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

export const Pictures = () => (
  <View style={tw('gap-base p-small bg-colorBackgroundSurface')}>
    <Sizes />
    <Sizes source={source} isCircle={false} showBorder privacy="CLOSED" />
    <Sizes text="AN" showBorder />
    <Sizes source={source} actionIcon="iconClose" aria-label="Ann" onPress={press} />
    <Sizes source="http://localhost:9999/none.png" />
  </View>
);

export const LinkedNFTs = () => (
  <View style={tw('gap-base p-small bg-colorBackgroundSurface')}>
    <Hexagons />
    <Hexagons source={source} aria-label="Ann" onPress={press} />
    <Hexagons source={source} showGradient />
    <Hexagons source="http://localhost:9999/none.png" showGradient />
  </View>
);

export const Shadows = () => (
  <View style={tw('flex-row flex-wrap gap-large')}>
    {(['none', 'shadow1', 'shadow2', 'shadow5', 'header', 'navigation', 'popover'] as const).map(
      (variant) => (
        <ShadowView key={variant} variant={variant} className="p-base rounded-base">
          <TextComponentV45>{variant}</TextComponentV45>
        </ShadowView>
      ),
    )}
  </View>
);
