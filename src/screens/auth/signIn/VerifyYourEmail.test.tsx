import { act, render, screen } from '@testing-library/react';
import { beforeAll, expect, test, vi } from 'vitest';

import { authApi } from '../../../api/authApi';
import { changeTexts } from '../../../locales/i18n';
import { VerifyYourEmail } from './VerifyYourEmail';

beforeAll(() => changeTexts('en'));

test.each([
  ['no answer', { code: 0, meta: { message: 'Something went wrong' } }, true],
  [
    'a refusal',
    { status: 400, code: 'auth.email_limit_attempts_exceeded', meta: { message: 'Enough' } },
    false,
  ],
])('after %s the e-mail can be asked for again: %s', async (_, failure, canRetry) => {
  vi.useFakeTimers();
  vi.spyOn(authApi, 'resendVerificationEmail').mockRejectedValue(failure);
  render(<VerifyYourEmail setScreen={() => {}} />);
  for (let second = 0; second < 60; second++) act(() => void vi.advanceTimersByTime(1000));
  await act(async () => screen.getByRole('button', { name: /^Resend/ }).click());
  screen.getByText(failure.meta.message);
  expect(screen.queryByRole('button', { name: /^Resend/ }) !== null).toBe(canRetry);
});
