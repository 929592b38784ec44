import type { CommunityId, GroupId, PlaceRecord } from '../../api/groupTypes';
import { PermissionKey } from '../../config/permissionKeys';
import { ITypeGroup } from '../../navigation/routeNames';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { own } from '../../utils/own';

/**
 * The community or group that a page shows. Its members, contents and rights go by `groupId`, which for a community is
 * that of its root group.
 */
export interface PlaceIds {
  type: ITypeGroup;
  communityId: CommunityId;
  groupId: GroupId;
}

/** What is known of the place; nothing before it was ever loaded. */
export function usePlace({ type, communityId, groupId }: PlaceIds): PlaceRecord | undefined {
  const community = useCommunitiesStore((state) => own(state.data, communityId));
  const detail = useGroupsStore((state) => own(state.groups, groupId));
  if (type === ITypeGroup.COMMUNITY) return community;
  return detail && { ...detail.group, joinStatus: detail.joinStatus ?? detail.group.joinStatus };
}

export const useIsMember = (place: PlaceIds) => usePlace(place)?.joinStatus === 'JOINED';

/** Whether the member sees what is written there. */
export function useMayRead(place: PlaceIds) {
  const record = usePlace(place);
  const community = useCommunitiesStore((state) => own(state.data, place.communityId));
  if (!record) return false;
  const { joinStatus, privacy } = record;
  if (joinStatus === 'JOINED' || privacy === 'OPEN') return true;
  const inCommunity = (community ?? record.community)?.joinStatus === 'JOINED';
  return place.type === ITypeGroup.GROUP && privacy === 'CLOSED' && inCommunity;
}

const admins = [
  PermissionKey.ROLE_COMMUNITY_OWNER,
  PermissionKey.ROLE_COMMUNITY_ADMIN,
  PermissionKey.ROLE_GROUP_ADMIN,
];

export const useHasPermission = (groupId: GroupId, asked: PermissionKey | PermissionKey[]) =>
  useMyPermissionsStore((state) => state.actions.shouldHavePermission(groupId, asked));
/** Whether the member looks after the place. */
export const useIsAdmin = ({ groupId }: PlaceIds) => useHasPermission(groupId, admins);
