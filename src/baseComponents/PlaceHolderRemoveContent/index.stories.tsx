import { getStoryComponent } from '../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../storybook/storyFormat';
import { PlaceHolderRemoveContent } from './PlaceHolderRemoveContent';

export default {
  title: 'base/PlaceHolderRemoveContent',
  component: PlaceHolderRemoveContent,
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(PlaceHolderRemoveContent), {
  label: 'common:text_post_reported',
});
