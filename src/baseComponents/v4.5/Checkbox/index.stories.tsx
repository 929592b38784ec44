import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { boolean, select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { CheckboxV45 } from './CheckboxV45';

export default {
  title: 'base/v4.5/Checkbox',
  component: CheckboxV45,
  argTypes: { state: select('indeterminate', 'unchecked', 'checked'), disabled: boolean },
} satisfies StoryMeta;

export const Checked = withArgs(getStoryComponent(CheckboxV45), { state: 'checked', disabled: false });
export const Indeterminate = withArgs(Checked, { state: 'indeterminate' });
export const Unchecked = withArgs(Checked, { state: 'unchecked' });
