import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import type { Invitation } from '../../../backend/world/invitations.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useMyInvitations } from '../../screens/groupAdmin/invitations/myInvitationsStore';
import { resetAllStores } from '../ofMember';
import { answerInvitation } from './answerInvitation';
import { useCommunitiesStore } from './communitiesStore';
import { communityController } from './communityController';
import { useYourCommunities } from './yourCommunitiesStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let root: Group;
let invitation: Invitation;
const status = () => useCommunitiesStore.getState().data[root.communityId]?.joinStatus;
const isListed = () => useYourCommunities.getState().ids.includes(root.communityId);

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs('paul@example.com');
  root = [...backend.state.groups.values()].find(({ name }) => name === 'Cloud Watchers')!;
  invitation = [...backend.state.invitations.values()].find(
    ({ groupId, inviteeId }) => groupId === root.id && inviteeId === userId,
  )!;
});
beforeEach(async () => {
  resetAllStores();
  root.members.delete(userId);
  invitation.status = 'WAITING';
  await useCommunitiesStore.getState().actions.getCommunity(root.communityId);
});
afterAll(() => backend.stop());

test('an invitation that was taken back is no longer offered', async () => {
  expect(status()).toBe('BE_INVITED');
  invitation.status = 'CANCELLED';
  const to = { type: 'community', communityId: root.communityId, groupId: root.id } as const;
  await answerInvitation(invitation.id, true, to);
  await vi.waitFor(() => expect(status()).toBe('CAN_JOIN'));
});

test('who accepts an invitation in the inbox finds the community among theirs', async () => {
  const { getInvitations, acceptInvitation } = useMyInvitations.getState().actions;
  await getInvitations();
  await acceptInvitation(invitation.id);
  await vi.waitFor(() => expect(isListed()).toBe(true));
});

test('who has joined on another device is shown as a member once they try again', async () => {
  root.members.add(userId);
  await communityController.joinCommunity({ communityId: root.communityId, rootGroupId: root.id });
  await vi.waitFor(() => expect(status()).toBe('JOINED'));
  await vi.waitFor(() => expect(isListed()).toBe(true));
});
