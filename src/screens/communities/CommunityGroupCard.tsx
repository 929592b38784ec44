import { useState } from 'react';
import { View } from 'react-native';

import { type CommunityId, type GroupId, GroupJoinStatus } from '../../api/groupTypes';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import type { ButtonComponentV45Props } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { InvitationGroupButtons } from '../../components/group/InvitationGroupButtons';
import { openPlace, type Place } from '../../components/group/openPlace';
import { Name } from '../../components/group/PlaceName';
import { useT } from '../../locales/i18n';
import { answerInvitation } from '../../store/groups/answerInvitation';
import { isGroup } from '../../store/groups/isGroup';
import { useJoinsOnTheWay } from '../../store/groups/joinsOnTheWay';
import { showAlert } from '../../store/modalStore';
import { formatLargeNumber } from '../../utils/formatLargeNumber';

type Actions = Record<'onView' | 'onJoin' | 'onCancel', () => void>;

interface Look extends Pick<ButtonComponentV45Props, 'variant' | 'type' | 'disabled'> {
  label: string;
  action?: keyof Actions;
}

const view: Look = { label: 'common:btn_view', variant: 'primary', type: 'ghost', action: 'onView' };
const looks: Partial<Record<GroupJoinStatus, Look>> = {
  [GroupJoinStatus.REQUESTED]: {
    label: 'common:btn_cancel_request',
    variant: 'tertiary',
    action: 'onCancel',
  },
  [GroupJoinStatus.VISITOR]: { label: 'common:btn_join', variant: 'primary', action: 'onJoin' },
  [GroupJoinStatus.INVITED_ONLY]: {
    label: 'common:btn_only_invited_people_can_join',
    variant: 'secondary',
    disabled: true,
  },
};

interface StatusButtonProps extends Actions {
  /** An answer is on its way. */
  loading?: boolean;
  joinStatus?: GroupJoinStatus;
}

/** The one thing to do next, by what the member is to the place. */
export function ButtonCommunityGroupCard({ joinStatus, loading, ...actions }: StatusButtonProps) {
  if (joinStatus === GroupJoinStatus.UNABLE_TO_JOIN) return null;
  const { label, action, variant = 'primary', ...look } = (joinStatus && looks[joinStatus]) || view;
  const Button = ButtonV45[titles[variant]];
  return (
    <Button
      {...look}
      loading={loading}
      useI18n
      size="large"
      testID="community_group_card.btn"
      onPress={action && (() => actions[action]())}
    >
      {label}
    </Button>
  );
}
const titles = {
  primary: 'Primary',
  secondary: 'Secondary',
  tertiary: 'Tertiary',
  quaternary: 'Quaternary',
  destructive: 'Destructive',
} as const;

interface InvitationCardProps {
  communityId: CommunityId;
  groupId: GroupId;
  type?: 'community' | 'group';
  invitationId: string;
  /** Among the results of a search: small, at the end of the row. */
  isSearch?: boolean;
}

export function ButtonCommunityInvitationCard({ invitationId, isSearch, ...to }: InvitationCardProps) {
  const [answering, setAnswering] = useState<'accept' | 'decline'>();
  const answer = async (choice: 'accept' | 'decline') => {
    setAnswering(choice);
    await answerInvitation(invitationId, choice === 'accept', { type: 'community', ...to });
    setAnswering(undefined);
  };
  return (
    <InvitationGroupButtons
      isCompact={isSearch}
      isLoadingAccept={answering === 'accept'}
      isLoadingDecline={answering === 'decline'}
      onAccept={() => void answer('accept')}
      onDecline={() => void answer('decline')}
    />
  );
}

function Counts({ userCount = 0, weekly = 0 }: { userCount?: number; weekly?: number }) {
  const t = useT();
  const members = t(userCount > 1 ? 'common:members' : 'common:member');
  const contents = t(weekly > 1 ? 'common:contents_week' : 'common:content_week');
  return (
    <TextComponentV45 variant="bodyMRegular" color={colorTokens.colorTextSubtitle}>
      {`${formatLargeNumber(userCount)} ${members}・${formatLargeNumber(weekly)} ${contents}`}
    </TextComponentV45>
  );
}

export interface JoinPress extends Pick<Place, 'id' | 'name' | 'icon' | 'privacy' | 'userCount'> {
  location: string;
}

interface CommunityGroupCardProps {
  item: Place & { postAverageWeekly?: number };
  type?: 'community' | 'group';
  /** For the statistics: the list that the card is in. */
  position?: string;
  /** A group takes only members of its community. */
  shouldShowAlertJoinTheCommunityFirst?: boolean;
  onJoin?: (place: JoinPress) => void;
  onCancel?: (id: string, groupId: GroupId | undefined, isGroup: boolean) => void;
}

/** A community or group to discover, and the way into it. */
export function CommunityGroupCard({
  item,
  type = 'community',
  position,
  shouldShowAlertJoinTheCommunityFirst: isForMembers,
  onJoin,
  onCancel,
}: CommunityGroupCardProps) {
  const { id, groupId, name, icon, privacy, userCount, joinStatus, community, invitation } = item;
  const isInner = isGroup(item);
  const isOnTheWay = useJoinsOnTheWay((state) => state.groupIds[groupId ?? id]);
  const open = () => openPlace(item, position);
  const join = () => {
    if (isForMembers && community?.joinStatus === GroupJoinStatus.VISITOR) {
      showAlert({
        title: 'communities:browse_groups.guest_view_alert.title',
        content: 'communities:browse_groups.guest_view_alert.content',
        confirmLabel: 'common:text_ok',
      });
      return;
    }
    onJoin?.({ id, name, icon, privacy, userCount, location: 'discover communities' });
  };
  return (
    <View
      testID="community_group_card"
      style={tw('p-large gap-base bg-colorBackgroundPrimary rounded-base border border-colorBorderDivider')}
    >
      <ButtonV45
        onPress={open}
        className={isInner ? 'flex-row items-start gap-small' : 'flex-row items-center gap-small'}
      >
        <AvatarV45 variant="xLarge" isCircle={false} source={icon} />
        <View style={tw('flex-1')}>
          {isInner && <Name type="group" name={community?.name} isLinkedNft={community?.isLinkedNft} />}
          <Name name={name} isLinkedNft={item.isLinkedNft} />
          <Counts userCount={userCount} weekly={item.postAverageWeekly} />
        </View>
      </ButtonV45>
      {joinStatus === GroupJoinStatus.BE_INVITED && invitation ? (
        <ButtonCommunityInvitationCard
          type={type}
          communityId={id}
          groupId={id}
          invitationId={invitation.id}
        />
      ) : (
        <ButtonCommunityGroupCard
          joinStatus={joinStatus}
          loading={isOnTheWay}
          onView={open}
          onJoin={join}
          onCancel={() => onCancel?.(id, groupId, isInner)}
        />
      )}
    </View>
  );
}
