import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useGroupDetailStore } from '../../store/groups/groupDetailStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { useYourGroups } from '../../store/groups/yourGroupsStore';
import { useModalStore } from '../../store/modalStore';
import { resetAllStores } from '../../store/ofMember';
import { joinGroup } from './header/joinGroup';
import { leavePlace } from './header/leavePlace';
import { loadPlace } from './loadPlace';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let [group, other]: Group[] = [];
const detail = (id = group!.id) => useGroupsStore.getState().groups[id];
const load = ({ id, communityId }: Group) => loadPlace({ type: 'group', groupId: id, communityId });

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  const groups = [...backend.state.groups.values()];
  [group, other] = ['Saturday Long Run', 'First Marathon'].map((name) =>
    groups.find((one) => one.name === name),
  ) as Group[];
});
beforeEach(() => {
  resetAllStores();
  backend.faults.clear();
  for (const { members } of backend.state.groups.values()) members.delete(userId);
});
afterAll(() => backend.stop());

test('a refused look at the outer groups ends the join', async () => {
  await load(group!);
  const route = 'GET /v1/group/groups/:id/joinable-outer-groups';
  backend.faults.set(route, { status: 403, code: 'forbidden' });
  await joinGroup(detail()!.group);
  await vi.waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true));
  expect(backend.requests('/join')).toHaveLength(1);
  expect(group!.members.has(userId)).toBe(false);
});

test.each([
  ['in', () => void joinGroup(detail()!.group)],
  ['out', () => leavePlace({ type: 'group', groupId: group!.id, communityId: '' }, detail()!.group)],
])('a group that somebody has deleted gives way to that news when one wants %s', async (_, press) => {
  await load(group!);
  backend.faults.set('GET /v1/group/groups/*', { status: 404, code: 'group.get.not_found' });
  press();
  await vi.waitFor(() => expect(useGroupDetailStore.getState().errors).toHaveProperty(group!.id));
});

test('a group that is gone when somebody opens it leaves the list that has led there', async () => {
  group!.members.add(userId);
  await useYourGroups.getState().actions.getYourGroups(true);
  expect(useYourGroups.getState().ids).toEqual([group!.id]);
  group!.members.delete(userId);
  backend.faults.set('GET /v1/group/groups/:id', { status: 404, code: 'group.get.not_found' });
  await load(group!);
  await expect.poll(() => useYourGroups.getState().ids).toEqual([]);
});

test('a failure belongs to its own group, and leaves what is known', async () => {
  await load(group!);
  backend.faults.set('GET /v1/group/groups/:id', { status: 503 });
  await Promise.all([load(group!), load(other!)]);
  const errors = () => Object.keys(useGroupDetailStore.getState().errors);
  expect(errors().toSorted()).toEqual([group!.id, other!.id].toSorted());
  expect([detail()?.group.name, detail(other!.id)]).toEqual(['Saturday Long Run', undefined]);
  backend.faults.clear();
  await load(group!);
  expect(errors()).toEqual([other!.id]);
});

test('a group that was refused before is asked for anew without its old refusal', async () => {
  const failure = () => useGroupDetailStore.getState().errors[group!.id];
  backend.faults.set('GET /v1/group/groups/:id', { status: 403, code: 'forbidden' });
  await load(group!);
  expect(failure()).toBeTruthy();
  backend.faults.clear();
  const loading = load(group!);
  expect(failure()).toBeUndefined();
  await loading;
  expect(detail()?.group.name).toBe('Saturday Long Run');
});
