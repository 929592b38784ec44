import { authApi } from '../../../api/authApi';
import type { Referral } from '../../../api/authTypes';
import type { Provider } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import type { Set } from '../../createStore';
import { showFailure } from '../../showFailure';
import { type AuthState, useAuthController } from '../authController';
import { waitingPanel } from '../waitingPanel';
import { handleSignInSuccess, type SignInSuccessParams } from './handleSignInSuccess';
import { followRefusal } from './refusals';
import { type OnError, payloadOf, type Refusal } from './sessionTypes';

interface SocialLogin {
  provider: Provider;
  /** The provider's own token. */
  token: string;
  application: string;
  inviteEmailCode?: string;
  referral?: Partial<Referral>;
  basicInfo?: { fullname: string; username: string };
}

interface SocialLoginOptions {
  socialLogin: SocialLogin;
  shouldShowModalLoading?: boolean;
  handleErrorLoginWithSocial?: OnError;
  trackingData?: SignInSuccessParams['trackingData'];
}

export function loginWithSocial(set: Set<AuthState>) {
  return async ({
    socialLogin,
    shouldShowModalLoading = false,
    handleErrorLoginWithSocial,
    trackingData,
  }: SocialLoginOptions) => {
    const { setSocialError, setSignInLoading } = useAuthController.getState().actions;
    const setLogging = (isRunning: boolean, label: string) =>
      set((state) => {
        state.isLogingWithSocial = isRunning;
      }, `loginWithSocial ${label}`);

    const isWaiting = waitingPanel();
    setSocialError('');
    setLogging(true, 'loading');
    if (shouldShowModalLoading) setSignInLoading(true);
    const { inviteEmailCode, application } = socialLogin;
    const code = socialLogin.referral?.code || inviteEmailCode;
    const type = inviteEmailCode ? SIGNUP_REF_TYPE.EMAIL : socialLogin.referral?.type;
    const { referral: _, ...sent } = socialLogin;
    try {
      const answer = await authApi.loginWithSocial({
        ...sent,
        device: { ...DEVICE_INFO, application },
        ...(code && { referral: { code, type } }),
      });
      const tokens = answer.data?.authentication;
      // oxlint-disable-next-line typescript/only-throw-error -- handled below like a refusal
      if (!tokens?.accessToken) throw answer;
      setLogging(false, 'success');
      if (isWaiting())
        void handleSignInSuccess({ payload: payloadOf(tokens, inviteEmailCode), trackingData });
      else if (shouldShowModalLoading) setSignInLoading(false);
    } catch (failure) {
      const refusal = failure as Refusal;
      setLogging(false, 'failed');
      if (shouldShowModalLoading) setSignInLoading(false);
      if (!isWaiting()) return;
      if (followRefusal(refusal, refusal?.data?.authentication, inviteEmailCode)) return;
      if (handleErrorLoginWithSocial) handleErrorLoginWithSocial(refusal);
      else showFailure(refusal);
    }
  };
}
