import { afterAll, beforeAll, expect, test } from 'vitest';

import { client, signedInAs } from '../test/client.ts';
import { type Backend, start } from './server.ts';

let backend: Backend;
let ann: ReturnType<typeof client>;
let lan: ReturnType<typeof client>;
beforeAll(async () => {
  backend = await start();
  [ann, lan] = [await signedInAs(backend, 'ann@example.com'), await signedInAs(backend, 'lan@example.com')];
});
afterAll(() => backend.stop());
const group = (name: string) => [...backend.state.groups.values()].find((one) => one.name === name)!;
const memberNamed = (username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!;

test('only who leads a group changes it', async () => {
  const { id } = group('Supper Club');
  const path = `/v1/group/groups/${id}`;
  const userId = { user_id: memberNamed('nguyen.thi.lan').id };
  const asked = [
    lan.put(path, { name: 'Mine' }),
    lan.put(`${path}/assign-admin`, userId),
    lan.put(`${path}/users/remove`, { user_ids: [memberNamed('ann.whitfield').id] }),
    lan.put(`${path}/settings`, { is_hidden_members: true }),
    lan.get(`${path}/join-requests?key=waiting`),
    lan.put(`${path}/joining-requests/approve`),
    lan.post('/v1/group/invitations/emails', { target_id: id, emails: ['x@example.com'] }),
  ];
  expect((await Promise.all(asked)).map(({ status }) => status)).toEqual(asked.map(() => 403));
  expect(await ann.put(path, { description: 'We cook.' })).toMatchObject({
    status: 200,
    data: { group: { description: 'We cook.' }, join_status: 'JOINED' },
  });
});

test('joining an inner group joins those around it, leaving the outer one leaves all', async () => {
  const felix = await signedInAs(backend, 'felix@example.com');
  const [outer, inner] = [group('Slow Runners'), group('Saturday Long Run')];
  const { data: chain } = await felix.get(`/v1/group/groups/${inner.id}/joinable-outer-groups`);
  expect(chain).toMatchObject({ id: outer.id, children: [{ id: inner.id, children: [] }] });
  const held = async () => Object.keys((await felix.get('/v1/group/me/permissions')).data.groups);
  expect(await held()).toEqual([]);
  expect((await felix.post(`/v1/group/groups/${inner.id}/join`)).data.join_status).toBe('JOINED');
  expect((await held()).toSorted()).toEqual([outer.id, inner.id].toSorted());
  await felix.post(`/v1/group/groups/${outer.id}/leave`);
  expect(await held()).toEqual([]);
});

test('a community that asks first wants its questions answered, then an approval', async () => {
  const felix = await signedInAs(backend, 'felix@example.com');
  const { id } = group('Supper Club');
  const join = (membership_answers: object[]) =>
    felix.post(`/v1/group/groups/${id}/join`, { membership_answers });
  expect(await join([])).toMatchObject({ code: 'joining_request.missing.membership_answers' });
  const { data: questions } = await felix.get(`/v1/group/groups/${id}/membership-questions`);
  const answered = await join([{ question_id: questions[0].id, answer: 'Soup' }]);
  expect(answered.data.join_status).toBe('WAITING');
  const { data: requests, meta } = await ann.get(`/v1/group/groups/${id}/join-requests?key=waiting`);
  expect(requests[0]).toMatchObject({ user: { username: 'felix.sato' } });
  expect(meta).toMatchObject({ has_next_page: true });
  const approve = `/v1/group/groups/${id}/joining-requests/${requests[0].id}/approve`;
  expect(await ann.put(approve)).toMatchObject({ status: 200 });
  expect(await ann.put(approve)).toMatchObject({ code: 'joining_request.approved' });
  expect((await felix.get(`/v1/group/groups/${id}`)).data.join_status).toBe('JOINED');
});

test('an invitation counts for the invited only', async () => {
  const { data } = await ann.get('/v1/group/me/invitations');
  const [{ id, target_info: target }] = data;
  expect(await lan.put(`/v1/group/invitations/${id}/accept`)).toMatchObject({ status: 403 });
  expect(await ann.put(`/v1/group/invitations/${id}/accept`)).toMatchObject({ data: { id: target.id } });
  expect(await ann.put(`/v1/group/invitations/${id}/decline`)).toMatchObject({
    code: 'invitation.status.accepted',
  });
  const byMail = [...backend.state.invitations.values()].find(({ email }) => email)!;
  const visitor = await client(backend.url).get(`/v1/group/public/invitations?code=${byMail.code}`);
  expect(visitor.data).toMatchObject({
    invitee: { email: byMail.email, id: '' },
    target_info: { is_root_group: true },
  });
  expect(await lan.put(`/v1/group/invitations?code=${byMail.code}`)).toMatchObject({ status: 403 });
});

test('hidden members and secret groups stay so', async () => {
  const felix = await signedInAs(backend, 'felix@example.com');
  const hidden = await felix.get(`/v1/group/groups/${group('Pages After Dark').id}/users`);
  expect(hidden.data).toMatchObject({ is_hidden_members: true, group_member: { data: [] } });
  expect(hidden.data.group_member.user_count).toBeGreaterThan(5);
  expect(hidden.data.group_admin.data).toHaveLength(hidden.data.group_admin.user_count);
  expect(await ann.get(`/v1/group/groups/${group('On Call').id}`)).toMatchObject({ status: 404 });
});

test('a right goes as far as it says, and a stricter policy reaches the groups inside', async () => {
  const [outer, inner] = [group('Golden Hour'), group('Street')];
  const helper = memberNamed('ann.whitfield').id;
  outer.rights = new Map([[helper, ['edit_privacy']]]);
  const path = `/v1/group/groups/${outer.id}`;
  const asked = [
    ann.put(path, { name: 'Mine' }),
    ann.put(path, { privacy: 'PRIVATE', name: 'Mine' }),
    ann.put(`${path}/settings`, { is_invited_only: true }),
  ];
  expect((await Promise.all(asked)).map(({ status }) => status)).toEqual([403, 403, 403]);

  outer.rights.set(helper, ['edit_privacy', 'edit_join_setting']);
  const { data } = await ann.put(`${path}/profile/preview`, { privacy: 'PRIVATE' });
  expect(data).toMatchObject({
    affected_inner_groups_membership_approval: [{ name: 'Street' }],
    settings: { is_active_referral_code: true },
  });
  expect((await ann.put(path, { privacy: 'PRIVATE', old_privacy: 'OPEN' })).status).toBe(200);
  await ann.put(`${path}/settings`, { is_invited_only: true });
  expect(outer.settings).toMatchObject({ isActiveReferralCode: false, isJoinApproval: true });
  expect(inner.settings).toMatchObject({ isInvitedOnly: true, isJoinApproval: true });
});

test('who has waited is let in once nobody is asked any more', async () => {
  const { id, members } = group('Greenhouse');
  const waiting = [...backend.state.joinRequests.values()].filter(({ groupId }) => groupId === id);
  expect(waiting.length).toBeGreaterThan(25);
  group('Greenhouse').settings.isJoinApproval = true;
  const uma = await signedInAs(backend, 'uma@example.com');
  await uma.put(`/v1/group/groups/${id}/settings`, { is_join_approval: false });
  expect(waiting.every(({ status, memberId }) => status === 'approved' && members.has(memberId))).toBe(true);
});

test('an invitation to a set of groups leads into all of them', async () => {
  const olga = await signedInAs(backend, 'olga@example.com');
  const set = [...backend.state.invitations.values()].find(({ setIds, inviterId }) => setIds && inviterId)!;
  const { data } = await olga.get(`/v1/group/invitations/${set.id}`);
  expect(data).toMatchObject({ target_type: 'GROUP_SET', target: { id: set.groupId } });
  expect(data.target.children).toHaveLength(set.setIds!.length - 1);
  expect((await olga.put(`/v1/group/invitations/${set.id}/accept`)).status).toBe(200);
  const me = memberNamed('olga.brandt').id;
  expect(set.setIds!.every((id) => backend.state.groups.get(id)!.members.has(me))).toBe(true);
});
