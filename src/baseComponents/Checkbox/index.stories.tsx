import { alertOf } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { Checkbox } from './Checkbox';

export default {
  title: 'base/CheckBox',
  component: Checkbox,
  argTypes: {
    disabled: select('disabled', 'disabled-auto-selected'),
    size: select('small', 'medium'),
  },
} satisfies StoryMeta;

export const NoLabel = withArgs(getStoryComponent(Checkbox), {
  isChecked: true,
  onPress: alertOf('onPress'),
});
export const WithLabel = withArgs(NoLabel, { label: 'Label of checkbox' });
