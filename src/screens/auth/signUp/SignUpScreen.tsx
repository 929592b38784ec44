import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { AuthFrame } from '../../../components/auth/AuthFrame';
import { type SignUpPanel, type SignUpParams, usePanel, useSwipeBack } from '../../../components/auth/panels';
import { SIGN_UP_COMPONENTS as panels, VerifyYourEmailPreviousScreen } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { useAuthController } from '../../../store/session/authController';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { leavePanel } from '../../../store/session/waitingPanel';
import { onAskedPanel } from '../askedPanel';
import { goToSignIn } from '../forgotPassword/goToSignIn';
import { isReferredToPlace } from '../isReferredToPlace';
import { LoadingVeil } from '../LoadingVeil';
import { SignUpWithSocial } from '../signIn/SignUpWithSocial';
import { VerifyYourEmail } from '../signIn/VerifyYourEmail';
import { GeneralSignUp } from './GeneralSignUp';
import { InvalidInvitation } from './InvalidInvitation';
import { SignUpWithEmail } from './SignUpWithEmail';

/** The forms, to which the general panel leads. */
const forms: SignUpPanel[] = [panels.SIGN_UP_WITH_EMAIL, panels.SIGN_UP_WITH_SOCIAL];
/** The panels that fill the card; all others begin with the general one. */
const filling = [...forms, panels.VERIFY_YOUR_EMAIL, panels.INVITATION_LINK_IS_INVALID];

const hideModalOnLeave = () => () => useModalStore.getState().actions.hideModal();

/** Who has an account and presses a provider's button here goes on where members sign in. */
const followMember = () => onAskedPanel(goToSignIn);

export function SignUpScreen({ route }: { route: { params?: SignUpParams } }) {
  const t = useT();
  const { params = {} } = route;
  const [screen, setScreen, show] = usePanel<SignUpPanel>(params.screenState ?? panels.GENERAL_SIGN_UP);
  const isLoading = useAuthController(({ signIn, signUp }) => signIn.loading || signUp.loading);
  const type = useAuthenWithReferralStore((state) => state.type);
  const hasPlace = isReferredToPlace(type);

  const [followed, follow] = useState(route.params);
  if (followed !== route.params) {
    follow(route.params);
    if (params.screenState) show(params.screenState);
  }
  useSwipeBack(forms.includes(screen), () => setScreen(panels.GENERAL_SIGN_UP));
  useFocusEffect(hideModalOnLeave);
  useFocusEffect(followMember);
  useEffect(() => leavePanel, [screen]);

  const isGeneral = !filling.includes(screen);
  const isWithoutLogIn =
    screen === panels.INVITATION_LINK_IS_INVALID ||
    Boolean(params.invitedEmail) ||
    type === SIGNUP_REF_TYPE.PERSONAL;
  return (
    <View style={tw('flex-1')}>
      <AuthFrame
        label={t('auth:text_log_in')}
        isShowBtn={!isWithoutLogIn}
        onPress={goToSignIn}
        place={isGeneral ? (hasPlace ? 'top' : 'bottom') : 'fill'}
        isTranslucent={isGeneral && !hasPlace}
      >
        {isGeneral && <GeneralSignUp params={params} setScreen={setScreen} />}
        {screen === panels.SIGN_UP_WITH_EMAIL && (
          <SignUpWithEmail
            key={params.invitedEmail}
            loading={isLoading}
            params={params}
            setScreen={setScreen}
          />
        )}
        {screen === panels.VERIFY_YOUR_EMAIL && (
          <VerifyYourEmail previousScreen={VerifyYourEmailPreviousScreen.SIGN_UP} setScreen={goToSignIn} />
        )}
        {screen === panels.SIGN_UP_WITH_SOCIAL && (
          <SignUpWithSocial onBack={() => setScreen(panels.GENERAL_SIGN_UP)} />
        )}
        {screen === panels.INVITATION_LINK_IS_INVALID && <InvalidInvitation setScreen={setScreen} />}
      </AuthFrame>
      {isLoading && <LoadingVeil />}
    </View>
  );
}
