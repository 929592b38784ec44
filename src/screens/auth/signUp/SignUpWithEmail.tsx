import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { AuthFields } from '../../../components/auth/formData';
import { NewPasswordInput } from '../../../components/auth/NewPasswordInput';
import type { PanelProps, SignUpPanel, SignUpParams } from '../../../components/auth/panels';
import { FieldNameType, SIGN_UP_COMPONENTS } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { InputFullName } from '../InputFullName';
import { InputUserName } from '../InputUserName';
import { SignUpForm } from '../SignUpForm';
import { InputNewEmail } from './InputNewEmail';
import { LoginWithInvitedEmailText } from './LoginWithInvitedEmailText';
import { useEmailSignUp } from './useEmailSignUp';

interface SignUpWithEmailProps extends PanelProps<SignUpPanel> {
  loading: boolean;
  params: SignUpParams;
}

export function SignUpWithEmail({ loading, params, setScreen }: SignUpWithEmailProps) {
  const t = useT();
  const { invitedEmail = '', inviteEmailCode } = params;
  // The invited address also suggests a username.
  const form = useForm<AuthFields>({
    defaultValues: { email: invitedEmail, userName: '', fullName: '', password: '' },
  });
  const { isInvited, invitedEmailError, isAsking, onSignUp } = useEmailSignUp({
    form,
    params,
    loading,
    setScreen,
  });
  return (
    <SignUpForm
      title="auth:text_sign_up_for_talvimo"
      description="auth:text_sign_up_with_email_screen_description"
      placeDescription="auth:text_sign_up_with_email_screen_description"
      isInvited={isInvited}
      loading={loading || isAsking}
      onBack={() => setScreen(SIGN_UP_COMPONENTS.GENERAL_SIGN_UP)}
      onSubmit={onSignUp}
      footer={
        isInvited && (
          <View style={tw('-my-small')}>
            <LoginWithInvitedEmailText {...{ inviteEmailCode, invitedEmail }} />
          </View>
        )
      }
    >
      {isInvited ? (
        <TextInputV45
          testID="sign_up.input_invited_email"
          label={t('auth:input_label_invited_email')}
          editable={false}
          value={invitedEmail}
          errorText={invitedEmailError}
        />
      ) : (
        <InputNewEmail useFormData={form} />
      )}
      <InputUserName useFormData={form} />
      <InputFullName useFormData={form} onSubmit={() => form.setFocus(FieldNameType.PASSWORD)} />
      <NewPasswordInput useFormData={form} loading={loading} />
    </SignUpForm>
  );
}
