import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { HelperText } from './HelperText';

export default {
  title: 'base/v4.5/HelperText',
  component: HelperText,
  argTypes: {
    variant: select('outline', 'filler'),
    type: select('default', 'error', 'warning', 'success', 'informative'),
  },
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(HelperText), {
  type: 'default',
  variant: 'outline',
  text: 'This is a helper text',
});
export const Error = withArgs(Default, { type: 'error' });
export const Warning = withArgs(Default, { type: 'warning' });
export const Success = withArgs(Default, { type: 'success' });
export const Informative = withArgs(Default, { type: 'informative' });
