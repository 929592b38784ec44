import { PermissionKey } from '../../../config/permissionKeys';
import { rootNavigation } from '../../../navigation/navigation';
import { MEMBER_TAB_TYPES } from '../../../navigation/routeNames';
import type { Place } from '../../../store/groups/reloadPlace';

/** The tabs of a members screen. Links and callers name one by its place in this list. */
export const MEMBER_TABS = [
  { id: MEMBER_TAB_TYPES.MEMBER_LIST, text: 'communities:member_tab_types:title_member_list' },
  { id: MEMBER_TAB_TYPES.MEMBER_REQUESTS, text: 'communities:member_tab_types:title_member_requests' },
  { id: MEMBER_TAB_TYPES.INVITED_PEOPLE, text: 'communities:member_tab_types:title_invited_people' },
] as const;
export type MemberTab = (typeof MEMBER_TABS)[number]['id'];

/** The permissions that open each tab, one of which is enough. The list needs none. */
export const tabPermissions: Partial<Record<MemberTab, PermissionKey[]>> = {
  'member-requests': [PermissionKey.APPROVE_REJECT_JOINING_REQUESTS, PermissionKey.EDIT_JOIN_SETTING],
  'invited-people': [PermissionKey.ADD_MEMBER],
};

/** Shows whom somebody has just invited, also where the members of the place are on screen already. */
export function openInvitedPeople({ type, communityId, groupId }: Place) {
  const tab = {
    targetIndex: MEMBER_TABS.findIndex(({ id }) => id === MEMBER_TAB_TYPES.INVITED_PEOPLE),
    flagToRerender: Math.random(),
  };
  if (type === 'community') rootNavigation.navigate('community-members', { communityId, ...tab });
  else rootNavigation.navigate('group-members', { groupId, communityId, ...tab });
}
