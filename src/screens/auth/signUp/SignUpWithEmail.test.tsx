import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import { userApi } from '../../../api/userApi';
import { changeTexts } from '../../../locales/i18n';
import { recaptchaClient } from '../../../platform/recaptcha';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { useAuthController } from '../../../store/session/authController';
import { leavePanel } from '../../../store/session/waitingPanel';
import { SignUpWithEmail } from './SignUpWithEmail';

beforeAll(() => changeTexts('en'));

const { actions } = useAuthController.getState();
const original = actions.signUp;
afterEach(() => {
  actions.signUp = original;
});

test('an invited newcomer reads at the address what is wrong with it, and can try again', async () => {
  vi.spyOn(userApi, 'checkUsernameExist').mockResolvedValue({ code: 'api.ok', data: false });
  const signUp = vi.fn<typeof original>(async (_, onError) =>
    onError({ code: 'user.email.existed' } as Refusal),
  );
  actions.signUp = signUp;
  const params = { invitedEmail: 'lily@example.com', inviteEmailCode: 'I' };
  render(<SignUpWithEmail loading={false} params={params} setScreen={vi.fn<() => void>()} />);
  const type = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  type('Username', 'Lily.Stone');
  type('Full name', 'Lily Stone');
  type('Password', 'Welcome-1');
  screen.getByRole('checkbox').click();
  const press = async (times: number) => {
    const button = screen.getByRole('button', { name: 'Sign up' });
    await waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
    button.click();
    await waitFor(() => expect(signUp).toHaveBeenCalledTimes(times));
  };
  await press(1);
  expect(signUp.mock.calls[0]![0]).toMatchObject({
    email: 'lily@example.com',
    userName: 'lily.stone',
    referralCode: 'I',
    type: 'EMAIL',
  });
  await screen.findByText('This email is already in use. Please try another.');
  await press(2);
});

test('a newcomer whose account was made without an answer is not told that others use the address', async () => {
  vi.spyOn(userApi, 'checkUsernameExist').mockResolvedValue({ code: 'api.ok', data: false });
  vi.spyOn(userApi, 'checkEmailExist').mockResolvedValue({ code: 'api.ok', data: true });
  const failures = [{ code: 0 }, { code: 'user.email.existed', status: 400 }];
  actions.signUp = async (_, onError) => onError(failures.shift() as Refusal);
  const setScreen = vi.fn<(panel: string) => void>();
  render(<SignUpWithEmail loading={false} params={{}} setScreen={setScreen} />);
  const values = {
    Email: 'minh@example.com',
    Username: 'minh.le',
    'Full name': 'Minh',
    Password: 'Welcome-1',
  };
  for (const [label, value] of Object.entries(values)) {
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  }
  screen.getByRole('checkbox').click();
  const button = screen.getByRole('button', { name: 'Sign up' });
  for (const left of [1, 0]) {
    await waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
    button.click();
    await waitFor(() => expect(failures).toHaveLength(left));
  }
  await waitFor(() => expect(setScreen).toHaveBeenCalledWith('verify_your_email'));
});

test('whoever leaves while it is checked that a person signs up makes no account', async () => {
  vi.spyOn(userApi, 'checkUsernameExist').mockResolvedValue({ code: 'api.ok', data: false });
  const signUp = vi.fn<typeof original>(() => Promise.resolve());
  actions.signUp = signUp;
  const checked = Promise.withResolvers<{ token: string }>();
  const login = vi.spyOn(recaptchaClient, 'login').mockReturnValueOnce(checked.promise);
  const params = { invitedEmail: 'lily@example.com', inviteEmailCode: 'I' };
  render(<SignUpWithEmail loading={false} params={params} setScreen={vi.fn<() => void>()} />);
  const values = { Username: 'Lily.Stone', 'Full name': 'Lily Stone', Password: 'Welcome-1' };
  for (const [label, value] of Object.entries(values)) {
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  }
  screen.getByRole('checkbox').click();
  const button = screen.getByRole('button', { name: 'Sign up' });
  await waitFor(() => expect(button.hasAttribute('disabled')).toBe(false));
  button.click();
  await waitFor(() => expect(login).toHaveBeenCalledOnce());
  leavePanel();
  checked.resolve({ token: 'a person' });
  await waitFor(() => expect(button.getAttribute('aria-busy')).not.toBe('true'));
  expect(signUp).not.toHaveBeenCalled();
});

test('the suggested username is marked, so that another one can be typed at once', async () => {
  vi.spyOn(userApi, 'checkUsernameExist').mockResolvedValue({ code: 'api.ok', data: false });
  vi.spyOn(userApi, 'checkEmailExist').mockResolvedValue({ code: 'api.ok', data: true });
  render(<SignUpWithEmail loading={false} params={{}} setScreen={vi.fn<() => void>()} />);
  fireEvent.change(screen.getByLabelText('Email'), { target: { value: 'minh@example.com' } });
  const field = screen.getByLabelText<HTMLInputElement>('Username');
  field.focus();
  await waitFor(() => expect(field.value).toMatch(/^minh/));
  await waitFor(() => expect([field.selectionStart, field.selectionEnd]).toEqual([0, field.value.length]));
});
