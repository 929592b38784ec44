import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { groupsApi } from '../../../api/groupsApi';
import type { Place } from '../../../store/groups/reloadPlace';
import { useInvitePeopleWithEmail } from './invitePeopleWithEmailStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

test('whom an attempt without an answer has invited is not called refused by the next one', async () => {
  const club = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  const place: Place = { type: 'community', communityId: club.communityId, groupId: club.id };
  const { begin, addInvitee, inviteByEmail } = useInvitePeopleWithEmail.getState().actions;
  begin(club.id);
  await addInvitee('nora@example.org');
  backend.faults.once('POST /v1/group/invitations/emails', { drop: true });
  expect(await inviteByEmail(place)).toBeUndefined();
  // As if the answer alone had been lost.
  await groupsApi.inviteByEmail({ targetId: club.id, targetType: 'GROUP', emails: ['nora@example.org'] });

  await addInvitee('nina@example.com'); // was invited long ago
  expect(await inviteByEmail(place)).toEqual(['nina@example.com']);
});
