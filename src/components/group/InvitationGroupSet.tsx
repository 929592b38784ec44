import { useEffect } from 'react';
import { useWindowDimensions, View } from 'react-native';

import type { GroupTreeNode } from '../../api/groupTypes';
import { EmptyState } from '../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { navigateToCommunityDetail, navigateToGroupDetail } from '../../navigation/navigation';
import { useGroupSetInvitations } from '../../store/groups/groupSetInvitationsStore';
import { useModalStore } from '../../store/modalStore';
import { LoadFailed } from '../List/LoadFailed';
import { GroupList } from './GroupList';

function open({ id, communityId, level }: GroupTreeNode) {
  useModalStore.getState().actions.hideModal();
  if (level) navigateToGroupDetail({ groupId: id, communityId });
  else navigateToCommunityDetail({ communityId });
}

/** The groups to which one invitation invites at once. Whoever shows it has asked for them. */
export function InvitationGroupSet({
  invitationId,
  isFullScreen = false,
  isHideInviter = false,
}: {
  invitationId: string;
  isFullScreen?: boolean;
  /** Says nothing of who invites, unless that is somebody. */
  isHideInviter?: boolean;
}) {
  const t = useT();
  const { height } = useWindowDimensions();
  const { data, inviter, loading, isRefreshing, hasFailed, totalGroups, actions } = useGroupSetInvitations();
  useEffect(() => () => useGroupSetInvitations.getState().reset(), []);
  const groups = `${totalGroups} ${t('post:label_groups').toLowerCase()}`;
  return (
    <View style={isFullScreen ? tw('flex-1') : { height: height * 0.8 }}>
      {!isFullScreen && (
        <TextComponentV45.H4SemiBold useI18n role="heading" className="px-large pt-large">
          user:text_invitation_detail
        </TextComponentV45.H4SemiBold>
      )}
      {data.length > 0 && (inviter?.id || !isHideInviter) && (
        <TextComponentV45.BodyMRegular className="p-large">
          {inviter?.id ? (
            <>
              <TextComponentV45.BodyMMedium>{`${inviter.fullname ?? ''} `}</TextComponentV45.BodyMMedium>
              {`${t('user:text_has_invited_you_to_join')} ${groups}`}
            </>
          ) : (
            `${t('user:text_you_have_been_invited_to')} ${groups}`
          )}
        </TextComponentV45.BodyMRegular>
      )}
      <GroupList
        mode="tree"
        data={data}
        loading={loading}
        itemProps={{ isNotCollapsible: true, onPress: open }}
        onPressItem={open}
        refreshing={isRefreshing}
        onRefresh={() => void actions.getGroups(invitationId, true)}
        empty={
          hasFailed ? (
            <LoadFailed onRetry={() => void actions.getGroups(invitationId)} />
          ) : (
            <EmptyState
              source="addUsers"
              size={60}
              title="communities:empty_groups:title"
              description="communities:empty_groups:description"
            />
          )
        }
      />
    </View>
  );
}
