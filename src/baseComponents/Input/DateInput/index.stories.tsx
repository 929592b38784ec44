import { alertWith } from '../../../storybook/alertOf';
import { indented } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { DateInput } from './DateInput';

export default {
  title: 'base/Form.DateInput',
  component: DateInput,
  argTypes: { mode: select('date', 'time') },
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(indented(DateInput)), {
  placeholder: '',
  label: 'Input Label',
  style: { marginRight: 16 },
  mode: 'date',
  onConfirm: alertWith('ON CONFIRM DATE '),
});
