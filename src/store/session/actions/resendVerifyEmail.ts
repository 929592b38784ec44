import { authApi } from '../../../api/authApi';
import type { OnError, Refusal } from './sessionTypes';

export async function resendVerifyEmail(
  { email, redirectPage }: { email: string; redirectPage: 'login' },
  onError: OnError,
  onSuccess: () => void,
) {
  try {
    await authApi.resendVerificationEmail({ email: encodeURIComponent(email), redirectPage });
    onSuccess();
  } catch (failure) {
    onError(failure as Refusal);
  }
}
