import type { CommunityRecord, GroupRecord } from '../../../src/api/groupTypes.ts';
import { type Call, iso } from '../../http.ts';
import { slugOf } from '../../words.ts';
import type { Group } from '../../world/communities.ts';
import type { Content } from '../../world/contents.ts';
import type { Invitation } from '../../world/invitations.ts';
import { pictureUrl } from '../user/records.ts';
import { groupsIn, innerGroups, isMember, outerGroups, rootOf } from './access.ts';

export const waitingRequest = (c: Call, groupId: string, userId = c.get('userId')) =>
  [...c.env.state.joinRequests.values()].find(
    (request) => request.groupId === groupId && request.memberId === userId && request.status === 'waiting',
  );
export const isOpenInvitation = (c: Call, { status, expiresAt }: Invitation) =>
  status === 'WAITING' && expiresAt > c.env.state.now();
const invitationTo = (c: Call, groupId: string, userId: string) =>
  [...c.env.state.invitations.values()].find(
    (invitation) =>
      Boolean(userId) &&
      invitation.groupId === groupId &&
      invitation.inviteeId === userId &&
      isOpenInvitation(c, invitation),
  );

export function joinStatusOf(c: Call, group: Group, userId = c.get('userId')) {
  if (isMember(group, userId)) return 'JOINED';
  if (invitationTo(c, group.id, userId)) return 'BE_INVITED';
  if (waitingRequest(c, group.id, userId)) return 'WAITING';
  return group.settings.isInvitedOnly ? 'INVITED_ONLY' : 'CAN_JOIN';
}

const weeks = 7 * 86_400_000;
function postAverageWeekly(c: Call, { communityId }: Group) {
  const { contents, groups, now } = c.env.state;
  const since = now() - 4 * weeks;
  let count = 0;
  for (const { createdAt, groupIds } of contents.values()) {
    if (createdAt > since && groups.get(groupIds[0]!)?.communityId === communityId) count++;
  }
  return Math.round(count / 4);
}

/** What every list and card shows of a group. */
export function groupRecord(c: Call, group: Group) {
  const root = rootOf(c.env.state, group.communityId)!;
  const { settings } = group;
  const [icon, cover] = [pictureUrl(c, group.icon), pictureUrl(c, group.cover)];
  const invitation = invitationTo(c, group.id, c.get('userId'));
  const inviter = c.env.state.members.get(invitation?.inviterId ?? '');
  return {
    id: group.id,
    communityId: group.communityId,
    rootGroupId: root.id,
    parentId: group.parentId,
    name: group.name,
    slug: slugWithId(group),
    teamName: slugWithId(root),
    description: group.description,
    privacy: group.privacy,
    icon,
    backgroundImgUrl: cover,
    avatarImg: { url: icon, originalUrl: icon },
    backgroundImg: { url: cover, originalUrl: cover },
    userCount: group.members.size,
    level: group.level,
    isCommunity: group.isCommunity,
    isLinkedNft: (group.isCommunity && root.isLinkedNft) ?? false,
    joinStatus: joinStatusOf(c, group),
    createdAt: iso(group.createdAt),
    categories: group.categories,
    languages: group.languages ?? [group.language],
    referralCode: settings.isActiveReferralCode ? group.referralCode : undefined,
    settings,
    affectedSettings: {
      isInvitedOnly: settings.isInvitedOnly,
      isActiveGroupTerms: settings.isActiveGroupTerms,
      isActiveMembershipQuestions: settings.isActiveMembershipQuestions,
    },
    invitation: invitation && {
      id: invitation.id,
      invitedAt: iso(invitation.createdAt),
      inviter: inviter && {
        id: inviter.id,
        fullname: inviter.fullname,
        avatar: pictureUrl(c, inviter.avatar),
      },
    },
    community: {
      id: root.communityId,
      groupId: root.id,
      name: root.name,
      isLinkedNft: root.isLinkedNft ?? false,
      joinStatus: joinStatusOf(c, root),
    },
  } satisfies GroupRecord;
}

const slugWithId = ({ name, id }: Group) => `${slugOf(name)}-${id.slice(0, 4)}`;

/** The steps of the owner's set-up that are done. */
function setupsOf({ env: { state } }: Call, root: Group) {
  if (root.setups.includes('DONE')) return root.setups;
  const isOwners = ({ actorId, groupIds }: Content) => actorId === root.ownerId && groupIds.includes(root.id);
  const steps = {
    INVITE_MEMBERS: state.invitations.values().some(({ groupId }) => groupId === root.id),
    CREATE_POST: state.contents.values().some(isOwners),
    CREATE_GROUP: groupsIn(state, root.communityId).length > 1,
  };
  const done = Object.entries(steps).flatMap(([step, isDone]) => (isDone ? [step] : []));
  return [...new Set([...root.setups, ...done])];
}

/** A community goes by an id of its own; what concerns membership goes by the id of its root group. */
export const communityRecord = (c: Call, root: Group) =>
  ({
    ...groupRecord(c, root),
    id: root.communityId,
    groupId: root.id,
    ownerId: root.ownerId,
    owner: { id: root.ownerId, fullname: c.env.state.members.get(root.ownerId ?? '')?.fullname },
    setups: setupsOf(c, root),
    postAverageWeekly: postAverageWeekly(c, root),
  }) satisfies CommunityRecord;

interface TreeNode extends ReturnType<typeof groupRecord> {
  collapsed: boolean;
  children: TreeNode[];
}
/** A group with those of the wanted ones that lie in it, at any depth. */
export function treeOf(c: Call, group: Group, wanted: (inner: Group) => boolean): TreeNode {
  const { state } = c.env;
  const inside = groupsIn(state, group.communityId).filter(({ parentId }) => parentId === group.id);
  const isShown = (inner: Group) => wanted(inner) || innerGroups(state, inner).some(wanted);
  return {
    ...groupRecord(c, group),
    collapsed: state.collapsed.has(`${c.get('userId')} ${group.id}`),
    children: inside.filter(isShown).map((inner) => treeOf(c, inner, wanted)),
  };
}

/** The chain from the community down to a group, without what the member has joined already. */
export function joinableChain(c: Call, group: Group) {
  const chain = [group, ...outerGroups(c.env.state, group)]
    .filter((outer) => !isMember(outer, c.get('userId')))
    .toReversed();
  return chain.reduceRight<object[]>((children, outer) => [{ ...groupRecord(c, outer), children }], [])[0];
}

export function invitationRecord(c: Call, invitation: Invitation) {
  const { groups, members, accounts } = c.env.state;
  const group = groups.get(invitation.groupId)!;
  const person = (id = '') => {
    const member = members.get(id);
    return (
      member && {
        id,
        fullname: member.fullname,
        avatar: pictureUrl(c, member.avatar),
        isDeactivated: member.isDeactivated,
      }
    );
  };
  const account = [...accounts.values()].find(
    ({ email }) => email.toLowerCase() === invitation.email?.toLowerCase(),
  );
  return {
    id: invitation.id,
    status: invitation.status,
    type: invitation.type,
    createdAt: iso(invitation.createdAt),
    targetType: invitation.setIds ? 'GROUP_SET' : 'GROUP',
    targetInfo: {
      id: group.id,
      name: group.name,
      icon: pictureUrl(c, group.icon),
      isRootGroup: group.isCommunity,
      communityName: rootOf(c.env.state, group.communityId)!.name,
    },
    communityId: group.communityId,
    inviter: person(invitation.inviterId),
    invitee: invitation.email
      ? { email: invitation.email, id: account?.profiles[0] ?? '' }
      : person(invitation.inviteeId),
  };
}
