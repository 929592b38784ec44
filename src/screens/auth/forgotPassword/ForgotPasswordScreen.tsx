import { useEffect, useLayoutEffect } from 'react';
import { useForm } from 'react-hook-form';

import changed from '../../../../assets/images/auth/password_changed.png';
import { PicturesAhead } from '../../../baseComponents/Image/PicturesAhead';
import { AuthFrame } from '../../../components/auth/AuthFrame';
import type { AuthFields } from '../../../components/auth/formData';
import { useSwipeBack } from '../../../components/auth/panels';
import { FieldNameType, forgotPasswordStages as stages } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { useAuthController } from '../../../store/session/authController';
import { VerifyYourEmail } from '../signIn/VerifyYourEmail';
import { CodeInputView } from './CodeInputView';
import { CompleteForgotPassword } from './CompleteForgotPassword';
import { EmailInputView } from './EmailInputView';
import { useForgotPassword } from './forgotPasswordStore';

/** What the link of the e-mail says, as it stands there. */
interface ForgotPasswordParams {
  data?: { email?: string; code?: string };
}

/** Nothing, when the text is no address that a link can carry. */
function decode(text: string) {
  try {
    return decodeURIComponent(text);
  } catch {
    return '';
  }
}

const goToSignUp = () => rootNavigation.navigate(authRouteNames.signUp);

function goBack() {
  const { screenCurrentStage, actions } = useForgotPassword.getState();
  if (screenCurrentStage === stages.INPUT_CODE_PW) {
    actions.setScreenCurrentStage(stages.INPUT_ID);
    actions.setErrorConfirm();
  } else if (rootNavigation.canGoBack) rootNavigation.goBack();
  else rootNavigation.navigate(authRouteNames.signIn); // a link has opened the app here
}

/** Three steps to a new password: the address, the code sent there with the password, and the way to signing in. */
export function ForgotPasswordScreen({ route }: { route: { params?: ForgotPasswordParams } }) {
  const t = useT();
  const data = route.params?.data;
  const form = useForm<AuthFields>({
    defaultValues: { email: '', code: '', newPassword: '', confirmPassword: '' },
  });
  const { setValue } = form;
  const stage = useForgotPassword((state) => state.screenCurrentStage);

  // Before anything is seen, so that a link opens on its own step.
  useLayoutEffect(() => {
    useAuthController.getState().actions.setSocialError('');
    const address = decode(data?.email ?? '');
    if (!address) return;
    setValue(FieldNameType.EMAIL, address);
    setValue(FieldNameType.CODE, data?.code ?? '');
    const { setScreenCurrentStage, setErrorConfirm } = useForgotPassword.getState().actions;
    setScreenCurrentStage(stages.INPUT_CODE_PW);
    setErrorConfirm();
  }, [data, setValue]);
  useEffect(() => () => useForgotPassword.getState().reset(), []);
  useSwipeBack(stage === stages.INPUT_CODE_PW, goBack);

  return (
    <AuthFrame label={t('auth:btn_sign_up')} onPress={goToSignUp}>
      <PicturesAhead sources={[changed]} />
      {stage === stages.INPUT_ID && <EmailInputView useFormData={form} onBack={goBack} />}
      {stage === stages.INPUT_CODE_PW && <CodeInputView useFormData={form} onBack={goBack} />}
      {stage === stages.COMPLETE && <CompleteForgotPassword />}
      {stage === stages.VERIFY_YOUR_EMAIL && <VerifyYourEmail setScreen={goBack} />}
    </AuthFrame>
  );
}
