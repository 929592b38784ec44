import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { resetAllStores } from '../ofMember';
import { useAccountDeletionStore } from './accountDeletionStore';
import { useAuthController } from './authController';

let backend: Awaited<ReturnType<typeof startBackend>>;
const state = () => useAccountDeletionStore.getState();
const { actions } = state();

beforeAll(async () => {
  backend = await startBackend();
  await signInAs('lan@example.com');
});
afterAll(async () => {
  resetAllStores();
  useAuthController.getState().reset();
  await backend.stop();
});

test('a code that is mailed when its form has closed is counted, and takes nobody on', async () => {
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('POST /v1/user/me/deletion-schedule', { until });
  const mailed = actions.initiateAccountDeletion();
  actions.resetState();
  answer();
  await mailed;
  expect(state()).toMatchObject({ currentStep: 'REASONS', loading: false });
  await vi.waitFor(() => expect(state().countdown).toBeLessThan(60), 5000);
  state().reset();
});

test('a new code can be used after one that has expired', async () => {
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval', 'Date'], now: Date.now() });
  actions.setReasons('DISTURBED');
  await actions.initiateAccountDeletion();
  for (const code of backend.state.codes.values()) code.expiresAt = 0;
  await actions.confirmAccountDeletion('123456');
  expect(state()).toMatchObject({
    shouldDisableBtnDelete: true,
    confirmationCodeError: expect.stringMatching(/./),
  });
  vi.advanceTimersByTime(61_000);
  await actions.initiateAccountDeletion();
  expect(state()).toMatchObject({ shouldDisableBtnDelete: false, confirmationCodeError: '' });
  vi.useRealTimers();
});

test('a deleted account signs out without a word of an error', async () => {
  const { code = '' } = backend.state.outbox.at(-1)!;
  await actions.confirmAccountDeletion(code);
  expect(useAuthController.getState().authUser).toBeUndefined();
  expect(useModalStore.getState().toast).toBeUndefined();
});
