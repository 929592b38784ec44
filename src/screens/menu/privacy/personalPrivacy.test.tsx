import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { useNetworkStore } from '../../../store/networkStore';
import { resetAllStores } from '../../../store/ofMember';
import { useAuthController } from '../../../store/session/authController';
import { timeOut } from '../../../utils/timeOut';
import { usePersonalPrivacy } from './personalPrivacy';

let backend: Awaited<ReturnType<typeof startBackend>>;
const state = () => usePersonalPrivacy.getState();
const { actions } = state();

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(async () => {
  resetAllStores();
  useAuthController.getState().reset();
  await backend.stop();
});

test('a page that is opened again while a choice is on its way shows that choice', async () => {
  await actions.getPersonalPrivacySettings();
  backend.faults.once('PUT /v1/user/me/setting', { delay: 500 });
  const saved = actions.editDirectMessagePrivacy('NO_ONE');
  expect(state().directMessagePrivacy).toBe('NO_ONE');
  await actions.getPersonalPrivacySettings(); // back, and in again
  await saved;
  const ann = [...backend.state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  expect(ann.privacy.directMessagePrivacy).toBe('NO_ONE');
  expect(state().directMessagePrivacy).toBe('NO_ONE');
});

test('a choice whose answer was lost shows as the service holds it', async () => {
  await actions.getPersonalPrivacySettings();
  const ann = [...backend.state.members.values()].find(({ username }) => username === 'ann.whitfield')!;
  expect(ann.privacy.directMessagePrivacy).toBe('NO_ONE');
  backend.faults.once('PUT /v1/user/me/setting', { isAnswerLost: true });
  await actions.editDirectMessagePrivacy('EVERYONE');
  expect(ann.privacy.directMessagePrivacy).toBe('EVERYONE');
  await vi.waitFor(() => expect(state().directMessagePrivacy).toBe('EVERYONE'));
});

test('it does so also when the next choice is made before the service has said how it stands', async () => {
  await actions.getPersonalPrivacySettings();
  backend.faults.once('PUT /v1/user/me/setting', { isAnswerLost: true });
  await actions.editDirectMessagePrivacy('MANUAL');
  await actions.editInvitationPrivacy('HIDE_NOTIFICATION');
  await vi.waitFor(() => expect(state().directMessagePrivacy).toBe('MANUAL'));
  expect(state().invitationPrivacy).toBe('HIDE_NOTIFICATION');
});

test('and when the connection stays away for a while', async () => {
  const setOnline = (isOnline: boolean) =>
    useNetworkStore.setState((state) => void (state.isInternetReachable = isOnline));
  await actions.getPersonalPrivacySettings();
  expect(state().directMessagePrivacy).toBe('MANUAL');
  backend.faults.once('PUT /v1/user/me/setting', { isAnswerLost: true });
  backend.faults.set('GET /v1/user/me/setting', { drop: true });
  setOnline(false);
  await actions.editDirectMessagePrivacy('EVERYONE');
  await timeOut(200);
  backend.faults.clear();
  setOnline(true);
  await vi.waitFor(() => expect(state().directMessagePrivacy).toBe('EVERYONE'));
});
