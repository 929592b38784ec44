import { type GroupId, GroupJoinStatus } from '../../../api/groupTypes';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { startJoiningCommunity } from '../../../components/Membership/startJoin';
import type { ITypeGroup } from '../../../navigation/routeNames';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { communityController } from '../../../store/groups/communityController';
import { useDiscoverGroupsStore } from '../../../store/groups/discoverGroupsStore';
import { useGroupsStore } from '../../../store/groups/groupsStore';
import { useJoinsOnTheWay } from '../../../store/groups/joinsOnTheWay';
import { own } from '../../../utils/own';
import { TrackingEventLocation } from '../../../utils/tracking/eventValues';
import type { PlaceIds } from '../place';
import { joinGroup } from './joinGroup';

interface JoinCancelButtonProps {
  type: ITypeGroup;
  joinStatus?: GroupJoinStatus;
  /** Has the members, the questions and the requests. */
  groupId: GroupId;
  onPressJoin: () => void;
  onPressCancelRequest: () => void;
}

/** The member's way in, or back out of a request that still waits. */
function JoinCancelButton(props: JoinCancelButtonProps) {
  const { type, joinStatus, groupId, onPressJoin, onPressCancelRequest } = props;
  const isOnTheWay = useJoinsOnTheWay((state) => state.groupIds[groupId]);
  switch (joinStatus) {
    // Members need no way in, and who is invited answers the invitation.
    case GroupJoinStatus.MEMBER:
    case GroupJoinStatus.BE_INVITED:
      return null;
    case GroupJoinStatus.INVITED_ONLY:
      return (
        <ButtonV45.Tertiary useI18n disabled>
          common:btn_only_invited_people_can_join
        </ButtonV45.Tertiary>
      );
    case GroupJoinStatus.REQUESTED:
      return (
        <ButtonV45.Tertiary useI18n loading={isOnTheWay} onPress={onPressCancelRequest}>
          common:btn_cancel_request
        </ButtonV45.Tertiary>
      );
    default:
      return (
        <ButtonV45.Primary useI18n loading={isOnTheWay} onPress={onPressJoin} style={{ minWidth: 72 }}>
          {type === 'community'
            ? 'communities:text_join_community_button'
            : 'communities:text_join_group_button'}
        </ButtonV45.Primary>
      );
  }
}

function GroupJoinCancelButton({ groupId }: Pick<PlaceIds, 'groupId'>) {
  const detail = useGroupsStore((state) => own(state.groups, groupId));
  // The answer to a press here is known before the group has been loaded again.
  const latest = useDiscoverGroupsStore((state) => own(state.items, groupId)?.joinStatus);
  if (!detail) return null;
  return (
    <JoinCancelButton
      type="group"
      groupId={groupId}
      joinStatus={latest ?? detail.joinStatus}
      onPressJoin={() => void joinGroup(detail.group)}
      onPressCancelRequest={() => void useDiscoverGroupsStore.getState().actions.cancelJoinGroup(groupId)}
    />
  );
}

function CommunityJoinCancelButton({ communityId }: Pick<PlaceIds, 'communityId'>) {
  const community = useCommunitiesStore((state) => own(state.data, communityId));
  if (!community) return null;
  return (
    <JoinCancelButton
      type="community"
      groupId={community.groupId}
      joinStatus={community.joinStatus}
      onPressJoin={() => startJoiningCommunity(community, TrackingEventLocation.COMMUNITY_PROFILE)}
      onPressCancelRequest={() =>
        void communityController.cancelJoinCommunity({ communityId, rootGroupId: community.groupId })
      }
    />
  );
}

export const PlaceJoinButton = ({ type, communityId, groupId }: PlaceIds) =>
  type === 'community' ? (
    <CommunityJoinCancelButton communityId={communityId} />
  ) : (
    <GroupJoinCancelButton groupId={groupId} />
  );
