import { alertOf } from '../../../../storybook/alertOf';
import { getStoryComponent } from '../../../../storybook/getStoryComponent';
import { boolean, select, type StoryMeta, withArgs } from '../../../../storybook/storyFormat';
import { IconButtonComponent } from './IconButtonComponent';

export default {
  title: 'base/v4.5/Button/IconButton',
  component: IconButtonComponent,
  argTypes: {
    variant: select('primary', 'secondary', 'tertiary', 'quaternary'),
    type: select('solid', 'ghost', 'subtle'),
    size: select('medium', 'large', 'xLarge'),
    loading: boolean,
    disabled: boolean,
  },
} satisfies StoryMeta;

export const Primary = withArgs(getStoryComponent(IconButtonComponent), {
  variant: 'primary',
  type: 'solid',
  size: 'medium',
  icon: 'iconLike',
  onPress: alertOf('onPress'),
});
export const Secondary = withArgs(Primary, { variant: 'secondary' });
export const Tertiary = withArgs(Primary, { variant: 'tertiary' });
export const Quaternary = withArgs(Primary, { variant: 'quaternary' });
export const Loading = withArgs(Primary, { loading: true });
export const Disabled = withArgs(Primary, { disabled: true });
