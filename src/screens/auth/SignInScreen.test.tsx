import { act, render, screen } from '@testing-library/react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import { TwoFactorType } from '../../config/authConstants';
import { changeTexts } from '../../locales/i18n';
import { useAuthController } from '../../store/session/authController';
import { useLoginWithOtp } from '../../store/session/loginWithOtpStore';
import { SignInScreen } from './SignInScreen';
import { useVerifyEmailController } from './verifyEmailController';

beforeAll(() => changeTexts('en'));
afterEach(() => {
  useLoginWithOtp.getState().reset();
  useAuthController.getState().reset();
  actions.confirmSignUp = confirmSignUp;
});

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const show = (params?: object) =>
  render(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <SignInScreen route={{ params }} />
    </SafeAreaProvider>,
  );
const title = () => screen.getByRole('heading').textContent;

const askForCode = () =>
  useLoginWithOtp.getState().actions.setData({ session: 's', methods: [TwoFactorType.EMAIL] });
const askToStay = () => useAuthController.getState().actions.setAccountDeletionInfo(true, '2026-12-25');

test.each([
  ['a code, then a deletion', [askForCode, askToStay]],
  ['a deletion, then a code', [askToStay, askForCode]],
])('asks for the second factor first: %s', (_, refusals) => {
  show();
  expect(title()).toBe('Log in to Talvimo');
  act(() => refusals.forEach((refuse) => refuse()));
  expect(title()).toBe('Two-factor authentication');
  act(() => screen.getByRole('link', { name: 'Log in to another account' }).click());
  expect(title()).not.toBe('Two-factor authentication');
});

const { actions } = useVerifyEmailController.getState();
const { confirmSignUp } = actions;
const invitation = { invitedEmail: 'lily@example.com', inviteEmailCode: 'I' };
const confirmation = { confirmationCode: 'C', redirectTo: 'login', username: 'lily' };
test('follows the link of an invitation, and rather the one that confirms an address', () => {
  actions.confirmSignUp = vi.fn<typeof confirmSignUp>();
  const { rerender } = show(invitation);
  expect(screen.getByLabelText('Invited email')).toHaveProperty('value', invitation.invitedEmail);
  expect(screen.queryByRole('button', { name: 'Sign up' })).toBeNull();
  rerender(
    <SafeAreaProvider initialMetrics={initialMetrics}>
      <SignInScreen route={{ params: { ...invitation, ...confirmation } }} />
    </SafeAreaProvider>,
  );
  expect(screen.queryByLabelText('Invited email')).toBeNull();
  expect(actions.confirmSignUp).toHaveBeenCalledExactlyOnceWith('lily', 'C');
});
