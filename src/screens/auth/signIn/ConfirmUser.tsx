import { useEffect, useEffectEvent, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { PanelProps, SignInPanel, SignInParams } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { TextLink } from '../../../components/auth/TextLink';
import { useCountdown } from '../../../components/auth/useCountdown';
import { LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { useLanguage, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { useCommonController } from '../../../store/session/commonController';
import { EmailDrawing } from '../EmailDrawing';
import { useVerifyEmailController } from '../verifyEmailController';

/** One second longer than the line counts: it shows the 0 too. */
const redirectAfter = 5 + 1;

/** Opened by the link of a confirmation e-mail: confirms the address and goes on by itself. */
export function ConfirmUser({
  setScreen,
  route,
}: PanelProps<SignInPanel> & { route: { params?: SignInParams } }) {
  const t = useT();
  const language = useLanguage();
  const { confirmationCode = '', redirectTo, username = '' } = route.params ?? {};
  const { linkIsExpired, loadingConfirmSiginUp: isLoading, actions } = useVerifyEmailController();
  const { confirmSignUp } = actions;
  const [ticks] = useCountdown(redirectAfter);
  const seconds = Math.max(0, ticks - 1);
  const isConfirmed = !isLoading && !linkIsExpired;
  const goToLogIn = () => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL);

  // Before anything is seen: the store still tells of an earlier link.
  useLayoutEffect(() => {
    void confirmSignUp(username, confirmationCode);
  }, [confirmSignUp, username, confirmationCode]);

  const redirect = useEffectEvent(() => {
    if (useCommonController.getState().myProfile.id && rootNavigation.canGoBack) rootNavigation.goBack();
    else if (redirectTo === 'login') goToLogIn();
    else if (redirectTo === 'reset-password') rootNavigation.navigate(authRouteNames.forgotPassword);
  });
  const isDue = isConfirmed && ticks === 0;
  useEffect(() => {
    if (isDue) redirect();
  }, [isDue]);

  if (isLoading) {
    return <LoadingIndicator size="large" color={colorTokens.colorIconBrand} style={tw('flex-1')} />;
  }
  if (linkIsExpired) {
    return (
      <PanelScroll isFull isCentred>
        <EmailDrawing state="expired" />
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          auth:verify_email_expired
        </TextComponentV45.H3SemiBold>
        <TextLink label="auth:text_go_to_log_in" onPress={goToLogIn} />
      </PanelScroll>
    );
  }
  return (
    <PanelScroll isFull isCentred>
      <EmailDrawing state="confirmed" />
      <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
        auth:verify_email_success
      </TextComponentV45.H3SemiBold>
      <View style={tw('gap-small')}>
        <ButtonV45.Primary size="large" useI18n onPress={goToLogIn}>
          auth:text_log_in
        </ButtonV45.Primary>
        <TextComponentV45.BodySRegular color={colorTokens.colorTextDisable} className="text-center">
          {`${t('auth:text_auto_direct_in_time', { time: seconds })}${seconds > 1 && language === 'en' ? 's' : ''}`}
        </TextComponentV45.BodySRegular>
      </View>
    </PanelScroll>
  );
}
