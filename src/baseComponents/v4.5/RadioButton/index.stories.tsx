import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { RadioButton } from './RadioButton';

export default { title: 'base/v4.5/RadioButton', component: RadioButton } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections
    of={{
      Checked: <RadioButton label="Radio Label" isChecked />,
      Uncheck: <RadioButton label="Radio Label" isChecked={false} />,
      'Disabled Checked': <RadioButton label="Radio Label" isChecked disabled />,
      'Disabled Uncheck': <RadioButton label="Radio Label" isChecked={false} disabled />,
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
