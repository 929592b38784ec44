import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { useModalStore } from '../../../store/modalStore';
import { resetAllStores } from '../../../store/ofMember';
import { useAuthController } from '../../../store/session/authController';
import { use2FA } from './twoFactorStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
const state = () => use2FA.getState();
const { actions } = state();
const toast = () => useModalStore.getState().toast?.content;

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterEach(() => {
  backend.faults.clear();
  state().reset();
  useModalStore.getState().reset();
});
afterAll(async () => {
  resetAllStores();
  useAuthController.getState().reset();
  await backend.stop();
});

test('no countdown goes on for the next member', async () => {
  await actions.init2FAEmail();
  await vi.waitFor(() => expect(state().countdown.EMAIL).toBeLessThan(60), 5000);
  await actions.init2FAEmail(); // the code is on its way
  expect(backend.requests('email/otp')).toHaveLength(1);
  state().reset();
  await new Promise((resolve) => setTimeout(resolve, 1100));
  expect(state().countdown.EMAIL).toBe(60);
});

test('a method counts as neither on nor off before the service has said so', async () => {
  backend.faults.once('GET /v1/auth/two-factor', { drop: true });
  await actions.get2FAConfig();
  expect(state()).toMatchObject({ isKnown: false, hasFailed: true });
  await actions.get2FAConfig();
  expect(state()).toMatchObject({ isKnown: true, hasFailed: false });
  const answer = actions.get2FAConfig();
  actions.resetState(); // the screen has gone
  await answer;
  expect(state().isKnown).toBe(false);
});

test.each([
  ['refused', { status: 500 }],
  ['incomplete', { status: 200, data: { secret: 'ABC' } }],
] as const)('a key whose answer is %s can be asked for again', async (_, fault) => {
  backend.faults.once('GET /v1/auth/two-factor/dedicated-app/secret/generate', fault);
  await actions.init2FAApp();
  expect(state()).toMatchObject({ secret: '', keyUri: '', appRequesting: false });
  expect(toast()).toMatch(/./);
  await actions.init2FAApp();
  expect(state().secret).toMatch(/./);
});

test('a change whose answer was lost has worked once the service says so', async () => {
  const account = [...backend.state.accounts.values()].find(({ email }) => email === 'ann@example.com')!;
  account.twoFactor = ['DEDICATED_APP'];
  backend.faults.once('POST /v1/auth/two-factor/dedicated-app', { drop: true });
  await actions.enable2FAApp('123456', 'ABC');
  expect(state()).toMatchObject({ settings: { DEDICATED_APP: true }, appRequesting: false });
  expect(toast()).toBeUndefined();
  account.twoFactor = [];
});

test('what another device has switched since stays as it is wished', async () => {
  const account = [...backend.state.accounts.values()].find(({ email }) => email === 'ann@example.com')!;
  await actions.get2FAConfig();
  await actions.init2FAEmail();
  account.twoFactor = ['EMAIL'];
  await actions.change2FAEmailSetting(backend.state.outbox.at(-1)!.code!, 'enable');
  expect(account.twoFactor).toEqual(['EMAIL']);
  expect(state().settings).toEqual({ EMAIL: true });

  account.twoFactor = ['DEDICATED_APP'];
  await actions.get2FAConfig();
  account.twoFactor = [];
  await actions.disable2FAApp('123456');
  expect(state().settings.DEDICATED_APP).toBeFalsy();
  expect(toast()).toBeUndefined();
});
