import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { groupsApi } from '../../api/groupsApi';
import { MixPanelManager } from '../../utils/tracking/mixPanelManager';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { resetAllStores } from '../ofMember';
import { useCommunitiesStore } from './communitiesStore';
import { communityController } from './communityController';
import { useYourGroups } from './yourGroupsStore';
import { useYourPins } from './yourPinsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let root: Group;
const { joinCommunity, leaveCommunity } = communityController;
const ids = () => ({ communityId: root.communityId, rootGroupId: root.id });
const known = () => useCommunitiesStore.getState().data[root.communityId];

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  root = [...backend.state.groups.values()].find(({ name }) => name === 'Golden Hour')!;
});
beforeEach(() => resetAllStores());
afterAll(() => backend.stop());

test('leaving a community takes its groups and its pin along, and says as what one has left', async () => {
  const track = vi.spyOn(MixPanelManager, 'trackEvent');
  backend.state.pinnedCommunities.set(userId, [root.communityId]);
  root.admins.add(userId);
  await useMyPermissionsStore.getState().actions.getMyPermissions();
  await useYourPins.getState().actions.getPinsCommunity();
  await useYourGroups.getState().actions.getYourGroups(true);
  const isListed = () =>
    Object.values(useYourGroups.getState().items).some(({ communityId }) => communityId === root.communityId);
  expect([useYourPins.getState().yourPins.ids, isListed()]).toEqual([[root.communityId], true]);

  await leaveCommunity(ids());
  await vi.waitFor(() => {
    expect(known()?.joinStatus).toBe('CAN_JOIN');
    expect([useYourPins.getState().yourPins.ids, isListed()]).toEqual([[], false]);
  });
  expect(track).toHaveBeenLastCalledWith(
    'Member Leaved',
    expect.objectContaining({ com_id: root.communityId, role: ['com admin', 'group admin', 'member'] }),
  );
});

test('a community that is joined before it was ever loaded is loaded, not made up', async () => {
  await joinCommunity(ids());
  await vi.waitFor(() => expect(known()).toMatchObject({ name: 'Golden Hour', joinStatus: 'JOINED' }));
});

test('an older answer does not take back what a press has changed since', async () => {
  root.members.delete(userId);
  const { getCommunity } = useCommunitiesStore.getState().actions;
  const older = await getCommunity(root.communityId);
  const late = Promise.withResolvers<typeof older>();
  vi.spyOn(groupsApi, 'getCommunityDetail').mockReturnValueOnce(late.promise as never);
  const loading = getCommunity(root.communityId);
  await joinCommunity(ids());
  late.resolve(older);
  await loading;
  expect(known()?.joinStatus).toBe('JOINED');
  await vi.waitFor(() => expect(useCommunitiesStore.getState().requestings).toEqual({}));
});

test('who joins while the permissions are being loaded gets those of the new place', async () => {
  root.members.delete(userId);
  const before = backend.requests('/me/permissions').length;
  const { getMyPermissions } = useMyPermissionsStore.getState().actions;
  backend.faults.once('GET /v1/group/me/permissions', { delay: 500 });
  void getMyPermissions();
  await Promise.all([joinCommunity(ids()), getMyPermissions()]);
  expect(backend.requests('/me/permissions')).toHaveLength(before + 2);
  expect(useMyPermissionsStore.getState().loading).toBe(false);
});
