import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { TextLink } from '../../../components/auth/TextLink';
import { useBackPress } from '../../../components/auth/useBackPress';
import { useCountdown } from '../../../components/auth/useCountdown';
import { authErrors, LOGIN_IN_COMPONENT, VerifyYourEmailPreviousScreen } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { Sensitive } from '../../../platform/sessionRecording';
import { useAuthController } from '../../../store/session/authController';
import { isRefusal } from '../../../utils/isRefusal';
import { EmailDrawing } from '../EmailDrawing';

const pause = 60;

interface VerifyYourEmailProps {
  /** Where the address was given. */
  previousScreen?: (typeof VerifyYourEmailPreviousScreen)[keyof typeof VerifyYourEmailPreviousScreen];
  setScreen: (panel: typeof LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL) => void;
}

/** Waits for the member to confirm an address, and sends the e-mail for it again. */
export function VerifyYourEmail({
  previousScreen = VerifyYourEmailPreviousScreen.SIGN_IN,
  setScreen,
}: VerifyYourEmailProps) {
  const t = useT();
  const isFromSignUp = previousScreen === VerifyYourEmailPreviousScreen.SIGN_UP;
  // The panel that follows empties it, and this one must not lose it while it goes.
  const [email] = useState(() => {
    const { signIn, signUp } = useAuthController.getState();
    return isFromSignUp ? signUp.email : signIn.email;
  });
  const [seconds, setSeconds] = useCountdown(pause);
  const [isSending, setSending] = useState(false);
  const [failure, setFailure] = useState<{ type: 'error' | 'warning'; text: string; isFinal: boolean }>();

  const resend = () => {
    setSending(true);
    setFailure(undefined);
    void useAuthController.getState().actions.resendVerifyEmail(
      { email, redirectPage: 'login' },
      (refusal) => {
        setSending(false);
        setFailure({
          type: refusal?.code === authErrors.EMAIL_LIMIT_EXCEED ? 'warning' : 'error',
          text: refusal?.meta?.message || 'common:text_error_message',
          isFinal: isRefusal(refusal),
        });
      },
      () => {
        setSending(false);
        setSeconds(pause);
      },
    );
  };

  const goToLogIn = () =>
    isFromSignUp
      ? rootNavigation.navigate(authRouteNames.signIn)
      : setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL);
  useBackPress(goToLogIn);

  return (
    <>
      <PanelScroll isFull isCentred>
        <EmailDrawing state="sent" />
        <View style={tw('gap-tiny')}>
          <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center mb-tiny">
            auth:verify_your_email:title
          </TextComponentV45.H3SemiBold>
          <TextComponentV45.BodyMRegular useI18n className="text-center">
            auth:verify_your_email:description_1
          </TextComponentV45.BodyMRegular>
          <Sensitive>
            <TextComponentV45.BodyMSemiBold className="text-center">{email}</TextComponentV45.BodyMSemiBold>
          </Sensitive>
          <TextComponentV45.BodyMRegular useI18n className="text-center">
            auth:verify_your_email:description_2
          </TextComponentV45.BodyMRegular>
        </View>
        {failure && <HelperText type={failure.type} variant="filler" useI18n text={failure.text} />}
        {!failure?.isFinal && (
          <ButtonV45.Primary size="large" disabled={seconds > 0} loading={isSending} onPress={resend}>
            {`${t('auth:verify_your_email:btn_resend')}${seconds > 0 ? ` (${seconds}s)` : ''}`}
          </ButtonV45.Primary>
        )}
      </PanelScroll>
      <View style={tw('pb-small')}>
        <TextLink label="auth:text_go_to_log_in" onPress={goToLogIn} />
      </View>
    </>
  );
}
