import type { CommunityId, GroupId, PlaceRecord } from '../../api/groupTypes';
import { PermissionKey } from '../../config/permissionKeys';
import { navigateToCommunityDetail, navigateToGroupDetail } from '../../navigation/navigation';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { isGroup } from '../../store/groups/isGroup';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

/** A community, a group, or a community's root group. */
export interface Place extends PlaceRecord {
  id: string;
  /** Of a community: its root group. */
  groupId?: GroupId;
  communityId?: CommunityId;
}

/** Opens the page of a community or group. `position` tells the statistics which list it was in. */
export function openPlace(place: Place, position?: string, order: number | null = null) {
  const communityId = place.community?.id ?? place.communityId ?? place.id;
  if (position) {
    const keys = [PermissionKey.ROLE_COMMUNITY_OWNER, PermissionKey.ROLE_COMMUNITY_ADMIN];
    const { shouldHavePermission } = useMyPermissionsStore.getState().actions;
    trackEvent({
      event: TrackingEvent.PROFILE_CLICKED,
      properties: { position, order, is_owner: shouldHavePermission(place.groupId ?? place.id, keys) },
    });
  }
  if (!isGroup(place)) {
    navigateToCommunityDetail({ communityId });
    return;
  }
  void useCommunitiesStore.getState().actions.getCommunity(communityId);
  navigateToGroupDetail({ groupId: place.id, communityId });
}
