import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { HeaderActionType } from '../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../baseComponents/v4.5/tw';
import { TabBar } from '../../components/TabBar/TabBar';
import { useLanguage, useT } from '../../locales/i18n';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useYourPins } from '../../store/groups/yourPinsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { Coverable } from './CoverLayer';
import { createCommunity } from './createCommunity';
import { Discover } from './Discover';
import { EditYourPins } from './EditPins';
import { SearchCommunity } from './search/SearchCommunity';
import { YouManage } from './YouManage';
import { YourCommunities } from './YourCommunities';
import { YourGroups } from './YourGroups';

/** In the order of `INDEX_TAB`. */
const tabs = [
  {
    id: 'community-tab-1',
    text: 'communities:community_menu.your_communities',
    Body: YourCommunities,
    opened: { event: TrackingEvent.YOUR_COMMUNITIES_CLICKED },
  },
  {
    id: 'community-tab-2',
    text: 'communities:community_menu.you_manage',
    Body: YouManage,
    opened: { event: TrackingEvent.YOU_MANAGED_CLICKED },
  },
  {
    id: 'community-tab-3',
    text: 'communities:community_menu.your_groups',
    Body: YourGroups,
    opened: {
      event: TrackingEvent.YOUR_GROUPS_CLICKED,
      properties: { position: TrackingEventLocation.COMMUNITIES_MENU },
    },
  },
  {
    id: 'community-tab-4',
    text: 'communities:community_menu.discover',
    Body: Discover,
    opened: { event: TrackingEvent.DISCOVER_COMMUNITIES_CLICKED },
  },
];

const RaisedTabBar = withCustomShadow(TabBar);

/** The communities and groups of a member, and those to discover: a tab, and a page of its own. */
export function CommunitiesScreen() {
  const t = useT();
  const language = useLanguage();
  const selectedIndex = useCommunitiesStore((state) => state.selectedIndex);
  const { setSelectedIndex } = useCommunitiesStore((state) => state.actions);
  const isEditing = useYourPins((state) => state.isEdit || state.isReorder);
  const [isSearching, setSearching] = useState(false);
  const { Body } = tabs[selectedIndex] ?? {};
  const [isCreating, setCreating] = useState(false);
  const create = async () => {
    setCreating(true);
    await createCommunity();
    setCreating(false);
  };

  useEffect(() => void useCreateCommunity.getState().actions.getCommunityConfig(), []);
  useEffect(() => {
    const { opened } = tabs[selectedIndex] ?? {};
    if (opened) trackEvent(opened);
  }, [selectedIndex, isSearching, language]);

  return (
    <View style={tw('flex-1')}>
      <Coverable isCovered={isSearching || isEditing}>
        <HeaderV45
          hasShadow={false}
          disableInsetTop={false}
          useI18n
          headerTitle={{ title: { text: 'tabs:communities' } }}
          rightAction={[
            {
              type: HeaderActionType.SEARCH,
              testID: 'communities.search',
              onPress: () => setSearching(true),
            },
            {
              type: HeaderActionType.ICON,
              iconType: 'iconAdd',
              variant: 'tertiary',
              testID: 'communities.create',
              label: t('communities:create_community.title_create_community'),
              iconBtnProps: { loading: isCreating },
              onPress: () => void create(),
            },
          ]}
        />
        <RaisedTabBar
          data={tabs}
          activeIndex={selectedIndex}
          onPressItem={(_, index) => setSelectedIndex(index)}
        />
        <View style={tw('flex-1 bg-colorBackgroundPrimary')}>{Body && <Body />}</View>
      </Coverable>
      <SearchCommunity isOpen={isSearching} onClose={() => setSearching(false)} />
      <EditYourPins />
    </View>
  );
}
