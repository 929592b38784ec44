import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { PermissionKey } from '../../config/permissionKeys';
import { useMembershipPolicySettings } from '../../screens/groupAdmin/settings/membershipPolicyStore';
import { useModalStore } from '../modalStore';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { resetAllStores } from '../ofMember';
import { useCommunitiesStore } from './communitiesStore';
import { useGeneralInformation } from './generalInformationStore';
import type { Place } from './reloadPlace';
import { useYouManage } from './youManageStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let place: Place;
const club = () => backend.state.groups.get(place.groupId)!;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  const { id, communityId } = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  place = { type: 'community', communityId, groupId: id };
});
beforeEach(() => resetAllStores());
afterAll(() => backend.stop());

test('a policy that was asked for before a change does not undo it', async () => {
  const { getSettings, updateJoinSetting } = useMembershipPolicySettings.getState().actions;
  await getSettings(place.groupId);
  const record = () => useMembershipPolicySettings.getState().data[place.groupId]?.settings;
  expect(record()).toMatchObject({ isHiddenMembers: false });
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('GET /v1/group/groups/:id/settings', { until, status: 503 });
  const late = getSettings(place.groupId);
  await updateJoinSetting(place, { isHiddenMembers: true });
  answer();
  await late;
  expect(record()).toMatchObject({ isHiddenMembers: true });
  expect(useMembershipPolicySettings.getState().failures).toEqual({});
});

test('who may join and see a community stands there as the service holds it, also after a lost answer', async () => {
  const { getSettings, updateJoinSetting } = useMembershipPolicySettings.getState().actions;
  await getSettings(place.groupId);
  backend.faults.once('PUT /v1/group/groups/:id/settings', { isAnswerLost: true });
  await updateJoinSetting(place, { isInvitedOnly: true });
  const policy = () => useMembershipPolicySettings.getState().data[place.groupId]?.settings;
  await expect.poll(() => policy()?.isInvitedOnly).toBe(true);
  backend.faults.once('PUT /v1/group/groups/:id', { isAnswerLost: true });
  await useGeneralInformation.getState().actions.editGroupDetail(place, { privacy: 'PRIVATE' });
  await expect.poll(() => useCommunitiesStore.getState().data[place.communityId]?.privacy).toBe('PRIVATE');
});

test('who hears that a policy could not be changed hears it once', async () => {
  const { getSettings, updateJoinSetting } = useMembershipPolicySettings.getState().actions;
  await getSettings(place.groupId);
  backend.faults.once('PUT /v1/group/groups/:id/settings', { drop: true });
  backend.faults.once('GET /v1/group/groups/:id/settings', { drop: true, delay: 100 });
  await updateJoinSetting(place, { isInvitedOnly: false });
  useModalStore.getState().actions.clearToast();
  const failure = () => useMembershipPolicySettings.getState().failures[place.groupId];
  await expect.poll(failure).toBeDefined();
  expect(useModalStore.getState().toast).toBeUndefined();
});

test('a community has its new name wherever it is listed', async () => {
  const { getManagedCommunities } = useYouManage.getState().actions;
  await getManagedCommunities(true);
  const listed = () => useYouManage.getState().dataCommunities.items[place.communityId]?.name;
  expect(listed()).toBe('Supper Club');
  const { editGroupDetail } = useGeneralInformation.getState().actions;
  await editGroupDetail(place, { name: 'Supper Club West' });
  await expect.poll(listed).toBe('Supper Club West');
  await editGroupDetail(place, { name: 'Supper Club' });
});

test('who is refused has lost a right, and no longer sees what asks for it', async () => {
  const { getMyPermissions, shouldHavePermission } = useMyPermissionsStore.getState().actions;
  await getMyPermissions();
  const mayEdit = () => shouldHavePermission(place.groupId, PermissionKey.EDIT_INFO);
  expect(mayEdit()).toBe(true);
  const [ann] = [...backend.state.members.values()];
  club().admins.delete(ann!.id);
  const { editGroupDetail } = useGeneralInformation.getState().actions;
  expect(await editGroupDetail(place, { name: 'Mine' })).toBe(false);
  await expect.poll(mayEdit).toBe(false);
  expect(club().name).toBe('Supper Club');
});
