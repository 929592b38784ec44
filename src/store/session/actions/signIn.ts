import { authApi } from '../../../api/authApi';
import type { Referral } from '../../../api/authTypes';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import { TrackingEvent } from '../../../utils/tracking/events';
import { useAuthController } from '../authController';
import { sessionPorts } from '../ports';
import { waitingPanel } from '../waitingPanel';
import { handleSignInSuccess } from './handleSignInSuccess';
import { followRefusal } from './refusals';
import { type OnError, payloadOf, type Refusal } from './sessionTypes';

interface Credentials {
  email: string;
  password: string;
  referral?: Partial<Referral>;
}

/** Signs in with e-mail and password. The form clears its own loading flag when it is handed a failure. */
export async function signIn({ email, password, referral }: Credentials, onError: OnError) {
  const inviteEmailCode = referral?.type === SIGNUP_REF_TYPE.EMAIL ? referral.code : undefined;
  const { setSignInLoading, setSignInError } = useAuthController.getState().actions;
  const isWaiting = waitingPanel();
  setSignInLoading(true);
  setSignInError();
  try {
    await sessionPorts.deletePushToken();
    await sessionPorts.savePushToken('').catch(() => undefined); // the tabs register a new one
    const answer = await authApi.postSignIn({
      email,
      password,
      ...(referral?.code && { referral: { code: referral.code, type: referral.type } }),
      device: { ...DEVICE_INFO },
    });
    if (!isWaiting()) {
      setSignInLoading(false);
      return;
    }
    if (!answer.data?.accessToken) {
      onError(answer as Refusal);
      return;
    }
    const source = referral?.type === SIGNUP_REF_TYPE.EMAIL ? 'Invited Email' : 'Public';
    await handleSignInSuccess({
      payload: payloadOf(answer.data, inviteEmailCode),
      trackingData: { event: TrackingEvent.SIGNED_IN, params: { source: [source] } },
    });
  } catch (failure) {
    const refusal = failure as Refusal;
    if (!isWaiting()) setSignInLoading(false);
    else if (!followRefusal(refusal, refusal?.data, inviteEmailCode)) onError(refusal);
  }
}
