import { useState } from 'react';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../../baseComponents/v4.5/tokens';
import { TwoFactorType } from '../../../config/authConstants';
import { type TextKey, useT } from '../../../locales/i18n';
import { useLoginWithOtp } from '../../../store/session/loginWithOtpStore';
import { useCountdown } from './useCountdown';

const pause = 60;

/** Has the code sent by e-mail: once more, or in place of the authenticator app's. */
export function ResendCode() {
  const t = useT();
  const { methods, initTime, resendLoading, actions } = useLoginWithOtp();
  const [seconds, setSeconds] = useCountdown(initTime);
  // The service may tell of an e-mail that went out before.
  const [isAsked, setAsked] = useState(initTime > 0 && initTime < pause);
  const isByEmail = methods.includes(TwoFactorType.EMAIL);
  const isResend = isByEmail || isAsked;
  const isWaiting = seconds > 0 || resendLoading;

  const send = () => {
    if (isWaiting) return;
    setAsked(true);
    void actions.resendOtp(() => setSeconds(pause));
  };
  const question: TextKey = isByEmail ? 'auth:text_did_not_receive_an_email' : 'auth:text_try_another_way';
  const answer: TextKey = isResend ? 'auth:btn_resend_code' : 'auth:text_send_code_via_email';

  return (
    <TextComponentV45.BodyMRegular className="text-center">
      {`${t(question)} `}
      <TextComponentV45.BodyMMedium
        role="link"
        aria-disabled={isWaiting}
        color={colorPalette.blue[60]}
        suppressHighlighting={isWaiting}
        onPress={send}
        style={isWaiting && { opacity: 0.5 }}
      >
        {t(answer) + (seconds > 0 ? ` (${seconds}s)` : '')}
      </TextComponentV45.BodyMMedium>
    </TextComponentV45.BodyMRegular>
  );
}
