import { Sections, slateGrey } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ListMenuItem } from './ListMenuItem';

export default { title: 'base/v4.5/ListMenuItem', component: ListMenuItem } satisfies StoryMeta;

const ComponentOverview = () => (
  <Sections style={slateGrey} of={{ Gerneral: <ListMenuItem title="Text" /> }} />
);

export const All_Overview = getStoryComponent(ComponentOverview);
