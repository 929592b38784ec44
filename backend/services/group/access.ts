// Who may see, read, join and lead a group.
import { type Call, refuse } from '../../http.ts';
import type { State } from '../../state.ts';
import type { Group } from '../../world/communities.ts';

type Held = Pick<State, 'groups'>;

export const rootOf = ({ groups }: Held, communityId: string) =>
  groups.values().find((group) => group.isCommunity && group.communityId === communityId);
export const groupsIn = ({ groups }: Held, communityId: string) =>
  [...groups.values()].filter((group) => group.communityId === communityId);

export const isMember = (group: Group, userId: string) => group.members.has(userId);
const isOfCommunity = (state: Held, { communityId }: Group, userId: string) =>
  rootOf(state, communityId)!.members.has(userId);

/** Whether a member finds the group at all. */
export function canFind(state: Held, group: Group, userId: string) {
  if (isMember(group, userId) || group.privacy === 'OPEN' || group.isCommunity) return true;
  return group.privacy !== 'SECRET' && isOfCommunity(state, group, userId);
}

/** Whether a member sees what is written there, and by whom. */
export const canRead = (state: Held, group: Group, userId: string) =>
  isMember(group, userId) ||
  group.privacy === 'OPEN' ||
  (group.privacy === 'CLOSED' && isOfCommunity(state, group, userId));

/** The groups around one, the nearest first. */
export function outerGroups({ groups }: Held, { parentId }: Group): Group[] {
  const parent = groups.get(parentId ?? '');
  return parent ? [parent, ...outerGroups({ groups }, parent)] : [];
}
export const innerGroups = (state: Held, group: Group): Group[] =>
  groupsIn(state, group.communityId).filter((other) => outerGroups(state, other).includes(group));

const memberKeys = ['edit_own_content_setting', 'crud_post_article', 'send_message', 'edit_own_message'];
const groupAdminKeys = [
  'role_GROUP_ADMIN',
  'add_member',
  'remove_member',
  'approve_reject_jr',
  'assign_unassign_role',
  'edit_join_setting',
  'edit_info',
  'edit_privacy',
  'crud_series',
  'pin_content',
  'cud_quiz',
];
const communityAdminKeys = ['manage', 'role_COMMUNITY_ADMIN', 'create_delete_archive_groups', 'cud_tags'];

/** The permission keys that a member holds in a group. */
export function keysOf(state: Held, group: Group, userId: string): string[] {
  if (!isMember(group, userId)) return [];
  const root = rootOf(state, group.communityId)!;
  return [
    ...memberKeys,
    ...(group.rights?.get(userId) ?? []),
    ...(group.admins.has(userId) ? groupAdminKeys : []),
    ...(root.admins.has(userId) ? communityAdminKeys : []),
    ...(root.ownerId === userId ? ['role_OWNER'] : []),
  ];
}
export const may = (c: Call, group: Group, ...asked: string[]) => {
  const held = keysOf(c.env.state, group, c.get('userId'));
  return ['manage', ...asked].some((key) => held.includes(key));
};

const isInvited = (c: Call, group: Group) =>
  c.env.state.invitations
    .values()
    .some(
      ({ groupId, inviteeId, status }) =>
        groupId === group.id && inviteeId === c.get('userId') && status === 'WAITING',
    );
/** A link leads outsiders to every group that is no secret. */
export const groupById = (c: Call, id: string) => {
  const group = c.env.state.groups.get(id);
  const isShown =
    group && (group.privacy !== 'SECRET' || isMember(group, c.get('userId')) || isInvited(c, group));
  return isShown ? group : refuse(404, 'group.get.not_found');
};

/** A community is shut with all that lies in it. */
export function refuseDeactivated(c: Call, { communityId }: Group) {
  const { isDeactivated, ownerId } = rootOf(c.env.state, communityId)!;
  if (!isDeactivated) return;
  refuse(400, `community.state.${ownerId === c.get('userId') ? 'own_deactivated' : 'deactivated'}`);
}
export function communityById(c: Call, id: string) {
  const root = rootOf(c.env.state, id) ?? refuse(404, 'community.get.not_found');
  refuseDeactivated(c, root);
  return root;
}

/** The group, if the member may do one of these things there. */
export function ledGroup(c: Call, id: string, ...asked: string[]) {
  const group = groupById(c, id);
  return may(c, group, ...asked) ? group : refuse(403, 'forbidden');
}
