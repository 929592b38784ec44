import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { CommunityId, GroupId } from '../../../api/groupTypes';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { TabBar } from '../../../components/TabBar/TabBar';
import { PermissionKey } from '../../../config/permissionKeys';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { useMyPermissionsStore } from '../../../store/myPermissionsStore';
import { own } from '../../../utils/own';
import { useHasPermission } from '../../community/place';
import { showInviteSheet } from '../invite/showInviteSheet';
import { InvitedPeople } from './InvitedPeople';
import { JoinRequests } from './JoinRequests';
import { MemberList } from './MemberList';
import { MEMBER_TABS, type MemberTab, tabPermissions } from './memberTabs';
import { PeoplePlaceholder } from './PeoplePlaceholder';

const Tabs = withCustomShadow(TabBar<(typeof MEMBER_TABS)[number]>);

const contents: Record<MemberTab, (props: { place: Place }) => React.ReactNode> = {
  'member-list': MemberList,
  'member-requests': JoinRequests,
  'invited-people': InvitedPeople,
};

interface Wanted {
  targetIndex?: number;
  /** A new value asks for the tab once more. */
  flagToRerender?: number;
}

/** Which tab is open: the one that was pressed last, or that the way here has named since. */
function useTab({ targetIndex = 0, flagToRerender }: Wanted, groupId: GroupId) {
  const [held, hold] = useState({ index: targetIndex, flagToRerender, groupId });
  const isNew = held.groupId !== groupId;
  if (isNew || held.flagToRerender !== flagToRerender) {
    hold({ index: isNew ? targetIndex : targetIndex || held.index, flagToRerender, groupId });
  }
  return [held.index, (index: number) => hold({ ...held, index })] as const;
}

function Members({ place, ...wanted }: Wanted & { place: Place }) {
  const { groupId } = place;
  const [index, setIndex] = useTab(wanted, groupId);
  const mayInvite = useHasPermission(groupId, PermissionKey.ADD_MEMBER);
  const isAllowed = {
    'member-list': true,
    'member-requests': useHasPermission(groupId, tabPermissions['member-requests']!),
    'invited-people': mayInvite,
  };
  // A link may name a tab before anybody knows whether the member may see it.
  const isUndecided = useMyPermissionsStore((state) => state.loading && !state.data.groups);

  const tabs = MEMBER_TABS.filter(({ id }) => isAllowed[id]);
  const wantedTab = MEMBER_TABS[index]?.id ?? 'member-list';
  const open = isAllowed[wantedTab] ? wantedTab : 'member-list';
  const Content = contents[open];
  const hasTabs = tabs.length > 1;
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        hasShadow={!hasTabs}
        headerTitle={{ title: { text: 'groups:title_members_other' } }}
        rightAction={
          mayInvite && [
            {
              type: 'button',
              title: 'common:text_invite',
              useI18n: true,
              testID: 'members.invite',
              buttonProps: { icon: 'iconUserPlusOutlined' },
              onPress: () => showInviteSheet(place),
            },
          ]
        }
      />
      {hasTabs && (
        <Tabs
          data={tabs}
          activeIndex={tabs.findIndex(({ id }) => id === open)}
          onPressItem={({ id }) => setIndex(MEMBER_TABS.findIndex((tab) => tab.id === id))}
        />
      )}
      {isUndecided && index > 0 ? (
        <PeoplePlaceholder />
      ) : (
        <Content key={`${groupId} ${open}`} place={place} />
      )}
      <KeyboardSpacer />
    </View>
  );
}

function Waiting({ communityId }: { communityId: CommunityId }) {
  const { getCommunity } = useCommunitiesStore((state) => state.actions);
  const hasFailed = useCommunitiesStore((state) => own(state.errors, communityId) !== undefined);
  useEffect(() => void getCommunity(communityId), [communityId]);
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'groups:title_members_other' } }}
      />
      {hasFailed ? <LoadFailed onRetry={() => void getCommunity(communityId)} /> : <PeoplePlaceholder />}
    </View>
  );
}

/** The members of a community, who asks to join it, and who was invited. */
export function CommunityMembersScreen({ route }: ScreenProps<'community-members'>) {
  const { communityId = '', ...wanted } = route.params;
  const groupId = useCommunitiesStore((state) => own(state.data, communityId)?.groupId);
  // The members go by the id of the root group, which comes with the community.
  if (!groupId) return <Waiting communityId={communityId} />;
  return <Members place={{ type: 'community', communityId, groupId }} {...wanted} />;
}

/** The members of a group, who asks to join it, and who was invited. */
export function GroupMembersScreen({ route }: ScreenProps<'group-members'>) {
  const { groupId = '', communityId = '', ...wanted } = route.params;
  return <Members place={{ type: 'group', communityId, groupId }} {...wanted} />;
}
