import { useState } from 'react';
import { View } from 'react-native';

import { withCustomShadow } from '../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../baseComponents/v4.5/tw';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { TabBar } from './TabBar';

export default { title: 'more/TabBar' } satisfies StoryMeta;

const short = [
  { id: 1, text: 'home:title_feed_attritube_explore' },
  { id: 2, text: 'home:title_feed_attritube_following', valueBadge: 7 },
  { id: 3, text: 'home:title_feed_attritube_saved', valueBadge: 0 },
];
const long = [...short, ...short, ...short].map((tab, id) => ({ ...tab, id }));

const RaisedTabBar = withCustomShadow(TabBar);

export const TabBars = getStoryComponent(function TabBars() {
  const [active, setActive] = useState(1);
  const rest = { activeIndex: active, onPressItem: (_: object, index: number) => setActive(index) };
  return (
    <View style={tw('-mx-base gap-large py-large bg-colorBackgroundSurface')}>
      <TabBar data={short} {...rest} />
      <TabBar data={long} {...rest} />
      <RaisedTabBar data={short} activeIndex={0} />
      <TabBar data={long} activeIndex={7} onPressItem={() => {}} />
      <TabBar data={short} {...rest} isShowRightIcon isShowBadgeRightIcon onPressRightIcon={() => {}} />
    </View>
  );
});
