import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { FormData } from '../../../components/auth/formData';
import type { PanelProps, SignInPanel } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { TextLink } from '../../../components/auth/TextLink';
import { LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { SIGNUP_REF_TYPE } from '../../../config/sharedConstants/commonCodes';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { SubHeader } from '../SubHeader';
import { InputPassword } from './InputPassword';
import { LoginWithSocial } from './LoginWithSocial';
import type { useEmailSignIn } from './useEmailSignIn';

interface SignInFormProps extends PanelProps<SignInPanel> {
  form: FormData;
  signIn: ReturnType<typeof useEmailSignIn>;
  /** Of the e-mail that invited the member, whichever way the sign-in goes. */
  inviteEmailCode?: string;
  /** The place that a link invites to, in place of the app's description. */
  place?: ReactNode;
  /** The address. */
  children: ReactNode;
  /** Another way on, below the others. */
  footer?: ReactNode;
}

/** What both panels that take a password have around their address. */
export function SignInForm({
  form,
  signIn,
  inviteEmailCode,
  place,
  setScreen,
  children,
  footer,
}: SignInFormProps) {
  const { disabled, error, warning, loading, clearFieldError, onSignIn } = signIn;
  return (
    <PanelScroll endsWithFields>
      <SubHeader
        title="auth:text_log_in_to_talvimo"
        description="auth:text_welcome_description"
        hideDescription={Boolean(place)}
      />
      {place}
      <LoginWithSocial
        inviteEmailCode={inviteEmailCode}
        type={inviteEmailCode && SIGNUP_REF_TYPE.EMAIL}
        onSetData={() => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_SOCIAL)}
      />
      {warning !== '' && <HelperText type="warning" variant="filler" text={warning} />}
      {children}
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
          {footer}
        </View>
      </View>
    </PanelScroll>
  );
}
