import { type Place, reloadPlace } from '../../../store/groups/reloadPlace';
import { TrackingEvent } from '../../../utils/tracking/events';
import { TrackingEventRole } from '../../../utils/tracking/eventValues';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useInvitedPeopleStore } from '../invitedPeopleStore';

/** What follows from new invitations, however they were addressed. */
export function afterInviting(place: Place, inviteType: string) {
  void useInvitedPeopleStore.getState().actions.getInvitations(place.groupId, true);
  if (place.type === 'community') void reloadPlace(place); // a step of its owner's set-up may be done by it
  const properties = {
    com_id: place.communityId,
    from: place.type,
    role: TrackingEventRole.GROUP_ADMIN,
    location: '',
    invite_type: inviteType,
  };
  trackEvent({ event: TrackingEvent.INVITATION_SENT, properties });
}
