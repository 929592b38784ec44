// Joining, leaving and the requests that wait for an administrator.
import { randomUUID } from 'node:crypto';

import {
  answer,
  body,
  type Call,
  done,
  iso,
  messageFor,
  number,
  offsetPage,
  query,
  refuse,
  routes,
} from '../../http.ts';
import { matches, plain } from '../../words.ts';
import type { Group } from '../../world/communities.ts';
import type { JoinRequest } from '../../world/joinRequests.ts';
import { tellOfApproval } from '../news.ts';
import { shortProfile } from '../user/records.ts';
import { canRead, groupById, innerGroups, isMember, ledGroup, may, outerGroups, rootOf } from './access.ts';
import { joinableChain, joinStatusOf, waitingRequest } from './records.ts';

export const membership = routes();

/** Who is in an inner group is in all that lie around it. */
export function addMember(c: Call, group: Group, userId: string) {
  for (const joined of [group, ...outerGroups(c.env.state, group)]) joined.members.add(userId);
  for (const invitation of c.env.state.invitations.values()) {
    if (
      invitation.inviteeId === userId &&
      invitation.groupId === group.id &&
      invitation.status === 'WAITING'
    ) {
      invitation.status = 'ACCEPTED';
    }
  }
}
export function removeMember(c: Call, group: Group, userId: string) {
  for (const left of [group, ...innerGroups(c.env.state, group)]) {
    left.members.delete(userId);
    left.admins.delete(userId);
  }
  const pins = c.env.state.pinnedCommunities.get(userId);
  if (group.isCommunity && pins) {
    c.env.state.pinnedCommunities.set(
      userId,
      pins.filter((id) => id !== group.communityId),
    );
  }
}

interface Answer {
  questionId: string;
  answer: string;
}

/** Joins, or asks to, where an administrator decides. */
export function join(c: Call, group: Group, answers: Answer[] = []) {
  const { state } = c.env;
  const userId = c.get('userId');
  const status = joinStatusOf(c, group);
  if (status === 'JOINED') refuse(400, 'group.already_member');
  if (status === 'WAITING') refuse(400, 'group.joining_request.already_sent');
  if (status === 'INVITED_ONLY') refuse(400, 'forbidden');
  const texts = new Map(answers.map(({ questionId, answer: text }) => [questionId, text]));
  if (group.questions.some(({ id, isRequired }) => isRequired && !texts.get(id))) {
    refuse(400, 'joining_request.missing.membership_answers');
  }
  const asksFirst = [group, ...outerGroups(state, group)].some(
    (outer) => outer.settings.isJoinApproval && !isMember(outer, userId),
  );
  if (!asksFirst || status === 'BE_INVITED') {
    addMember(c, group, userId);
    return 'JOINED';
  }
  const now = state.now();
  const request: JoinRequest = {
    id: randomUUID(),
    groupId: group.id,
    memberId: userId,
    status: 'waiting',
    updatedAt: now,
    answers: group.questions.map(({ id, question, isRequired }) => ({
      question,
      isRequired,
      answer: texts.get(id),
    })),
  };
  state.joinRequests.set(request.id, request);
  return 'WAITING';
}

membership.post('/groups/:id/join', async (c) => {
  const { membershipAnswers } = await body<{ membershipAnswers: Answer[] }>(c);
  const joinStatus = join(c, groupById(c, c.req.param('id')), membershipAnswers);
  return answer(c, { joinStatus }, messageFor(c, joinStatus === 'JOINED' ? 'group.joined' : 'group.asked'));
});
/** How a refusal calls what has become of a request to join. */
const ended = { approved: 'approved', rejected: 'declined', canceled: 'canceled', waiting: '' };
membership.put('/groups/:id/cancel-joining-request', (c) => {
  const group = groupById(c, c.req.param('id'));
  const request = waitingRequest(c, group.id);
  if (!request) {
    const last = [...c.env.state.joinRequests.values()].findLast(
      ({ groupId, memberId }) => groupId === group.id && memberId === c.get('userId'),
    );
    const end = isMember(group, c.get('userId')) ? 'approved' : last ? ended[last.status] : 'not_found';
    refuse(400, `joining_request.${end}`);
  }
  request!.status = 'canceled';
  return answer(c, { joinStatus: joinStatusOf(c, group) }, messageFor(c, 'group.request_cancelled'));
});
membership.post('/groups/:id/leave', (c) => {
  const group = groupById(c, c.req.param('id'));
  const userId = c.get('userId');
  if (!isMember(group, userId)) refuse(400, 'group.not_member');
  if (group.ownerId === userId) refuse(400, 'community.revoke_account_owner');
  if (group.admins.has(userId) && group.admins.size === 1) refuse(400, 'group.member.is_last_admin');
  removeMember(c, group, userId);
  return done(c, 'group.left');
});

membership.get('/groups/:id/joinable-outer-groups', (c) => {
  const group = groupById(c, c.req.param('id'));
  const chain = joinableChain(c, group) as { id: string; children: object[] } | undefined;
  return answer(c, chain ?? { id: group.id, children: [] });
});
membership.get('/groups/:id/inner-groups', (c) => {
  const group = groupById(c, c.req.param('id'));
  const userId = query(c, 'userId') ?? c.get('userId');
  if (userId !== c.get('userId') && !may(c, group, 'remove_member')) refuse(403, 'forbidden');
  const inner = innerGroups(c.env.state, group).filter((one) => isMember(one, userId));
  return answer(c, { innerGroups: inner.map(({ id, name }) => ({ id, name })) });
});
membership.get('/groups/:id/terms', (c) => {
  const { terms, settings } = groupById(c, c.req.param('id'));
  if (!terms || !settings.isActiveGroupTerms) refuse(404, 'group_terms.get.not_found');
  return answer(c, { content: terms });
});
membership.get('/groups/:id/membership-questions', (c) => {
  const { questions, settings } = groupById(c, c.req.param('id'));
  return answer(c, settings.isActiveMembershipQuestions ? questions : []);
});

function memberEntry(c: Call, group: Group, id: string) {
  const member = c.env.state.members.get(id)!;
  return {
    ...shortProfile(c, member),
    isAdmin: group.admins.has(id),
    directMessagePrivacy: member.privacy.directMessagePrivacy,
  };
}
/** The administrators first, then the others, in sections that are paged as one list. */
membership.get('/groups/:id/users', (c) => {
  const group = groupById(c, c.req.param('id'));
  const { state } = c.env;
  const userId = c.get('userId');
  const flags = {
    isHiddenMembers: group.settings.isHiddenMembers,
    isCommunityMember: isMember(rootOf(state, group.communityId)!, userId),
    isGroupMember: isMember(group, userId),
    privacy: group.privacy,
  };
  if (!canRead(state, group, userId)) return answer(c, flags, { hasNextPage: false });
  const isHidden = group.settings.isHiddenMembers && !may(c, group, 'role_GROUP_ADMIN');
  const key = plain((query(c, 'key') ?? '').trim());
  const all = [...group.members].filter((id) => {
    const { fullname, username } = state.members.get(id)!;
    return !key || matches(key, fullname, username);
  });
  const admins = all.filter((id) => group.admins.has(id));
  const others = all.filter((id) => !group.admins.has(id));
  const [offset, limit] = [number(c, 'offset', 0, Infinity), number(c, 'limit', 25) || 25];
  // A hidden list still tells who leads the group, and how many there are.
  const listed = isHidden ? admins : [...admins, ...others];
  const shown = new Set(listed.slice(offset, offset + limit));
  const section = (name: string, ids: string[]) => ({
    name,
    userCount: ids.length,
    data: ids.filter((id) => shown.has(id)).map((id) => memberEntry(c, group, id)),
  });
  return answer(
    c,
    { groupAdmin: section('Group Admin', admins), groupMember: section('Member', others), ...flags },
    { hasNextPage: offset + limit < listed.length, total: all.length },
  );
});
membership.put('/groups/:id/users/remove', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'remove_member');
  const { userIds = [] } = await body<{ userIds: string[] }>(c);
  for (const id of userIds) {
    if (!isMember(group, id)) refuse(400, 'group.not_member');
    if (group.ownerId === id || id === c.get('userId')) refuse(400, 'community.revoke_account_owner');
  }
  for (const id of userIds) removeMember(c, group, id);
  return done(c, 'group.member_removed');
});
membership.put('/groups/:id/assign-admin', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'assign_unassign_role');
  const { userId = '' } = await body<{ userId: string }>(c);
  if (!isMember(group, userId)) refuse(400, 'group.not_member');
  group.admins.add(userId);
  return done(c, 'group.admin_assigned');
});
membership.put('/groups/:id/revoke-admin', async (c) => {
  const group = ledGroup(c, c.req.param('id'), 'assign_unassign_role');
  const { userId = '' } = await body<{ userId: string }>(c);
  if (group.ownerId === userId) refuse(400, 'community.revoke_account_owner');
  if (group.admins.size === 1) refuse(400, 'group.member.is_last_admin');
  group.admins.delete(userId);
  return done(c, 'group.admin_revoked');
});

const requestsFor = (c: Call, groupId: string, status: string) =>
  [...c.env.state.joinRequests.values()]
    .filter((request) => request.groupId === groupId && request.status === status)
    .toSorted((one, other) => other.updatedAt - one.updatedAt);
// Here `key` is the state of the requests.
membership.get('/groups/:id/join-requests', (c) => {
  const group = ledGroup(c, c.req.param('id'), 'approve_reject_jr');
  return offsetPage(c, requestsFor(c, group.id, query(c, 'key') ?? 'waiting'), (request) => ({
    id: request.id,
    groupId: request.groupId,
    status: request.status,
    user: shortProfile(c, c.env.state.members.get(request.memberId)!),
    updatedAt: iso(request.updatedAt),
    membershipAnswers: request.answers,
  }));
});
const ends = { approve: ['approved', 'approved'], decline: ['rejected', 'declined'] } as const;
function settle(c: Call, request: JoinRequest, verb: keyof typeof ends) {
  [request.status] = ends[verb];
  request.updatedAt = c.env.state.now();
  if (verb !== 'approve') return;
  const group = c.env.state.groups.get(request.groupId)!;
  addMember(c, group, request.memberId);
  tellOfApproval(c.env, group, request.memberId, c.get('userId'));
}
/** Lets everybody in who waits. */
export function approveWaiting(c: Call, group: Group) {
  for (const request of requestsFor(c, group.id, 'waiting')) settle(c, request, 'approve');
}
for (const verb of ['approve', 'decline'] as const) {
  membership.put(`/groups/:id/joining-requests/${verb}`, (c) => {
    const group = ledGroup(c, c.req.param('id') ?? '', 'approve_reject_jr');
    for (const request of requestsFor(c, group.id, 'waiting')) settle(c, request, verb);
    return done(c, `group.requests_${ends[verb][1]}`);
  });
  membership.put(`/groups/:id/joining-requests/:requestId/${verb}`, (c) => {
    const group = ledGroup(c, c.req.param('id') ?? '', 'approve_reject_jr');
    const request = c.env.state.joinRequests.get(c.req.param('requestId') ?? '');
    if (request?.groupId !== group.id) return refuse(404, 'joining_request.not_found');
    if (ended[request.status]) refuse(400, `joining_request.${ended[request.status]}`);
    settle(c, request, verb);
    return done(c, `group.request_${ends[verb][1]}`);
  });
}

membership.post('/groups/:id/join-chat/preview', (c) => {
  const group = groupById(c, c.req.param('id'));
  return answer(c, { isChatMember: c.env.state.chatMembers.has(`${c.get('userId')} ${group.communityId}`) });
});
membership.post('/groups/:id/join-chat', (c) => {
  const group = groupById(c, c.req.param('id'));
  if (!isMember(group, c.get('userId'))) refuse(403, 'forbidden');
  c.env.state.chatMembers.add(`${c.get('userId')} ${group.communityId}`);
  return answer(c, { isChatMember: true });
});
