import { expect, test, vi } from 'vitest';

import { authApi } from '../../api/authApi';
import { useVerifyEmailController } from './verifyEmailController';

const { actions } = useVerifyEmailController.getState();
const state = () => useVerifyEmailController.getState();
const confirm = () => vi.spyOn(authApi, 'postConfirmEmailSignUp');

test('a link that could not be checked has not expired: it is tried again', async () => {
  vi.useFakeTimers();
  const ask = confirm().mockRejectedValueOnce({ code: 0 }).mockRejectedValueOnce({ code: 'x', status: 503 });
  ask.mockResolvedValue({ code: 'api.ok', data: { userId: 'lily' } });
  const confirmed = actions.confirmSignUp('lily', 'C');
  await vi.advanceTimersByTimeAsync(3000);
  expect(state()).toMatchObject({ linkIsExpired: false, loadingConfirmSiginUp: true });
  await vi.advanceTimersByTimeAsync(3000);
  await confirmed;
  expect(state()).toMatchObject({ linkIsExpired: false, loadingConfirmSiginUp: false });
});

test('the outcome is the one of the link that was opened last', async () => {
  confirm()
    .mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 10, { status: 400 })))
    .mockResolvedValue({ code: 'api.ok', data: { userId: 'lily' } });
  await Promise.all([actions.confirmSignUp('lily', 'old'), actions.confirmSignUp('lily', 'new')]);
  expect(state()).toMatchObject({ linkIsExpired: false, loadingConfirmSiginUp: false });
});
