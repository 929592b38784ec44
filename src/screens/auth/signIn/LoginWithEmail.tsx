import { useEffect, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { dimension } from '../../../baseComponents/dimension';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/Input/HelperText';
import type { FieldHandle } from '../../../baseComponents/v4.5/Input/TextInputV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { AuthFields } from '../../../components/auth/formData';
import { ComRefBlock } from '../../../components/auth/ComRefBlock';
import { InputPassword } from '../../../components/auth/InputPassword';
import { LoginWithSocial } from '../../../components/auth/LoginWithSocial';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { SubHeader } from '../../../components/auth/SubHeader';
import { TextLink } from '../../../components/auth/TextLink';
import { FieldNameType, LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { rootNavigation } from '../../../navigation/navigation';
import { authRouteNames } from '../../../navigation/routeNames';
import { useAuthController } from '../../../store/session/authController';
import { useAuthenWithReferralStore } from '../../../store/session/authenWithReferralStore';
import { InputEmail } from './InputEmail';
import { isReferredToPlace } from './isReferredToPlace';
import type { PanelProps } from './panels';
import { useEmailSignIn } from './useEmailSignIn';

export function LoginWithEmail({ setScreen }: PanelProps) {
  const form = useForm<AuthFields>({ defaultValues: { email: '', password: '' } });
  const { setValue } = form;
  const passwordRef = useRef<FieldHandle>(null);
  const { referralInfo, referralCode, type } = useAuthenWithReferralStore();
  const { disabled, error, warning, loading, hasPassword, clearFieldError, onSignIn } = useEmailSignIn({
    form,
    emailField: FieldNameType.EMAIL,
    referral: { code: referralCode, type },
    setScreen,
  });
  const hasPlace = isReferredToPlace(type) && Boolean(referralInfo?.group?.id);

  // What was typed before the address had to be confirmed.
  useEffect(() => {
    const { signIn, actions } = useAuthController.getState();
    if (!signIn.email || !signIn.password) return;
    setValue(FieldNameType.EMAIL, signIn.email);
    setValue(FieldNameType.PASSWORD, signIn.password);
    actions.setSignInInfo({ email: '', password: '' });
  }, [setValue]);

  return (
    <PanelScroll endsWithFields>
      <SubHeader
        title="auth:text_log_in_to_talvimo"
        description="auth:text_welcome_description"
        hideDescription={hasPlace}
      />
      {hasPlace && (
        <>
          <TextComponentV45.BodyMRegular useI18n className="text-center">
            auth:text_sign_up_for_talvimo_description
          </TextComponentV45.BodyMRegular>
          <ComRefBlock comInfo={referralInfo} widthCover={dimension.deviceWidth - 66} />
        </>
      )}
      <LoginWithSocial onSetData={() => setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_SOCIAL)} />
      {warning !== '' && <HelperText type="warning" variant="filler" text={warning} />}
      <InputEmail
        useFormData={form}
        signingInError={error}
        loading={loading}
        clearFieldError={clearFieldError}
        onSubmitEmail={() => (hasPassword ? onSignIn() : passwordRef.current?.focus())}
      />
      <InputPassword
        inputPasswordRef={passwordRef}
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
        </View>
      </View>
    </PanelScroll>
  );
}
