import { alertOf } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { samplePhoto } from '../../storybook/samplePhoto';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { Tag } from './Tag';

export default {
  title: 'base/Tag',
  component: Tag,
  argTypes: {
    size: select('small', 'medium', 'large'),
    type: select('primary', 'secondary', 'neutral'),
  },
} satisfies StoryMeta;

export const TextOnly = withArgs(getStoryComponent(Tag), {
  label: 'tag label',
  size: 'small',
  type: 'primary',
  style: {},
  disabled: false,
  onActionPress: alertOf('onActionPress'),
  onPressIcon: alertOf('onPressIcon'),
});
export const NameTag = withArgs(TextOnly, { icon: 'Xmark', label: 'Name Tag' });
export const AvatarTag = withArgs(TextOnly, { avatar: samplePhoto, icon: 'Xmark', label: 'Avatar Tag' });
