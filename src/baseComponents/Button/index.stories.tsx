import { alertOf } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { ButtonComponent } from './ButtonComponent';

export default {
  title: 'base/Button',
  component: ButtonComponent,
  argTypes: {
    size: select('small', 'medium', 'large'),
    type: select('solid', 'ghost'),
    variant: select('primary', 'secondary', 'neutral', 'success', 'danger'),
  },
} satisfies StoryMeta;

export const TextOnly = withArgs(getStoryComponent(ButtonComponent), {
  variant: 'primary',
  type: 'solid',
  size: 'medium',
  disabled: false,
  loading: false,
  children: 'Button Component',
  onPress: alertOf('onPress'),
  onLongPress: alertOf('onLongPress'),
});
export const TextWithIcon = withArgs(TextOnly, { icon: 'iconReact' });
export const IconOnly = withArgs(TextOnly, { icon: 'iconReact', children: '' });
