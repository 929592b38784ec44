import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { GroupProfilePlaceholder } from './PlaceSkeleton';

export default { title: 'more/Place' } satisfies StoryMeta;

export const AnyPlaceholder = getStoryComponent(GroupProfilePlaceholder);
