import { Keyboard } from 'react-native';

import { showSheet } from '../../components/Content/showSheet';
import { ContentFilter } from '../../components/ContentFilter/ContentFilter';
import { TabBar } from '../../components/TabBar/TabBar';
import { type ContentFeed, ContentProperty, HomeAttributeFeed } from '../../config/feedFilters';
import { useModalStore } from '../../store/modalStore';
import { titleCase } from '../../utils/titleCase';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { useHomeStore } from './homeStore';

const HOME_ATTRIBUTE_FILTERS = [
  { id: HomeAttributeFeed.EXPLORE, text: 'home:title_feed_attritube_explore' },
  { id: HomeAttributeFeed.FOLLOWING, text: 'home:title_feed_attritube_following' },
  { id: HomeAttributeFeed.SAVED, text: 'home:title_feed_attritube_saved' },
];

const actions = () => useHomeStore.getState().actions;

function applyFilter(types: ContentFeed[], properties: ContentProperty[]) {
  useModalStore.getState().actions.hideModal();
  actions().setContentFilter(types, properties);
  trackEvent({
    event: TrackingEvent.NEWSFEED_FILTER,
    properties: {
      content_type: types,
      important_only: properties.includes(ContentProperty.IMPORTANT_ONLY),
    },
  });
}

/** Chooses whose contents the feed shows, and of which kind. */
export function ContentFilterTab() {
  const types = useHomeStore((state) => state.selectedContentTypeFilters);
  const properties = useHomeStore((state) => state.selectedContentPropertiesFilters);
  const attribute = useHomeStore((state) => state.attributeFilter);
  const openFilter = () => {
    Keyboard.dismiss();
    showSheet(
      <ContentFilter
        selectedContentTypeFilters={types}
        selectedContentPropertyFilters={properties}
        mode={attribute === HomeAttributeFeed.FOLLOWING ? 'contentTypeAndProperties' : 'onlyContentType'}
        onSubmit={applyFilter}
      />,
    );
  };
  return (
    <TabBar
      data={HOME_ATTRIBUTE_FILTERS}
      activeIndex={HOME_ATTRIBUTE_FILTERS.findIndex(({ id }) => id === attribute)}
      onPressItem={({ id }) => {
        actions().setAttributeFilter(id);
        trackEvent({
          event: TrackingEvent.NEWSFEED_TABS,
          properties: { tab_name: titleCase(id.toLowerCase()) },
        });
      }}
      isShowRightIcon={attribute !== HomeAttributeFeed.EXPLORE}
      isShowBadgeRightIcon={types.length + properties.length > 0}
      onPressRightIcon={openFilter}
    />
  );
}
