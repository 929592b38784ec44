import { useEffect } from 'react';
import { useForm } from 'react-hook-form';

import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import type { AuthFields } from '../../../components/auth/formData';
import type { InvitationParams, PanelProps, SignInPanel } from '../../../components/auth/panels';
import { TextLink } from '../../../components/auth/TextLink';
import { FieldNameType, LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { useT } from '../../../locales/i18n';
import { SignInForm } from './SignInForm';
import { useEmailSignIn } from './useEmailSignIn';

type Props = PanelProps<SignInPanel> & InvitationParams;

/** For a member whom an e-mail has invited to a community: the address is given. */
export function LoginWithInvitedEmail({ invitedEmail = '', inviteEmailCode, setScreen }: Props) {
  const t = useT();
  const form = useForm<AuthFields>({ defaultValues: { invitedEmail, password: '' } });
  const { setValue } = form;
  const signIn = useEmailSignIn({
    form,
    emailField: FieldNameType.INVITED_EMAIL,
    referral: { code: inviteEmailCode, type: SIGNUP_REF_TYPE.EMAIL },
    setScreen,
  });
  useEffect(() => setValue(FieldNameType.INVITED_EMAIL, invitedEmail), [setValue, invitedEmail]);

  return (
    <SignInForm
      form={form}
      signIn={signIn}
      inviteEmailCode={inviteEmailCode}
      setScreen={setScreen}
      footer={
        <TextLink
          label="auth:text_log_in_to_another_account"
          onPress={() => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL)}
        />
      }
    >
      <TextInputV45 label={t('auth:input_label_invited_email')} value={invitedEmail} editable={false} />
    </SignInForm>
  );
}
