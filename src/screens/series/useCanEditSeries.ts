import type { ContentRecord } from '../../api/contentTypes';
import { PermissionKey } from '../../config/permissionKeys';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { useUserIdAuth } from '../../store/session/authSelectors';

const leading = [
  PermissionKey.ROLE_COMMUNITY_ADMIN,
  PermissionKey.ROLE_COMMUNITY_OWNER,
  PermissionKey.ROLE_GROUP_ADMIN,
];

/** A member's series belongs to its creator, as long as a group lets them; a group's to those who lead it. */
export function useCanEditSeries({ scope, actor, audience }: Partial<ContentRecord> = {}) {
  const userId = useUserIdAuth();
  const isByMember = scope === 'MEMBER';
  const isAllowed = useMyPermissionsStore((state) =>
    state.actions.shouldHavePermissionOnSomeAudience(
      audience?.groups,
      isByMember ? PermissionKey.CRUD_SERIES : leading,
    ),
  );
  return isAllowed && (!isByMember || actor?.id === userId);
}
