import { useState } from 'react';

import { TabBar } from '../../../components/TabBar/TabBar';
import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { ViewSpacing } from '../../ViewSpacing';
import { spacingV45 } from '../tokens';

export default { title: 'base/v4.5/TabBar', component: TabBar } satisfies StoryMeta;

const all = { id: 1, text: 'home:title_feed_attritube_all' };
const important = { id: 2, text: 'home:title_feed_attritube_important' };
const saved = { id: 3, text: 'home:title_feed_attritube_saved' };
const plain = [all, important, saved];
const marked = [all, important, { ...saved, valueBadge: 7 }];
const long = [
  ...plain,
  { id: 4, text: 'text text 1' },
  { id: 5, text: 'text text 2' },
  { id: 6, text: 'text text 3' },
];
const space = <ViewSpacing height={spacingV45.large} />;

function ComponentOverview() {
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <>
      <TabBar data={plain} isShowRightIcon activeIndex={0} />
      {space}
      <TabBar data={marked} isShowRightIcon activeIndex={1} />
      {space}
      <TabBar data={plain} isShowRightIcon isShowBadgeRightIcon activeIndex={2} />
      {space}
      <TabBar data={long} activeIndex={activeIndex} onPressItem={(_, index) => setActiveIndex(index)} />
    </>
  );
}

export const All_Overview = getStoryComponent(ComponentOverview);
