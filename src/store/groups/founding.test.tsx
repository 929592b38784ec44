import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../ofMember';
import { useCreateCommunity } from './createCommunityStore';
import { useCreateInnerGroup } from './createInnerGroupStore';
import { useYourCommunities } from './yourCommunitiesStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
const named = (name: string) => [...backend.state.groups.values()].filter((group) => group.name === name);

beforeAll(async () => {
  backend = await startBackend();
  await signInAs('ann@example.com');
});
beforeEach(() => resetAllStores());
afterAll(() => backend.stop());

test('what was typed outlives a cut connection, and a community that is there by then is not founded again', async () => {
  const { actions } = useCreateCommunity.getState();
  actions.setValueCommunityName('Night Bakers ');
  actions.setDescription('Bread at four.');
  backend.faults.once('POST /v1/group/communities', { drop: true });
  expect(await actions.createCommunity()).toBeUndefined();
  expect(useCreateCommunity.getState()).toMatchObject({
    communityName: { value: 'Night Bakers ' },
    description: 'Bread at four.',
  });

  // Now the answer alone is lost, and the form is changed before the next try.
  backend.faults.once('POST /v1/group/communities', { isAnswerLost: true });
  expect(await actions.createCommunity()).toBeUndefined();
  actions.setSelectedPrivacy('PRIVATE');
  const answer = await actions.createCommunity();
  expect(named('Night Bakers')).toMatchObject([{ communityId: answer?.data?.id, privacy: 'PRIVATE' }]);
  expect(answer?.data).toMatchObject({ privacy: 'PRIVATE' });
});

test('what a community is about stays chosen when an older load of the choices ends', async () => {
  const { getCommunityConfig, setSelectedCategory, setIsChangedCategory } =
    useCreateCommunity.getState().actions;
  const chosen = () => useCreateCommunity.getState().selectedCategories.map(({ key }) => key);
  const older = getCommunityConfig();
  await getCommunityConfig();
  expect(chosen()).toEqual(['TECHNOLOGY']);
  setSelectedCategory([{ key: 'FOOD', label: 'Food' }]);
  setIsChangedCategory(true);
  await older;
  await getCommunityConfig(false);
  expect(chosen()).toEqual(['FOOD']);
});

test('a group inside is proposed as closed, and is made once, whatever its form says after a lost answer', async () => {
  const { actions } = useCreateInnerGroup.getState();
  const [club] = named('Supper Club');
  const outer = { communityId: club!.communityId, groupId: club!.id, type: 'community' } as const;
  await actions.getPreviewPrivacy(club!.id);
  expect(useCreateInnerGroup.getState().selectedPrivacy).toBe('CLOSED');
  actions.setValueGroupName('Pie Crusts');
  backend.faults.once('POST /v1/group/communities/:id/groups', { status: 400 });
  expect(await actions.createInnerGroup(outer)).toBeUndefined();
  expect(useCreateInnerGroup.getState().groupName.value).toBe('Pie Crusts');

  backend.faults.once('POST /v1/group/communities/:id/groups', { isAnswerLost: true });
  expect(await actions.createInnerGroup(outer)).toBeUndefined();
  actions.setValueGroupName('Pie Plates');
  backend.faults.once('PUT /v1/group/groups/:id', { isAnswerLost: true });
  expect(await actions.createInnerGroup(outer)).toBeUndefined();
  expect(named('Pie Plates')).toHaveLength(1);
  actions.setValueGroupName('Pie Fillings');
  const answer = await actions.createInnerGroup(outer);
  expect(named('Pie Fillings').map(({ id }) => id)).toEqual([answer?.data.id]);
  expect([...named('Pie Crusts'), ...named('Pie Plates')]).toEqual([]);
});

test('an older place of the same name is not taken for one that was never made', async () => {
  const [club] = named('Supper Club');
  const outer = { communityId: club!.communityId, groupId: club!.id, type: 'community' } as const;
  const community = useCreateCommunity.getState().actions;
  const group = useCreateInnerGroup.getState().actions;
  const places = [
    ['POST /v1/group/communities', community.setValueCommunityName, community.createCommunity],
    ['POST /v1/group/communities/:id/groups', group.setValueGroupName, () => group.createInnerGroup(outer)],
  ] as const;
  for (const [route, setName, create] of places) {
    resetAllStores();
    await group.getPreviewPrivacy(club!.id);
    setName('Notices');
    await create();
    const [older] = named('Notices');
    older!.createdAt -= 86_400_000;
    setName('Notices');
    backend.faults.once(route, { drop: true });
    expect(await create()).toBeUndefined();
    setName('Welcome');
    expect(await create()).toBeDefined();
    expect(named('Notices')).toEqual([older]);
    expect(named('Welcome')).toHaveLength(1);
    for (const { id } of [older!, ...named('Welcome')]) backend.state.groups.delete(id);
  }
});

test('a group whose answer is lost while another form is in hand is made once', async () => {
  resetAllStores();
  const [club] = named('Supper Club');
  const outer = { communityId: club!.communityId, groupId: club!.id, type: 'community' } as const;
  const { actions } = useCreateInnerGroup.getState();
  await actions.getPreviewPrivacy(club!.id);
  actions.setValueGroupName('Rye Crackers');
  backend.faults.once('POST /v1/group/communities/:id/groups', { isAnswerLost: true });
  const first = actions.createInnerGroup(outer);
  const takeUp = actions.layAside();
  actions.clearForm(); // as the other one begins
  expect(await first).toBeUndefined();
  takeUp();
  expect(await actions.createInnerGroup(outer)).toBeDefined();
  expect(named('Rye Crackers')).toHaveLength(1);
});

test('a community whose answer was lost stands among the others once its form is given up', async () => {
  resetAllStores();
  const { setValueCommunityName, createCommunity, quitForm } = useCreateCommunity.getState().actions;
  setValueCommunityName('Jam Makers');
  backend.faults.once('POST /v1/group/communities', { isAnswerLost: true });
  expect(await createCommunity()).toBeUndefined();
  quitForm();
  const isListed = () =>
    Object.values(useYourCommunities.getState().items).some(({ name }) => name === 'Jam Makers');
  await expect.poll(isListed).toBe(true);
});
