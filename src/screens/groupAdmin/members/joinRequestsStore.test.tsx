import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import type { Place } from '../../../store/groups/reloadPlace';
import { useModalStore } from '../../../store/modalStore';
import { resetAllStores } from '../../../store/ofMember';
import { declineDelay, useJoinRequestsStore } from './joinRequestsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let place: Place;
const { actions } = useJoinRequestsStore.getState();
const list = () => useJoinRequestsStore.getState().groups[place.groupId]!;
const sent = () => backend.requests('/joining-requests/').length;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  const club = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  place = { type: 'community', communityId: club.communityId, groupId: club.id };
});
beforeEach(async () => {
  resetAllStores();
  backend.state.requests.length = 0;
  await actions.getRequests(place.groupId, true);
});
afterAll(() => backend.stop());

test('all that were declined come back unchanged, and nothing is loaded in between', async () => {
  const before = list();
  expect(before).toMatchObject({ total: 32, hasNextPage: true });
  vi.useFakeTimers();
  actions.declineAll(place);
  await actions.getRequests(place.groupId, true);
  expect(list().ids).toEqual([]);
  useModalStore.getState().toast!.onButtonPress!();
  expect(list()).toEqual(before);
  vi.advanceTimersByTime(2 * declineDelay);
  expect(sent()).toBe(0);
});

test('a refusal that waits goes with its member', () => {
  vi.useFakeTimers();
  actions.declineAll(place);
  resetAllStores();
  vi.advanceTimersByTime(2 * declineDelay);
  expect(sent()).toBe(0);
});

test('nobody is passed over when some were answered elsewhere', async () => {
  const [first] = list().ids;
  backend.state.joinRequests.get(first!)!.status = 'approved';
  await actions.answerRequest(place, first!, true);
  expect(list().items[first!]?.noticeMessage).toBeTruthy();
  await actions.getRequests(place.groupId);
  expect(list().ids).toHaveLength(32);
  backend.state.joinRequests.get(first!)!.status = 'waiting';
});

test('a whole list with one that was answered elsewhere is refreshed after a failure', async () => {
  await actions.getRequests(place.groupId);
  const [first] = list().ids;
  backend.state.joinRequests.get(first!)!.status = 'approved';
  await actions.answerRequest(place, first!, true);
  backend.faults.once('GET /v1/group/groups/:id/join-requests', { status: 503 });
  await actions.getRequests(place.groupId, true);
  expect(list()).toMatchObject({ hasFailed: true, hasNextPage: false });
  await actions.getRequests(place.groupId);
  expect(backend.requests('/join-requests').at(-1)?.query).toContain('offset=0&');
  backend.state.joinRequests.get(first!)!.status = 'waiting';
});

test('after a failure those are there whom the service has not let in', async () => {
  const before = list();
  backend.faults.once('PUT /v1/group/groups/:id/joining-requests/approve', { status: 503 });
  await actions.approveAll(place);
  await expect.poll(list).toEqual(before);
  backend.faults.once('PUT /v1/group/groups/:id/joining-requests/approve', { isAnswerLost: true });
  await actions.approveAll(place);
  await expect.poll(list).toMatchObject({ ids: [], total: 0 });
});
