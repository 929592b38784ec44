import { useEffect } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupList } from '../../../components/group';
import { openPlace } from '../../../components/group/openPlace';
import { LoadFailed } from '../../../components/List/LoadFailed';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useDiscoverGroupsStore } from '../../../store/groups/discoverGroupsStore';
import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import { FoundGroups } from './FoundGroups';
import { TreeScreen } from './TreeScreen';
import { TreeSearchBar } from './TreeSearchBar';

const position = TrackingEventLocation.DISCOVER_GROUPS;

const JoinNotice = () => (
  <View
    style={tw(
      'flex-row items-center gap-small p-large bg-colorBackgroundPrimary border-t border-colorBorderDivider',
    )}
  >
    <Icon icon="iconDiscoverOutlined" size={20} tintColor={colorTokens.colorIconDefault} />
    <TextComponentV45 variant="bodyMRegular" useI18n className="flex-1">
      communities:text_discover_groups_description
    </TextComponentV45>
  </View>
);

const AllJoined = () => (
  <View style={tw('flex-row items-center justify-center gap-small p-large bg-colorButtonBrandPrimary')}>
    <Icon icon="PartyHornSolid" size={20} tintColor={colorTokens.colorIconOnColorStatis} />
    <TextComponentV45
      variant="bodyMMedium"
      useI18n
      color={colorTokens.colorTextOnColorStatis}
      className="shrink"
    >
      communities:text_joined_all_groups
    </TextComponentV45>
  </View>
);

/** The groups that a member may find in a community. */
export function DiscoverGroupsScreen({ route }: ScreenProps<'discover-groups'>) {
  const { communityId } = route.params;
  const tree = useDiscoverGroupsStore((state) => state.data[communityId]);
  const { loading, refreshing, hasFailed, search, actions } = useDiscoverGroupsStore();
  const isMember = useCommunitiesStore((state) => state.data[communityId]?.joinStatus === 'JOINED');
  const hasTree = Boolean(tree?.length);
  const load = (isRefreshing = false) => actions.getDiscoverGroupsV2(communityId, isRefreshing);
  useEffect(() => {
    const forgetSearch = () => {
      actions.setSearchKey('');
      actions.clearSearch();
    };
    forgetSearch(); // of another community's page, which may lie below
    actions.getDiscoverGroupsV2(communityId);
    return () => {
      actions.clearDataById(communityId);
      forgetSearch();
    };
  }, [communityId, actions]);

  const find = (text: string) => {
    actions.setSearchKey(text);
    actions.clearSearch();
    if (text.trim()) actions.getDiscoverGroupsV2BySearch(communityId, text);
  };
  return (
    <TreeScreen title="communities:title_discover_groups">
      <TreeSearchBar value={search.key} onSearch={find} location={position} />
      {search.key.trim() ? (
        <FoundGroups
          found={search}
          position={position}
          onLoadMore={() => actions.getDiscoverGroupsV2BySearch(communityId, search.key, true)}
        />
      ) : (
        <GroupList
          mode="tree"
          testID="discover_groups"
          data={tree}
          loading={loading || (!tree && !hasFailed)}
          refreshing={refreshing}
          onRefresh={() => load(true)}
          itemProps={{ isShowIconDot: true, isUseCollapsedState: false }}
          resetOnHide={false}
          onPressItem={(item) => openPlace(item, position)}
          empty={hasFailed ? <LoadFailed onRetry={() => load()} /> : undefined}
        />
      )}
      {!isMember && <JoinNotice />}
      {hasTree && tree?.[0]?.isJoinedAllInners && <AllJoined />}
    </TreeScreen>
  );
}
