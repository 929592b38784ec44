import { View } from 'react-native';

import { dimension } from '../../../baseComponents/dimension';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Tab } from '../../../components/TabBar/Tab';
import type { AttributeFeed, ContentFeed } from '../../../config/feedFilters';
import { HEADER_ATTRIBUTE_FEED_FILTER, HEADER_CONTENT_FEED_FILTER } from '../timelineFilters';

interface FilterFeedButtonGroupProps {
  contentFilter?: ContentFeed;
  attributeFilter?: AttributeFeed;
  onPressContentFilterTab: (option: { id: ContentFeed }) => void;
  onPressAttributeFilterTab: (option: { id: AttributeFeed }) => void;
}

/** Narrows a timeline in two ways at once. */
export const FilterFeedButtonGroup = ({
  contentFilter,
  attributeFilter,
  onPressContentFilterTab,
  onPressAttributeFilterTab,
}: FilterFeedButtonGroupProps) => (
  <View style={tw('bg-colorBackgroundPrimary')}>
    <View style={tw('border-b border-colorBorderDivider')}>
      <Tab
        data={HEADER_ATTRIBUTE_FEED_FILTER}
        activeIndex={HEADER_ATTRIBUTE_FEED_FILTER.findIndex(({ id }) => id === attributeFilter)}
        buttonProps={{ size: 'small' }}
        style={{ height: dimension.homeHeaderTabHeight }}
        onPressTab={onPressAttributeFilterTab}
      />
    </View>
    <View style={{ height: dimension.homeHeaderContentContainerHeight, justifyContent: 'center' }}>
      <Tab
        data={HEADER_CONTENT_FEED_FILTER}
        activeIndex={HEADER_CONTENT_FEED_FILTER.findIndex(({ id }) => id === contentFilter)}
        type="pill"
        selectedTypePillTab="primary"
        unselectedTypePillTab="neutral"
        onPressTab={onPressContentFilterTab}
      />
    </View>
  </View>
);
