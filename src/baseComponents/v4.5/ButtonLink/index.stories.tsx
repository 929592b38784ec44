import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { ButtonLink } from './ButtonLink';

export default {
  title: 'base/v4.5/ButtonLink',
  component: ButtonLink,
  argTypes: {
    hierarchy: select('secondary', 'primary', 'hyperlink'),
    fontWeight: select('regular', 'semibold', 'medium'),
    size: select('sm', 'md', 'lg'),
    state: select('default', 'on_press', 'disable', 'loading'),
  },
} satisfies StoryMeta;

export const Hyperlink = withArgs(getStoryComponent(ButtonLink), {
  content: 'Link',
  hierarchy: 'hyperlink',
  size: 'sm',
  state: 'default',
  fontWeight: 'regular',
});
export const Primary = withArgs(Hyperlink, { hierarchy: 'primary' });
export const Secondary = withArgs(Hyperlink, { hierarchy: 'secondary' });
