// Invitations, to members and by e-mail, and the links that invite everybody.
import { randomUUID } from 'node:crypto';

import {
  answer,
  body,
  type Call,
  done,
  languageOf,
  messageFor,
  number,
  offsetPage,
  query,
  refuse,
  routes,
  signedIn,
} from '../../http.ts';
import { mail } from '../../mails.ts';
import { matches, plain } from '../../words.ts';
import type { Invitation } from '../../world/invitations.ts';
import { accountOf, myAccount } from '../auth/people.ts';
import { emailForm } from '../auth/signUp.ts';
import { tellOfInvitation } from '../news.ts';
import { shortProfile } from '../user/records.ts';
import { isMember, ledGroup, rootOf } from './access.ts';
import { addMember, join } from './membership.ts';
import {
  communityRecord,
  groupRecord,
  invitationRecord,
  isOpenInvitation,
  joinStatusOf,
  treeOf,
} from './records.ts';

export const invitations = routes();
const day = 86_400_000;

const all = (c: Call) => [...c.env.state.invitations.values()];
function page(c: Call, list: Invitation[]) {
  const sorted = list.toSorted((one, other) => other.createdAt - one.createdAt);
  const cursor = query(c, 'cursor');
  const start = cursor ? sorted.findIndex(({ id }) => id === cursor) + 1 : 0;
  const shown = sorted.slice(start, start + number(c, 'limit', 25));
  const next = start + shown.length < sorted.length ? shown.at(-1)!.id : null;
  return answer(
    c,
    shown.map((invitation) => invitationRecord(c, invitation)),
    { cursors: { next, prev: null } },
  );
}

// Before anybody is signed in: what a link leads to.
invitations.get('/public/invitations', (c) => {
  const invitation = all(c).find(({ code, email }) => email && code === query(c, 'code'));
  if (!invitation || !isOpenInvitation(c, invitation)) return refuse(400, 'invitation.status.expired');
  return answer(c, { ...invitationRecord(c, invitation), ...referralInfo(c, invitation.groupId) });
});

function referralInfo(c: Call, groupId: string) {
  const group = c.env.state.groups.get(groupId)!;
  const root = rootOf(c.env.state, group.communityId)!;
  return {
    group: { ...groupRecord(c, group), groupId: group.id },
    community: communityRecord(c, root),
  };
}
function referred(c: Call) {
  const group = [...c.env.state.groups.values()].find(
    ({ referralCode, settings }) => referralCode === c.req.param('code') && settings.isActiveReferralCode,
  );
  return group && !group.isDeactivated ? group : refuse(404, 'referral.not_found');
}
const referral = (c: Call) => {
  const { id } = referred(c);
  return answer(c, { id, isValid: true, ...referralInfo(c, id) });
};
invitations.get('/public/referrals/:code', referral);
invitations.use(signedIn);
invitations.get('/referrals/:code', referral);
invitations.post('/referrals/:code/join', (c) => {
  const group = referred(c);
  const joinStatus = join(c, group);
  return answer(
    c,
    { joinStatus, id: group.id, communityId: group.communityId },
    messageFor(c, 'group.joined'),
  );
});

invitations.get('/me/invitations', (c) =>
  page(
    c,
    all(c).filter(
      (invitation) => invitation.inviteeId === c.get('userId') && isOpenInvitation(c, invitation),
    ),
  ),
);

/** An invitation counts for the invited member or address only. */
function forMe(c: Call, invitation?: Invitation) {
  const isMine =
    invitation &&
    (invitation.inviteeId === c.get('userId') ||
      invitation.email?.toLowerCase() === myAccount(c).email.toLowerCase());
  return isMine ? invitation : refuse(403, 'auth.invitation.email_mismatch');
}
function settle(c: Call, invitation: Invitation, status: 'ACCEPTED' | 'DECLINED' | 'CANCELLED') {
  if (invitation.status !== 'WAITING') refuse(400, `invitation.status.${invitation.status.toLowerCase()}`);
  if (!isOpenInvitation(c, invitation)) refuse(400, 'invitation.status.expired');
  invitation.status = status;
}
function accept(c: Call, invitation: Invitation) {
  const group = c.env.state.groups.get(invitation.groupId)!;
  const invitedTo = (invitation.setIds ?? [group.id]).map((id) => c.env.state.groups.get(id)!);
  const isIn = invitedTo.every((one) => isMember(one, c.get('userId')));
  settle(c, invitation, 'ACCEPTED');
  if (isIn) refuse(400, 'group.already_member');
  for (const one of invitedTo) addMember(c, one, c.get('userId'));
  const { id, communityId, isCommunity } = group;
  return answer(c, { id, communityId, isRootGroup: isCommunity }, messageFor(c, 'group.joined'));
}

invitations.put('/invitations', (c) =>
  accept(
    c,
    forMe(
      c,
      all(c).find(({ code }) => code === query(c, 'code')) ?? refuse(400, 'invitation.status.expired'),
    ),
  ),
);
invitations.get('/invitations/:id', (c) => {
  const invitation = forMe(c, c.env.state.invitations.get(c.req.param('id')));
  const group = c.env.state.groups.get(invitation.groupId)!;
  return answer(c, {
    ...invitationRecord(c, invitation),
    target: treeOf(c, group, ({ id }) => invitation.setIds?.includes(id) ?? false),
  });
});
invitations.put('/invitations/:id/accept', (c) =>
  accept(c, forMe(c, c.env.state.invitations.get(c.req.param('id')))),
);
invitations.put('/invitations/:id/decline', (c) => {
  settle(c, forMe(c, c.env.state.invitations.get(c.req.param('id'))), 'DECLINED');
  return done(c, 'invitation.declined');
});
invitations.put('/invitations/:id/cancel', (c) => {
  const invitation = c.env.state.invitations.get(c.req.param('id')) ?? refuse(404, 'invitation.not_found');
  ledGroup(c, invitation.groupId, 'add_member');
  settle(c, invitation, 'CANCELLED');
  return done(c, 'invitation.cancelled');
});

invitations.get('/groups/:id/invitations', (c) => {
  const group = ledGroup(c, c.req.param('id'), 'add_member');
  return page(
    c,
    all(c).filter((invitation) => invitation.groupId === group.id && isOpenInvitation(c, invitation)),
  );
});
invitations.get('/groups/:id/joinable-users', (c) => {
  const group = ledGroup(c, c.req.param('id'), 'add_member');
  const key = plain((query(c, 'key') ?? '').trim());
  const found = [...c.env.state.members.values()].filter(
    ({ fullname, username, isDeactivated }) => !isDeactivated && (!key || matches(key, fullname, username)),
  );
  return offsetPage(c, found, (member) => ({
    ...shortProfile(c, member),
    joinStatus: joinStatusOf(c, group, member.id),
  }));
});

interface InvitationBody {
  targetId: string;
  inviteeIds: string[];
  emails: string[];
}
function invite(c: Call, groupId: string, whom: Pick<Invitation, 'inviteeId' | 'email'>) {
  const now = c.env.state.now();
  const invitation: Invitation = {
    id: randomUUID(),
    code: randomUUID(),
    type: whom.email ? 'EMAIL' : 'NOTIFICATION',
    status: 'WAITING',
    groupId,
    inviterId: c.get('userId'),
    ...whom,
    createdAt: now,
    expiresAt: now + 30 * day,
  };
  c.env.state.invitations.set(invitation.id, invitation);
  if (whom.inviteeId) tellOfInvitation(c.env, invitation);
  return invitation;
}
invitations.post('/invitations', async (c) => {
  const { targetId = '', inviteeIds = [] } = await body<InvitationBody>(c);
  const group = ledGroup(c, targetId, 'add_member');
  if (!inviteeIds.length || inviteeIds.length > 20) refuse(400, 'api.validation_error');
  for (const inviteeId of inviteeIds) {
    const member = c.env.state.members.get(inviteeId) ?? refuse(404, 'user.get.not_found');
    const status = joinStatusOf(c, group, member.id);
    if (status !== 'JOINED' && status !== 'BE_INVITED') invite(c, group.id, { inviteeId });
  }
  return done(c, 'invitation.sent');
});

const isInvited = (c: Call, groupId: string, email: string) =>
  all(c).some(
    (invitation) =>
      invitation.groupId === groupId && invitation.email === email && isOpenInvitation(c, invitation),
  );
invitations.post('/invitations/emails/validation', async (c) => {
  const { emails = [] } = await body<InvitationBody>(c);
  if (!emails.length || emails.some((email) => !emailForm.test(email))) {
    refuse(400, 'api.validation_error', { message: 'This is no email address.' });
  }
  return done(c);
});
invitations.post('/invitations/emails', async (c) => {
  const { targetId = '', emails = [] } = await body<InvitationBody>(c);
  const group = ledGroup(c, targetId, 'add_member');
  if (!emails.length || emails.length > 30 || emails.some((email) => !emailForm.test(email))) {
    refuse(400, 'api.validation_error');
  }
  const cannotReinvite: string[] = [];
  for (const email of new Set(emails.map((one) => one.toLowerCase()))) {
    const isIn = accountOf(c.env.state, email)?.profiles.some((id) => isMember(group, id));
    if (isIn || isInvited(c, group.id, email)) cannotReinvite.push(email);
    else {
      const { code } = invite(c, group.id, { email });
      mail(c.env.state, email, languageOf(c), 'invitation', `/ref/${code}?type=invitation`);
    }
  }
  return answer(c, { cannotReinvite }, messageFor(c, 'invitation.sent'));
});
