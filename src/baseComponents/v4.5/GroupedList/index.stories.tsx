import { useState } from 'react';
import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { tw } from '../tw';
import { GroupedList, groupedListType } from './GroupedList';

export default { title: 'base/v4.5/GroupedList', component: GroupedList } satisfies StoryMeta;

const data = [
  { id: 1, text: 'home:title_feed_attritube_all' },
  { id: 2, text: 'home:title_feed_attritube_important' },
  { id: 3, text: 'home:title_feed_attritube_saved' },
];

function ComponentOverview() {
  const [activeIndex, setActiveIndex] = useState(0);
  return (
    <View style={[tw('items-center p-large'), { height: 1000, backgroundColor: 'lightgrey' }]}>
      <View style={{ width: 250 }}>
        <GroupedList
          type={groupedListType.POPUP}
          label="Content Type"
          data={data}
          activeIndex={activeIndex}
          onPress={(_, index) => setActiveIndex(index)}
        />
      </View>
    </View>
  );
}

export const All_Overview = getStoryComponent(ComponentOverview);
