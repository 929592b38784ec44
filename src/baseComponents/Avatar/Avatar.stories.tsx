import { View } from 'react-native';

import { useSpoken } from '../../locales/spoken';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { imageRegistry } from '../images';
import { tw } from '../v4.5/tw';
import { Avatar, type AvatarProps } from './Avatar';
import type { AvatarSize } from './avatarStyles';

export default { title: 'more/Avatar' } satisfies StoryMeta;

const sizes: AvatarSize[] = ['tiny', 'xSmall', 'small', 'base', 'medium', 'large', 'xLarge'];
const press = () => {};

const Sizes = (props: AvatarProps) => (
  <View style={tw('flex-row items-end gap-small')}>
    {sizes.map((variant) => (
      <Avatar key={variant} variant={variant} {...props} />
    ))}
  </View>
);

const source = imageRegistry.img_group_avatar_default;

export const Avatars = getStoryComponent(function Avatars() {
  const spoken = useSpoken();
  return (
    <View style={tw('gap-base')}>
      <Sizes />
      <Sizes source={source} accessibilityLabel={spoken('online')} />
      <Sizes source={source} isRounded status="online" />
      <Sizes source={source} isRounded counter={12} />
      <Sizes source={source} actionIcon="iconClose" onPressAction={press} />
      <Sizes source={source} badge="iconPrivacyOpen" />
      <Sizes source={source} badge="iconPrivacyOpen" badgeBottom isRounded />
      <Sizes source={source} badgeCheck isRounded />
      <Sizes source={source} privacyIcon="iconPrivate" />
    </View>
  );
});
