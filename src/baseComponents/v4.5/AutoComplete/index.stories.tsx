import { Sections, slateGrey } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { AutoComplete } from './AutoComplete';

export default { title: 'base/v4.5/AutoComplete', component: AutoComplete } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections
    style={slateGrey}
    of={{ Gerneral: <AutoComplete label="AutoComplete" leftIcon="iconPrivacyOpen" /> }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
