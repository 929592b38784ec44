import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/Input/HelperText';
import { TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { AuthFields } from '../../../components/auth/formData';
import { InputPassword } from '../../../components/auth/InputPassword';
import { LoginWithSocial } from '../../../components/auth/LoginWithSocial';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { SubHeader } from '../../../components/auth/SubHeader';
import { TextLink } from '../../../components/auth/TextLink';
import { FieldNameType, LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { useAuthController } from '../../../store/session/authController';
import type { PanelProps, SignInParams } from './panels';
import { useEmailSignIn } from './useEmailSignIn';

type Props = PanelProps & Pick<SignInParams, 'invitedEmail' | 'inviteEmailCode'>;

/** For a member whom an e-mail has invited to a community: the address is given. */
export function LoginWithInvitedEmail({ invitedEmail = '', inviteEmailCode, setScreen }: Props) {
  const t = useT();
  const form = useForm<AuthFields>({ defaultValues: { invitedEmail, password: '' } });
  const { setValue } = form;
  const { disabled, error, warning, loading, clearFieldError, onSignIn } = useEmailSignIn({
    form,
    emailField: FieldNameType.INVITED_EMAIL,
    referral: { code: inviteEmailCode, type: SIGNUP_REF_TYPE.EMAIL },
    setScreen,
  });

  useEffect(() => setValue(FieldNameType.INVITED_EMAIL, invitedEmail), [setValue, invitedEmail]);
  useEffect(() => {
    const { signIn, actions } = useAuthController.getState();
    if (!signIn.password) return;
    setValue(FieldNameType.PASSWORD, signIn.password);
    actions.setSignInInfo({ email: '', password: '' });
  }, [setValue]);

  return (
    <PanelScroll endsWithFields>
      <SubHeader title="auth:text_log_in_to_talvimo" description="auth:text_welcome_description" />
      <LoginWithSocial onSetData={() => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_SOCIAL)} />
      {warning !== '' && <HelperText type="warning" variant="filler" text={warning} />}
      <TextInputV45 label={t('auth:input_label_invited_email')} value={invitedEmail} editable={false} />
      <InputPassword
        useFormData={form}
        signingInError={error}
        loading={loading}
        clearFieldError={clearFieldError}
        onSignIn={onSignIn}
      />
      <View>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="sign_in.btn_login"
          disabled={disabled}
          onPress={onSignIn}
        >
          auth:text_log_in
        </ButtonV45.Primary>
        <View style={tw('pt-tiny -mb-small')}>
          <TextLink
            label="auth:btn_forgot_password"
            onPress={() => rootNavigation.navigate(authRouteNames.forgotPassword)}
          />
          <TextLink
            label="auth:text_log_in_to_another_account"
            onPress={() => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL)}
          />
        </View>
      </View>
    </PanelScroll>
  );
}
