import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { apiPorts } from '../../api/ports';
import { useForgotPassword } from '../../screens/auth/forgotPassword/forgotPasswordStore';
import { useChangePassword } from '../../screens/menu/security/changePasswordStore';
import { useModalStore } from '../modalStore';
import { currentSession, useAuthController } from './authController';
import { useCommonController } from './commonController';

let backend: Awaited<ReturnType<typeof startBackend>>;
const toast = () => useModalStore.getState().toast?.content;
beforeAll(async () => {
  backend = await startBackend();
});
afterEach(() => backend.faults.clear());
afterAll(() => backend.stop());

describe('a forgotten password', () => {
  const state = () => useForgotPassword.getState();
  const { actions } = useForgotPassword.getState();
  const email = 'grace@example.com';
  beforeEach(() => state().reset());
  const refuse = (code: string) =>
    backend.faults.set('POST /v1/auth/public/confirm-forgot-password', { status: 400, code });

  test('who asks for the code says what went wrong', async () => {
    const onError = vi.fn<() => void>();
    await actions.requestResetPassword('', onError);
    expect(backend.requests('reset-password')).toHaveLength(0);
    await actions.requestResetPassword('nobody@example.com', onError);
    expect(onError).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ code: 'user.get.not_found' }));
    expect(state()).toMatchObject({ screenCurrentStage: 'INPUT_ID', loadingRequest: false });
  });

  test('the answer to a screen that was left does not move the next one on', async () => {
    const asked = actions.requestResetPassword(email);
    state().reset();
    await asked;
    expect(state()).toMatchObject({ screenCurrentStage: 'INPUT_ID', loadingRequest: false });
  });

  test('who has got no answer hears that the new password may hold, and never that all went well', async () => {
    await actions.requestResetPassword(email);
    backend.faults.once('POST /v1/auth/public/confirm-forgot-password', { isAnswerLost: true });
    const code = [...backend.state.codes.values()].at(-1)?.code ?? '';
    const form = { code, email, password: 'Welcome-1' };
    await actions.confirmForgotPassword(form);
    await actions.confirmForgotPassword(form);
    expect(state()).toMatchObject({
      errorConfirm: expect.stringContaining('text_new_password_may_hold'),
      screenCurrentStage: 'INPUT_CODE_PW',
    });
  });

  test('too many attempts stay a warning, other refusals are told at the code', async () => {
    const form = { code: '000000', email, password: 'Welcome-2' };
    refuse('auth.limit_attempts_exceed');
    await actions.confirmForgotPassword(form);
    expect(state()).toMatchObject({ warningConfirm: expect.stringMatching(/./), errorConfirm: '' });
    refuse('auth.confirmation_code.expired');
    await actions.confirmForgotPassword(form);
    expect(state()).toMatchObject({ errorConfirm: expect.stringMatching(/./), loadingConfirm: false });
    await actions.requestResetPassword(email);
    expect(state().warningConfirm).not.toBe('');
  });
});

describe('a signed-in member’s password', () => {
  const state = () => useChangePassword.getState();
  const { actions } = useChangePassword.getState();
  const asksForPassword = () => useCommonController.getState().myProfile.shouldCreatePwd;
  beforeAll(async () => {
    apiPorts.session = currentSession;
    const form = { email: 'ann@example.com', password: 'Welcome-1', referral: {} };
    await useAuthController.getState().actions.signIn(form, () => {});
  });
  beforeEach(() => {
    useModalStore.getState().reset();
    useCommonController.getState().actions.setMyProfile({ shouldCreatePwd: true });
  });

  test('a wrong one is told at its field, too many attempts in a toast', async () => {
    await actions.changePassword({ oldPassword: 'Welcome-0', newPassword: 'Welcome-2' });
    expect(state()).toMatchObject({ errorText: expect.stringMatching(/./), loading: false });
    const fault = { status: 400, code: 'auth.limit_attempts_exceed' } as const;
    backend.faults.set('PUT /v1/auth/me/password', fault);
    await actions.changePassword({ oldPassword: 'Welcome-0', newPassword: 'Welcome-2' });
    expect(state().errorText).toBe('');
    expect(toast()).toMatch(/./);
  });

  test('pressing twice sends it once', async () => {
    const count = () => backend.requests('me/password').length;
    const before = count();
    const form = { oldPassword: 'Welcome-1', newPassword: 'Welcome-2' };
    await Promise.all([actions.changePassword(form), actions.changePassword(form)]);
    expect(count()).toBe(before + 1);
    expect(state()).toMatchObject({ errorText: '', loading: false });
  });

  test.each([
    ['auth.limit_attempts_exceed', true],
    ['user.password_created', false],
  ])('after %s a first one is still wanted: %s', async (code, isWanted) => {
    backend.faults.set('POST /v1/auth/me/password', { status: 400, code });
    await actions.createPassword('Welcome-2');
    expect(toast()).toMatch(/./);
    expect(asksForPassword()).toBe(isWanted);
  });
});
