import { Sections } from '../../../storybook/compositions';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { Hashtag } from './TagsView';

export default { title: 'base/v4.5/Hashtag', component: Hashtag } satisfies StoryMeta;

const label = 'ĐẦU TƯ 4.0';

const ComponentOverview = () => (
  <Sections
    of={{
      default: <Hashtag label={label} />,
      textButtonClear: <Hashtag label={label} type="textButtonClear" />,
    }}
  />
);

export const All_Overview = getStoryComponent(ComponentOverview);
