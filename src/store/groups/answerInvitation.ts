import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, GroupId } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { useCommunitiesStore } from './communitiesStore';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupDetailStore } from './groupDetailStore';

export interface InvitedTo {
  type: 'community' | 'group';
  communityId: CommunityId;
  groupId: GroupId;
}

async function reload({ type, communityId, groupId }: InvitedTo) {
  if (type === 'community') {
    await useCommunitiesStore.getState().actions.getCommunity(communityId);
    return;
  }
  const answer = await useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
  if (answer) useDiscoverGroupsStore.getState().actions.setGroupStatus(groupId, answer.data.joinStatus);
}

/** Accepts or declines an invitation, and shows the place as it is then. Reports its outcome by itself. */
export async function answerInvitation(invitationId: string, isAccepted: boolean, to: InvitedTo) {
  const isSame = sameMember();
  const send = isAccepted ? groupsApi.acceptInvitation : groupsApi.declineInvitation;
  try {
    const answer = await send(invitationId);
    if (isAccepted) await useMyPermissionsStore.getState().actions.getMyPermissions();
    if (!isSame()) return;
    showToastSuccess(answer);
  } catch (failure) {
    if (isSame()) showFailure(failure);
    return;
  }
  void reload(to);
  if (!isAccepted) return;
  const { type, communityId } = to;
  trackEvent({
    event: TrackingEvent.INVITATION_ACCEPTED,
    properties: {
      com_id: communityId,
      location: type === 'group' ? 'group profile' : 'community profile',
    },
  });
}
