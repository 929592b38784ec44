import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { GroupTreeNode } from '../../../api/groupTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupList } from '../../../components/group';
import { openPlace } from '../../../components/group/openPlace';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import { FoundGroups } from './FoundGroups';
import { useJoinedGroupTree } from './joinedGroupTreeStore';
import { TreeScreen } from './TreeScreen';
import { TreeSearchBar } from './TreeSearchBar';

const position = TrackingEventLocation.YOUR_GROUPS;
/** Milliseconds: a branch that is folded and unfolded again at once is kept once. */
const pause = 200;

/** The groups of a community that a member has joined. Folded branches stay folded. */
export function YourGroupsScreen({ route }: ScreenProps<'your-groups'>) {
  const { communityId } = route.params;
  const tree = useJoinedGroupTree((state) => state.data[communityId]);
  const { loading, refreshing, hasFailed, search, actions } = useJoinedGroupTree();
  const [timers] = useState(() => new Map<string, ReturnType<typeof setTimeout>>());
  // Another community's page may lie below: its search isn't this one's, and it misses its groups once this one closes.
  const isMissing = !tree && !loading && !hasFailed;
  useEffect(() => {
    if (isMissing) actions.getJoinedGroupTree(communityId);
  }, [isMissing, communityId, actions]);
  useEffect(() => {
    actions.setSearchKey('');
    return () => useJoinedGroupTree.getState().reset();
  }, [communityId, actions]);

  const keepFolded = ({ id }: GroupTreeNode, isCollapsed: boolean) => {
    clearTimeout(timers.get(id));
    const keep = () => void actions.updateCollapseStatus(communityId, id, isCollapsed);
    timers.set(id, setTimeout(keep, pause));
  };
  const find = (text: string) => {
    actions.setSearchKey(text);
    if (!text.trim()) return;
    actions.clearSearch();
    actions.getJoinedGroupSearch(communityId, text);
  };
  const discoverMore = (
    <View style={tw('items-start p-large bg-colorBackgroundPrimary')}>
      <ButtonV45.Primary
        type="ghost"
        useI18n
        icon="iconDiscoverOutlined"
        onPress={() => rootNavigation.navigate('discover-groups', { communityId })}
      >
        common:text_discover_more
      </ButtonV45.Primary>
    </View>
  );
  return (
    <TreeScreen title="groups:group_content.btn_your_groups">
      <TreeSearchBar value={search.key} onSearch={find} location={position} />
      {search.key.trim() ? (
        <FoundGroups
          found={search}
          position={position}
          onLoadMore={() => actions.getJoinedGroupSearch(communityId, search.key, true)}
          footer={discoverMore}
        />
      ) : (
        <GroupList
          mode="tree"
          testID="your_groups_tree"
          data={tree}
          loading={loading || (!tree && !hasFailed)}
          refreshing={refreshing}
          onRefresh={() => actions.getJoinedGroupTree(communityId, true)}
          onToggle={keepFolded}
          onPressItem={(item) => openPlace(item, position)}
          empty={
            hasFailed ? <LoadFailed onRetry={() => actions.getJoinedGroupTree(communityId)} /> : undefined
          }
          footerComponent={discoverMore}
        />
      )}
    </TreeScreen>
  );
}
