import { type ReactNode, useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderActionType } from '../../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames, tabRouteNames } from '../../../navigation/routeNames';
import { useCommonController } from '../../../store/session/commonController';
import { EmailDrawing } from '../EmailDrawing';
import { useVerifyEmailController } from '../verifyEmailController';

interface ConfirmUserParams {
  confirmationCode?: string;
  redirectTo?: string;
  username?: string;
}

/** Milliseconds. */
const redirectAfter = 5000;

function leave(redirectTo?: string) {
  if (useCommonController.getState().myProfile.id) {
    if (rootNavigation.canGoBack) rootNavigation.goBack();
    else rootNavigation.navigate(tabRouteNames.home);
  } else if (redirectTo === 'reset-password') rootNavigation.replace(authRouteNames.forgotPassword);
  else rootNavigation.replace(authRouteNames.signIn);
}

const Outcome = ({
  title,
  picture,
  children,
}: {
  title: TextKey;
  picture: ReactNode;
  children?: ReactNode;
}) => (
  <View style={tw('flex-1 justify-center p-large gap-large')}>
    {picture}
    <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
      {title}
    </TextComponentV45.H3SemiBold>
    {children}
  </View>
);

/** Confirms an address by the code of an e-mail, and goes on by itself. */
export function ConfirmUserScreen({ route }: { route: { params?: { params?: ConfirmUserParams } } }) {
  const { confirmationCode = '', redirectTo, username = '' } = route.params?.params ?? {};
  const { linkIsExpired, loadingConfirmSiginUp: isLoading, actions } = useVerifyEmailController();
  const { confirmSignUp } = actions;
  const spoken = useSpoken();
  const { top, bottom } = useSafeAreaInsets();
  const [hasLeft, setLeft] = useState(false);

  // Before anything is seen: the store still tells of an earlier link.
  useLayoutEffect(() => {
    void confirmSignUp(username, confirmationCode);
  }, [confirmSignUp, username, confirmationCode]);

  const onLeave = () => {
    setLeft(true);
    leave(redirectTo);
  };
  const redirect = useEffectEvent(onLeave);
  const isConfirmed = !isLoading && !linkIsExpired;
  useEffect(() => {
    if (!isConfirmed || hasLeft) return undefined;
    const timer = setTimeout(redirect, redirectAfter);
    return () => clearTimeout(timer);
  }, [isConfirmed, hasLeft]);

  return (
    <View style={[tw('flex-1 bg-colorBackgroundPrimary'), { paddingTop: top, paddingBottom: bottom }]}>
      {isLoading && (
        <Outcome
          title="common:text_loading"
          picture={<LoadingIndicator size="large" color={colorTokens.colorIconBrand} />}
        />
      )}
      {!isLoading && linkIsExpired && (
        <>
          <HeaderV45
            hasShadow={false}
            leftAction={[
              { type: HeaderActionType.ICON, iconType: 'Xmark', label: spoken('close'), onPress: onLeave },
            ]}
          />
          <Outcome title="auth:verify_email_expired" picture={<EmailDrawing state="expired" />} />
        </>
      )}
      {isConfirmed && (
        <Outcome title="auth:verify_email_success" picture={<EmailDrawing state="confirmed" />}>
          <ButtonV45.Primary size="large" useI18n disabled={hasLeft} onPress={onLeave}>
            auth:btn_log_in
          </ButtonV45.Primary>
        </Outcome>
      )}
    </View>
  );
}
