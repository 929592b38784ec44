import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ToggleSwitch } from './ToggleSwitch';

export default { title: 'base/v4.5/ToggleSwitch', component: ToggleSwitch } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections
    of={{
      Checked: <ToggleSwitch isChecked />,
      Uncheck: <ToggleSwitch isChecked={false} />,
      'Disabled Checked': <ToggleSwitch isChecked disabled />,
      'Disabled Uncheck': <ToggleSwitch isChecked={false} disabled />,
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
