import type { CommunityId, GroupId } from '../../api/groupTypes';
import { useCommunitiesStore } from './communitiesStore';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupDetailStore } from './groupDetailStore';

/** A community or group with its people, who go by the group's id; of a community, by that of its root group. */
export interface Place {
  type: 'community' | 'group';
  communityId: CommunityId;
  groupId: GroupId;
}

/** Asks anew for what is known of a community or group. */
export async function reloadPlace({ type, communityId, groupId }: Place) {
  if (type === 'community') {
    await useCommunitiesStore.getState().actions.getCommunity(communityId);
    return;
  }
  const answer = await useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
  if (answer) useDiscoverGroupsStore.getState().actions.setGroupStatus(groupId, answer.data.joinStatus);
}
