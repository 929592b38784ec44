import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { spacingV45 } from '../tokens';
import { SearchBar } from './SearchBar';

export default { title: 'base/v4.5/SearchBar', component: SearchBar } satisfies StoryMeta;

const ComponentOverview = () => (
  <>
    <SearchBar placeholder="Search" centerAligned />
    <ViewSpacing height={spacingV45.large} />
    <SearchBar placeholder="Search" />
  </>
);

export const All_Overview = getStoryComponent(ComponentOverview);
