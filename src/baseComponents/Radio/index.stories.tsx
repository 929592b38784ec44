import { alertWith } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { Radio } from './Radio';

export default {
  title: 'base/Radio',
  component: Radio,
  argTypes: {
    disabled: select('disabled', 'disabled-auto-selected'),
    size: select('small', 'medium'),
  },
} satisfies StoryMeta;

export const NoLabel = withArgs(getStoryComponent(Radio), {
  isChecked: false,
  onPress: alertWith('Change checked: '),
});
export const WithLabel = withArgs(NoLabel, { label: 'Label of radio button' });
