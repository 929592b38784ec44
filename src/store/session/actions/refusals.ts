import { ResponseCode } from '../../../config/responseCode';
import { useModalStore } from '../../modalStore';
import { useAuthController, type DeletionTokens } from '../authController';
import { useLoginWithOtp } from '../loginWithOtpStore';
import type { Refusal } from './sessionTypes';

/**
 * Sign-ins that lead on to another panel instead of failing: the account is to be deleted, or it wants a second
 * factor. An invitation waits for them to go well. Returns whether this was one.
 */
export function followRefusal(
  failure: Refusal,
  tokens: DeletionTokens | undefined,
  inviteEmailCode?: string,
) {
  const { setAccountDeletionInfo, setSignInLoading } = useAuthController.getState().actions;
  const data = failure?.data;
  if (tokens?.accessToken) {
    setAccountDeletionInfo(true, data?.willDeletedAt, { ...tokens, inviteEmailCode });
    setSignInLoading(false);
    return true;
  }
  if (failure?.code !== ResponseCode.Auth.TWO_FACTOR_REQUIRED || !data || data.login?.isExceeded)
    return false;
  useLoginWithOtp.getState().actions.setData({ ...data, inviteEmailCode });
  setSignInLoading(false);
  useModalStore.getState().actions.setLoadingModal(false);
  return true;
}
