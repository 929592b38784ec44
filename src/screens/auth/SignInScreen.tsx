import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { AuthFrame } from '../../components/auth/AuthFrame';
import { type SignInPanel, type SignInParams, usePanel } from '../../components/auth/panels';
import { LOGIN_IN_COMPONENT } from '../../config/authConstants';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { authRouteNames } from '../../navigation/routeNames';
import { useAuthController } from '../../store/session/authController';
import { useAuthenWithReferralStore } from '../../store/session/authenWithReferralStore';
import { leavePanel } from '../../store/session/waitingPanel';
import { askedPanel, onAskedPanel } from './askedPanel';
import { isReferredToPlace } from './isReferredToPlace';
import { LoadingVeil } from './LoadingVeil';
import { ConfirmUser } from './signIn/ConfirmUser';
import { DeletionAccount } from './signIn/DeletionAccount';
import { LoginWith2FA } from './signIn/LoginWith2FA';
import { LoginWithEmail } from './signIn/LoginWithEmail';
import { LoginWithInvitedEmail } from './signIn/LoginWithInvitedEmail';
import { SignUpWithSocial } from './signIn/SignUpWithSocial';
import { VerifyYourEmail } from './signIn/VerifyYourEmail';

const panels = LOGIN_IN_COMPONENT;
const withoutSignUp: SignInPanel[] = [
  panels.DELETION_ACCOUNT,
  panels.CONFIRM_USER,
  panels.LOGIN_WITH_INVITED_EMAIL,
];
const withEmail: SignInPanel[] = [panels.LOGIN_WITH_EMAIL, panels.LOGIN_WITH_INVITED_EMAIL];

/** The panel that a link asks for. */
function panelOf(params: SignInParams = {}): SignInPanel | undefined {
  if (params.confirmationCode && params.redirectTo && params.username) return panels.CONFIRM_USER;
  return params.invitedEmail && params.inviteEmailCode ? panels.LOGIN_WITH_INVITED_EMAIL : undefined;
}

const onSignUp = () => rootNavigation.navigate(authRouteNames.signUp);

export function SignInScreen({ route }: { route: { params?: SignInParams } }) {
  const t = useT();
  const { params } = route;
  const [screen, setScreen, show] = usePanel<SignInPanel>(
    () => panelOf(params) ?? askedPanel() ?? panels.LOGIN_WITH_EMAIL,
  );
  const isLoading = useAuthController((state) => state.signIn.loading);
  const isInvited = useAuthenWithReferralStore(({ type }) => isReferredToPlace(type));

  const [followed, follow] = useState(params);
  if (followed !== params) {
    follow(params);
    show(panelOf(params) ?? screen);
  }
  useEffect(() => onAskedPanel(setScreen), []);
  useEffect(() => leavePanel, [screen]);

  const isWithEmail = withEmail.includes(screen);
  return (
    <View style={tw('flex-1')}>
      <AuthFrame
        label={t('auth:btn_sign_up')}
        isShowBtn={!withoutSignUp.includes(screen)}
        onPress={onSignUp}
        place={isWithEmail ? (isInvited ? 'top' : 'bottom') : 'fill'}
        isTranslucent={isWithEmail && !isInvited}
      >
        {screen === panels.LOGIN_WITH_EMAIL && <LoginWithEmail setScreen={setScreen} />}
        {screen === panels.VERIFY_YOUR_EMAIL && <VerifyYourEmail setScreen={setScreen} />}
        {screen === panels.LOGIN_WITH_2FA && <LoginWith2FA setScreen={setScreen} />}
        {screen === panels.DELETION_ACCOUNT && <DeletionAccount setScreen={setScreen} />}
        {screen === panels.CONFIRM_USER && <ConfirmUser setScreen={setScreen} route={route} />}
        {screen === panels.LOGIN_WITH_INVITED_EMAIL && (
          <LoginWithInvitedEmail
            invitedEmail={params?.invitedEmail}
            inviteEmailCode={params?.inviteEmailCode}
            setScreen={setScreen}
          />
        )}
        {screen === panels.LOGIN_WITH_SOCIAL && (
          <SignUpWithSocial onBack={() => setScreen(panels.LOGIN_WITH_EMAIL)} />
        )}
      </AuthFrame>
      {isLoading && <LoadingVeil testID="sign_in.loading" />}
    </View>
  );
}
