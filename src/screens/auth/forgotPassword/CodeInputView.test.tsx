import { act, cleanup, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import type { HttpFailure } from '../../../api/request';
import type { AuthFields } from '../../../components/auth/formData';
import { changeTexts } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { CodeInputView } from './CodeInputView';
import { useForgotPassword } from './forgotPasswordStore';

beforeAll(() => changeTexts('en'));

const { actions, reset } = useForgotPassword.getState();
const original = actions.requestResetPassword;
afterEach(() => {
  actions.requestResetPassword = original;
  reset();
  useModalStore.getState().reset();
});

const View = () => (
  <CodeInputView
    useFormData={useForm<AuthFields>({ defaultValues: { email: 'grace@example.com', code: '123456' } })}
    onBack={() => {}}
  />
);
const resend = () => act(() => screen.getByRole('link', { name: /^Resend/ }).click());

test.each([
  ['tells of a code that could not be sent', 'api.failed', 'No e-mail today', undefined],
  ['offers no more codes after too many', 'auth.limit_attempts_exceed', undefined, 'No e-mail today'],
])('%s', (_, code, toast, warning) => {
  vi.useFakeTimers();
  const send = vi.fn<typeof original>(async (__, explain) =>
    explain?.({ status: 400, code, meta: { message: 'No e-mail today' } } as HttpFailure as Refusal),
  );
  actions.requestResetPassword = send;
  render(<View />);
  resend();
  expect(send).not.toHaveBeenCalled(); // the first one is on its way
  for (let second = 0; second < 60; second++) act(() => void vi.advanceTimersByTime(1000));
  resend();
  expect(send).toHaveBeenCalledOnce();
  expect(screen.getByLabelText('6-digit code')).toHaveProperty('value', '');
  expect(useModalStore.getState().toast?.content).toBe(toast);
  expect(screen.queryByText('No e-mail today')?.textContent).toBe(warning);
  expect(screen.queryByRole('link', { name: /^Resend/ }) === null).toBe(Boolean(warning));
});

test('the code takes the cursor from nobody who already types elsewhere', () => {
  vi.useFakeTimers();
  render(<View />);
  const [code, password] = [screen.getByLabelText('6-digit code'), screen.getByLabelText('New password')];
  act(() => password.focus());
  void act(() => vi.advanceTimersByTime(1000));
  expect(document.activeElement).toBe(password);
  act(() => password.blur());
  cleanup();
  render(<View />);
  void act(() => vi.advanceTimersByTime(1000));
  expect(document.activeElement).toBe(screen.getByLabelText('6-digit code'));
  expect(code.isConnected).toBe(false);
});

test('a code that could not be asked for can be asked for again at once', () => {
  vi.useFakeTimers();
  const send = vi.fn<typeof original>(async (_, explain) => explain?.({ code: 0 } as Refusal));
  actions.requestResetPassword = send;
  render(<View />);
  for (let second = 0; second < 60; second++) act(() => void vi.advanceTimersByTime(1000));
  resend();
  expect(useModalStore.getState().toast?.content).toBe('common:text_error_message');
  resend();
  expect(send).toHaveBeenCalledTimes(2);
});
