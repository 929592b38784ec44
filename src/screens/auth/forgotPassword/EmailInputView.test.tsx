import { act, render, screen } from '@testing-library/react';
import { useForm } from 'react-hook-form';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';

import { authApi } from '../../../api/authApi';
import type { AuthFields } from '../../../components/auth/formData';
import { changeTexts } from '../../../locales/i18n';
import { EmailInputView } from './EmailInputView';
import { useForgotPassword } from './forgotPasswordStore';

beforeAll(() => changeTexts('en'));
afterEach(() => useForgotPassword.getState().reset());

const View = () => (
  <EmailInputView
    useFormData={useForm<AuthFields>({ defaultValues: { email: 'grace@example.com' } })}
    onBack={() => {}}
  />
);

test('a lost connection is no fault of the address: the button can be pressed again', async () => {
  const ask = vi
    .spyOn(authApi, 'postResetPassword')
    .mockRejectedValue({ code: 0, meta: { message: 'Something went wrong' } });
  render(<View />);
  const send = () => act(async () => screen.getByRole('button', { name: 'Reset password' }).click());
  await send();
  screen.getByText('Something went wrong');
  await send();
  expect(ask).toHaveBeenCalledTimes(2);
});
