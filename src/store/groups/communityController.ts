import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, GroupId } from '../../api/groupTypes';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { useCommunitiesStore } from './communitiesStore';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { whileJoining } from './joinsOnTheWay';
import type { MembershipAnswerRecord } from './joinTarget';
import { reloadJoined, reloadManaged, reloadRelatedGroups } from './reloadJoined';
import { sendCancel, sendJoin } from './sendJoin';
import { sendLeave } from './sendLeave';
import { useYourPins } from './yourPinsStore';

/** A community has two ids: this device keeps it under its own, and its members belong to its root group. */
interface Community {
  communityId: CommunityId;
  rootGroupId: GroupId;
}
interface CommunityJoin extends Community {
  membershipAnswers?: MembershipAnswerRecord[];
  /** Of the button, for the statistics. */
  location?: string;
}

const reload = (communityId: CommunityId) =>
  void useCommunitiesStore.getState().actions.getCommunity(communityId);
const reloadTree = (communityId: CommunityId) =>
  useDiscoverGroupsStore.getState().actions.getDiscoverGroupsV2(communityId, 'unasked');

/** Joins a community, or asks to. Resolves with whether the service has answered. */
const joinCommunity = ({ rootGroupId, communityId, membershipAnswers = [], location }: CommunityJoin) =>
  whileJoining(
    rootGroupId,
    sendJoin(
      groupsApi.joinCommunity(rootGroupId, { membershipAnswers }),
      (joinStatus, isRequest) => {
        const { data, actions } = useCommunitiesStore.getState();
        const known = data[communityId];
        if (known) {
          const userCount = (known.userCount ?? 0) + (isRequest ? 0 : 1);
          actions.updateCommunity(communityId, { joinStatus, userCount });
        } else {
          reload(communityId);
        }
        reloadJoined();
        if (joinStatus === 'JOINED') reloadTree(communityId);
        if (location) {
          trackEvent({
            event: TrackingEvent.JOIN_CLICKED,
            properties: { from: 'community', location, join_success: !isRequest, com_id: communityId },
          });
        }
      },
      () => reload(communityId),
    ),
  );

/** Withdraws a request to join. */
const cancelJoinCommunity = ({ communityId, rootGroupId }: Community) =>
  whileJoining(
    rootGroupId,
    sendCancel(
      groupsApi.cancelJoinCommunity(rootGroupId),
      (joinStatus) => useCommunitiesStore.getState().actions.updateCommunity(communityId, { joinStatus }),
      () => reload(communityId),
    ),
  );

/** Leaves a community, and with it all groups in it. */
const leaveCommunity = ({ communityId, rootGroupId }: Community) =>
  sendLeave({
    kind: 'communities',
    id: communityId,
    location: TrackingEventLocation.COMMUNITY_PROFILE,
    send: () => groupsApi.leaveCommunity(rootGroupId),
    apply: () => {
      reload(communityId);
      reloadManaged();
      reloadJoined();
      reloadRelatedGroups(communityId, 'left');
      void useYourPins.getState().actions.getPinsCommunity(true);
      reloadTree(communityId);
      return communityId;
    },
  });

/** A member's way into a community and out of it. */
export const communityController = { joinCommunity, cancelJoinCommunity, leaveCommunity };
