import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../test/backend';
import { signedInAs } from '../test/client.ts';

let backend: Awaited<ReturnType<typeof startBackend>>;
const as = (name: string) => signedInAs(backend, `${name}@example.com`);
const idOf = (username: string) =>
  [...backend.state.members.values()].find((member) => member.username === username)!.id;

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.stop());

test('a member decides who sees more than names and pictures', async () => {
  const [ann, paul, lan] = await Promise.all([as('ann'), as('paul'), as('lan')]);
  const id = idOf('ann.whitfield');
  const community = [...backend.state.groups.values()].find(
    ({ isCommunity, members }) => isCommunity && members.has(id),
  )!;
  community.members.add(idOf('nguyen.thi.lan'));
  const seen = async (privacy: string) => {
    await ann.put('/v1/user/me/setting', { visibilityPrivacy: privacy });
    const profiles = await Promise.all(
      [ann, lan, paul].map((one) => one.get(`/v1/user/users/${id}/profile`)),
    );
    return profiles.map(({ data }) => [data.fullname, 'birthday' in data, 'email' in data]);
  };
  const open = ['Ann Whitfield', true, true];
  const shut = ['Ann Whitfield', false, false];
  expect(await seen('EVERYONE')).toEqual([open, open, open]);
  expect(await seen('COMMUNITY_MEMBERS')).toEqual([open, open, shut]);
  expect(await seen('ONLY_ME')).toEqual([open, shut, shut]);
  expect((await lan.get(`/v1/user/users/${id}/work-experience`)).data).toEqual([]);
  expect((await ann.put('/v1/user/me/setting', { visibilityPrivacy: 'NOBODY' })).status).toBe(400);
});

test('a block hides the profile and ends messages, and leaves what is written in shared groups', async () => {
  const [lan, grace] = await Promise.all([as('lan'), as('grace')]);
  const [lanId, graceId] = [idOf('nguyen.thi.lan'), idOf('grace.okafor')];
  const post = [...backend.state.contents.values()].find(
    ({ actorId, type, status }) => actorId === lanId && type === 'POST' && status === 'PUBLISHED',
  )!;
  for (const groupId of post.groupIds) backend.state.groups.get(groupId)!.members.add(graceId);
  await lan.post(`/v1/user/users/${graceId}/block`);
  const { data } = await lan.get('/v1/user/me/blockings');
  expect(data).toMatchObject([{ id: graceId, updated_at: expect.stringMatching(/^\d{4}-/) }]);
  expect((await grace.get(`/v1/user/users/${lanId}/profile`)).status).toBe(404);
  expect((await lan.get(`/v1/user/users/${graceId}/profile`)).data.can_dm).toBe(false);
  expect((await grace.get(`/v1/content/posts/${post.id}`)).status).toBe(200);
  await lan.post(`/v1/user/users/${graceId}/unblock`);
  expect((await grace.get(`/v1/user/users/${lanId}/profile`)).data.can_dm).toBe(true);
});

test('only names whose NFT is in the wallet are paired', async () => {
  const [uma, wes] = await Promise.all([as('uma'), as('wes')]);
  const link = { ownershipNftEntityAliases: ['ounft', 'opnft'], isLinked: true };
  const asked = { type: 'ounft', value: 'uma.castell' };
  const nft = async (one: typeof uma) => (await one.post('/v1/wallet/nft', asked)) as object;
  expect(await nft(uma)).toMatchObject({ type: 'ounft' });
  expect(await nft(wes)).not.toHaveProperty('type');
  expect((await wes.post('/v1/user/me/ownership-nfts/link', link)).code).toBe('user.ownership_nft.not_owned');
  expect((await uma.post('/v1/user/me/ownership-nfts/link', link)).status).toBe(200);
  const { data } = await wes.get('/v1/user/users/ownership-nfts/linked/uma.castell');
  expect(data).toHaveLength(2);
});

test('who hides notifications of invitations still finds the invitation', async () => {
  const [ann, paul] = await Promise.all([as('ann'), as('paul')]);
  const club = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  const outcome = async (invitationPrivacy: string) => {
    await paul.put('/v1/user/me/setting', { invitationPrivacy });
    const id = idOf('paul.adeyemi');
    const count = () => backend.state.notifications.get(id)?.length ?? 0;
    const before = count();
    backend.state.invitations.clear();
    await ann.post('/v1/group/invitations', { targetId: club.id, inviteeIds: [id] });
    return [backend.state.invitations.size, count() - before];
  };
  expect(await outcome('HIDE_NOTIFICATION')).toEqual([1, 0]);
  expect(await outcome('MANUALLY_ACCEPT')).toEqual([1, 1]);
});
