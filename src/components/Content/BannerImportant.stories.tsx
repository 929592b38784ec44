import { View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { BannerImportant } from './BannerImportant';

export default { title: 'more/Banner' } satisfies StoryMeta;

const listCommunity = [{ name: 'Supper Club' }, { name: 'Town Square' }];

export const Banner = getStoryComponent(() => (
  <View style={{ gap: 8 }}>
    <BannerImportant isImportant listCommunity={listCommunity} />
    <BannerImportant isImportant markedAsRead listCommunity={listCommunity} />
    <BannerImportant listCommunity={[{ name: 'Everybody who bakes bread on Sundays' }]} />
  </View>
));
