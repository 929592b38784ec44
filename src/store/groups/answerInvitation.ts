import { groupsApi } from '../../api/groupsApi';
import { sameMember } from '../../api/memberSession';
import { isRefusal } from '../../utils/isRefusal';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { showFailure } from '../showFailure';
import { showToastSuccess } from '../showToastSuccess';
import { hearOfJoining, reloadJoined, reloadRelatedGroups } from './reloadJoined';
import { type Place, reloadPlace } from './reloadPlace';

/** Accepts or declines an invitation, and shows the place as it is then. Reports its outcome by itself. */
export async function answerInvitation(invitationId: string, isAccepted: boolean, to: Place) {
  const isSame = sameMember();
  const send = isAccepted ? groupsApi.acceptInvitation : groupsApi.declineInvitation;
  try {
    const answer = await send(invitationId);
    if (isAccepted) await useMyPermissionsStore.getState().actions.getMyPermissions(true);
    if (!isSame()) return;
    showToastSuccess(answer);
  } catch (failure) {
    if (!isSame()) return;
    showFailure(failure);
    // It was taken back, or answered somewhere else.
    if (isRefusal(failure)) {
      void reloadPlace(to);
      hearOfJoining();
    }
    return;
  }
  void reloadPlace(to);
  if (!isAccepted) return;
  const { type, communityId, groupId } = to;
  reloadJoined();
  reloadRelatedGroups(communityId, 'joined', groupId);
  trackEvent({
    event: TrackingEvent.INVITATION_ACCEPTED,
    properties: {
      com_id: communityId,
      location: type === 'group' ? 'group profile' : 'community profile',
    },
  });
}
