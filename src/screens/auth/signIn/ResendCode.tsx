import { useState } from 'react';

import { ResendLink } from '../../../components/auth/ResendLink';
import { useCountdown } from '../../../components/auth/useCountdown';
import { TwoFactorType } from '../../../config/authConstants';
import { useLoginWithOtp } from '../../../store/session/loginWithOtpStore';

const pause = 60;

/** Has the code sent by e-mail: once more, or in place of the authenticator app's. */
export function ResendCode() {
  const { methods, initTime, resendLoading, actions } = useLoginWithOtp();
  const [seconds, setSeconds] = useCountdown(initTime);
  // The service may tell of an e-mail that went out before.
  const [isAsked, setAsked] = useState(initTime > 0 && initTime < pause);
  const isByEmail = methods.includes(TwoFactorType.EMAIL);
  const isWaiting = seconds > 0 || resendLoading;

  const send = () => {
    if (isWaiting) return;
    setAsked(true);
    void actions.resendOtp(() => setSeconds(pause));
  };
  return (
    <ResendLink
      question={isByEmail ? 'auth:text_did_not_receive_an_email' : 'auth:text_try_another_way'}
      answer={isByEmail || isAsked ? 'auth:btn_resend_code' : 'auth:text_send_code_via_email'}
      seconds={seconds}
      isWaiting={isWaiting}
      onPress={send}
    />
  );
}
