import { alertOf } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { imageRegistry } from '../images';
import { Avatar } from './Avatar';

export default {
  title: 'base/Avatar',
  component: Avatar,
  argTypes: {
    variant: select('tiny', 'xSmall', 'small', 'base', 'medium', 'large', 'xLarge'),
    type: select('primary', 'secondary', 'neutral'),
    privacyIcon: select('iconOpen', 'iconPrivate', 'iconSecret', 'iconClosed'),
  },
} satisfies StoryMeta;

const source = imageRegistry.img_user_avatar_default;

export const Base = withArgs(getStoryComponent(Avatar), { variant: 'base', source });
export const Rounded = withArgs(Base, { isRounded: true });
export const Bagde = withArgs(Rounded, { badgeCheck: true });
export const Online = withArgs(Rounded, { status: 'online' });
export const Action = withArgs(Rounded, { actionIcon: 'edit', onPressAction: alertOf('onPressAction') });
export const Privacy = withArgs(getStoryComponent(Avatar), {
  variant: 'large',
  source,
  privacyIcon: 'iconOpen',
});
