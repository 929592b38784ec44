import { BannerImportant } from '../../components/Content/BannerImportant';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../storybook/storyFormat';

export default { title: 'base/Banner', component: BannerImportant } satisfies StoryMeta;

export const Default = withArgs(getStoryComponent(BannerImportant), {
  markedAsRead: false,
  isImportant: true,
  listCommunity: [{ name: 'Comunity testing' }],
});
