import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { CheckBoxItem } from './CheckBoxItem';

export default { title: 'base/v4.5/CheckBoxItem', component: CheckBoxItem } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections
    of={{
      'item check': <CheckBoxItem isChecked content="Text" />,
      'item No check': <CheckBoxItem content="Text" />,
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
