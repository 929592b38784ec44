import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { select, type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { SearchInput } from '../SearchInput';

export default {
  title: 'base/SearchInput',
  component: SearchInput,
  argTypes: { size: select('small', 'medium', 'large') },
} satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(SearchInput), {
  size: 'medium',
  placeholder: 'Search input placeholder',
});
