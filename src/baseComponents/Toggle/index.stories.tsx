import { alertWith } from '../../storybook/alertOf';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { Toggle } from './Toggle';

export default {
  title: 'base/Toggle',
  component: Toggle,
  argTypes: { size: select('small', 'medium') },
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(Toggle), {
  isChecked: false,
  onValueChanged: alertWith('Change checked: '),
});
