import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../ofMember';
import { communityController } from './communityController';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupDetailStore } from './groupDetailStore';
import { useGroupsStore } from './groupsStore';
import { useYourGroups } from './yourGroupsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let group: Group;
const { joinNewGroup, cancelJoinGroup } = useDiscoverGroupsStore.getState().actions;
const status = () => useDiscoverGroupsStore.getState().items[group.id]?.joinStatus;

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  group = [...backend.state.groups.values()].find(({ name }) => name === 'Seeds to Swap')!;
});
beforeEach(() => {
  resetAllStores();
  for (const { members } of backend.state.groups.values()) members.delete(userId);
  for (const place of backend.state.groups.values()) place.settings.isJoinApproval = false;
});
afterAll(() => backend.stop());

test('a group can be joined again after the member was taken out of it elsewhere', async () => {
  await joinNewGroup(group.id);
  expect(status()).toBe('JOINED');
  group.members.delete(userId);
  await useGroupDetailStore.getState().actions.getGroupDetail({ groupId: group.id });
  expect(status()).toBe('CAN_JOIN');
  await joinNewGroup(group.id);
  expect(group.members.has(userId)).toBe(true);
});

test('a request that was granted before it could be withdrawn makes a member', async () => {
  group.settings.isJoinApproval = true;
  await joinNewGroup(group.id);
  expect(status()).toBe('WAITING');
  const request = [...backend.state.joinRequests.values()].find(({ memberId }) => memberId === userId)!;
  request.status = 'approved';
  group.members.add(userId);
  await cancelJoinGroup(group.id);
  await vi.waitFor(() => expect(status()).toBe('JOINED'));
  await vi.waitFor(() => expect(useYourGroups.getState().ids).toContain(group.id));
});

test('a joined group is among those of the member, until its community is left', async () => {
  const { id, communityId } = group;
  const isMember = () => useGroupsStore.getState().groups[id]?.joinStatus === 'JOINED';
  const isListed = () => useYourGroups.getState().ids.includes(id);
  await joinNewGroup(id);
  await vi.waitFor(() => expect([isMember(), isListed()]).toEqual([true, true]));

  const root = [...backend.state.groups.values()].find(
    (one) => one.isCommunity && one.communityId === communityId,
  )!;
  await communityController.leaveCommunity({ communityId, rootGroupId: root.id });
  await vi.waitFor(() => expect([isMember(), isListed()]).toEqual([false, false]));
});
