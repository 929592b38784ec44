import { Fragment } from 'react';
import { View } from 'react-native';

import { TabBarIcon, TabBarItem } from '../../../components/TabBar/TabBar';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { spacingV45 } from '../tokens';
import { tw } from '../tw';

export default { title: 'base/v4.5/TabBarItem', component: TabBarItem } satisfies StoryMeta;

const data = [
  { id: 1, text: 'home:title_feed_attritube_all', valueBadge: 7 },
  { id: 2, text: 'home:title_feed_attritube_important', valueBadge: 7 },
  { id: 3, text: 'home:title_feed_attritube_saved' },
];

const space = <ViewSpacing height={spacingV45.large} />;

const ComponentOverview = () => (
  <View style={tw('items-start')}>
    {data.map((item, index) => (
      <Fragment key={item.id}>
        <TabBarItem item={item} index={index} activeIndex={1} />
        {space}
      </Fragment>
    ))}
    <View style={tw('flex-row')}>
      <TabBarIcon />
    </View>
    {space}
    <View style={tw('flex-row')}>
      <TabBarIcon hasBadge />
    </View>
    {space}
  </View>
);

export const All_Overview = getStoryComponent(ComponentOverview);
