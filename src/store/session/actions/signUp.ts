import { authApi } from '../../../api/authApi';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useAuthController } from '../authController';
import { getAuthenticationSource } from '../signUpHelpers';
import { waitingPanel } from '../waitingPanel';
import { handleSignInSuccess } from './handleSignInSuccess';
import { type OnError, payloadOf, type Refusal } from './sessionTypes';

interface SignUpForm {
  email: string;
  password: string;
  userName: string;
  fullName: string;
  referralCode?: string;
  type?: string;
  recaptchaToken: string;
}

/** Makes an account. `onSuccess` without a session means that the address waits for its confirmation. */
export async function signUp(form: SignUpForm, onError: OnError, onSuccess: () => void) {
  const { email, password, userName, fullName, referralCode, type, recaptchaToken } = form;
  const { setSignUpLoading } = useAuthController.getState().actions;
  const isWaiting = waitingPanel();
  setSignUpLoading(true);
  try {
    const answer = await authApi.signUp(
      {
        email,
        password,
        username: userName,
        fullname: fullName,
        device: { ...DEVICE_INFO },
        ...(referralCode && { referral: { code: referralCode, type } }),
      },
      recaptchaToken,
    );
    if (answer.data?.accessToken) {
      if (isWaiting()) await handleSignInSuccess({ payload: payloadOf(answer.data) });
      setSignUpLoading(false);
    } else if (type === SIGNUP_REF_TYPE.EMAIL) {
      onError(answer as Refusal); // an invited member has to be signed in at once
      return;
    }
    const source = getAuthenticationSource({ mainSourceType: 'Public', signUpRefType: type });
    trackEvent({
      event: TrackingEvent.SIGNUP_CLICKED,
      properties: { email, username: userName, source, location: 'Mobile App' },
    });
    if (isWaiting()) onSuccess();
    else setSignUpLoading(false);
  } catch (failure) {
    if (isWaiting()) onError(failure as Refusal);
    else setSignUpLoading(false);
  }
}
