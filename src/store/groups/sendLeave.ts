import type { CommunityId, GroupId, PermissionMapRecord } from '../../api/groupTypes';
import { sameMember } from '../../api/memberSession';
import type { ApiResponse } from '../../api/types';
import { PermissionKey } from '../../config/permissionKeys';
import { ResponseCode } from '../../config/responseCode';
import { own } from '../../utils/own';
import { TrackingEvent } from '../../utils/tracking/events';
import { TrackingEventRole } from '../../utils/tracking/eventValues';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { carryOut } from '../carryOut';
import { useMyPermissionsStore } from '../myPermissionsStore';

const roles = [
  [PermissionKey.ROLE_COMMUNITY_OWNER, TrackingEventRole.COM_OWNER],
  [PermissionKey.ROLE_COMMUNITY_ADMIN, TrackingEventRole.COM_ADMIN],
  [PermissionKey.ROLE_GROUP_ADMIN, TrackingEventRole.GROUP_ADMIN],
] as const;

/** What the statistics call somebody who holds these keys. */
export const checkRolePermission = (held: readonly string[]) => [
  ...roles.flatMap(([key, role]) => (held.includes(key) ? [role] : [])),
  TrackingEventRole.MEMBER,
];

interface Leave {
  /** Where the permission map holds the place that is left. */
  kind: keyof PermissionMapRecord;
  id: CommunityId | GroupId;
  location: string;
  send: () => Promise<ApiResponse>;
  /** Loads anew what has changed; returns the community that the place belongs to. */
  apply: () => CommunityId | undefined;
}

/** Leaves a community or group. The permissions are gone before anything shows the place without its member. */
export function sendLeave({ kind, id, location, send, apply }: Leave) {
  const isSame = sameMember();
  const { data, actions } = useMyPermissionsStore.getState();
  const role = checkRolePermission(own(data[kind], id) ?? []);
  return carryOut({
    ask: send,
    settled: [ResponseCode.Group.NOT_MEMBER, ResponseCode.Group.NOT_FOUND],
    take: async () => {
      await actions.getMyPermissions(true);
      if (!isSame()) return;
      const communityId = apply();
      trackEvent({
        event: TrackingEvent.MEMBER_LEAVED,
        properties: { com_id: communityId, location, role },
      });
    },
  });
}
