import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, GroupId } from '../../api/groupTypes';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useDiscoverGroupsStore } from '../../store/groups/discoverGroupsStore';
import type { MembershipAnswerRecord } from '../../store/groups/joinTarget';
import { sendJoin } from '../../store/groups/sendJoin';
import { useYourCommunities } from '../../store/groups/yourCommunitiesStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

interface CommunityJoin {
  rootGroupId: GroupId;
  communityId: CommunityId;
  membershipAnswers?: MembershipAnswerRecord[];
  location?: string;
}

/** Joins a community, or asks to. */
export async function joinCommunity(join: CommunityJoin) {
  const { rootGroupId, communityId, membershipAnswers = [], location } = join;
  await sendJoin(groupsApi.joinCommunity(rootGroupId, { membershipAnswers }), (joinStatus, isRequest) => {
    const { data, actions } = useCommunitiesStore.getState();
    const known = data[communityId];
    if (known) {
      const userCount = (known.userCount ?? 0) + (isRequest ? 0 : 1);
      actions.updateCommunity(communityId, { joinStatus, userCount });
    } else {
      void actions.getCommunity(communityId);
    }
    void useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: true });
    if (joinStatus === 'JOINED') {
      useDiscoverGroupsStore.getState().actions.getDiscoverGroupsV2(communityId, true);
    }
    if (location) {
      trackEvent({
        event: TrackingEvent.JOIN_CLICKED,
        properties: { from: 'community', location, join_success: !isRequest, com_id: communityId },
      });
    }
  });
}
