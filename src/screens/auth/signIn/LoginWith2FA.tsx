import { useEffect, useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ConfirmationCodeInput } from '../../../components/auth/ConfirmationCodeInput';
import type { AuthFields } from '../../../components/auth/formData';
import { PanelActions } from '../../../components/auth/PanelActions';
import type { PanelProps, SignInPanel } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { useBackPress } from '../../../components/auth/useBackPress';
import {
  CONFIRMATION_CODE_DIGIT_LENGTH,
  FieldNameType,
  LOGIN_IN_COMPONENT,
  TwoFactorType,
} from '../../../config/authConstants';
import { useLoginWithOtp } from '../../../store/session/loginWithOtpStore';
import { ResendCode } from './ResendCode';

/** Asks for the second factor: a code from an authenticator app or an e-mail. */
export function LoginWith2FA({ setScreen }: PanelProps<SignInPanel>) {
  const form = useForm<AuthFields>({ defaultValues: { code: '' } });
  const { methods, session, loading, warningContent, errorMessage, actions, reset } = useLoginWithOtp();
  const code = useWatch({ control: form.control, name: FieldNameType.CODE }) ?? '';
  const [tried, setTried] = useState<string>();
  const hasChallenge = session !== '' && methods.length > 0;

  useEffect(() => {
    if (!hasChallenge) form.setValue(FieldNameType.CODE, '');
  }, [hasChallenge, form]);

  const isWrong = errorMessage !== '' && tried === code; // until it is changed
  const disabled = code.length !== CONFIRMATION_CODE_DIGIT_LENGTH || isWrong;
  const onLogin = () => {
    if (disabled) return;
    Keyboard.dismiss();
    setTried(code);
    void actions.loginWithOtp({ otp: code, session });
  };

  const onBackToLogin = () => {
    reset();
    setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL);
  };
  useBackPress(onBackToLogin);

  return (
    <>
      <PanelScroll isFull>
        <View style={tw('gap-tiny')}>
          <TextComponentV45.H4SemiBold role="heading" useI18n className="text-center">
            auth:login_with_2fa:title
          </TextComponentV45.H4SemiBold>
          <TextComponentV45.BodyMRegular useI18n className="text-center px-extraLarge">
            auth:login_with_2fa:description
          </TextComponentV45.BodyMRegular>
        </View>
        <ConfirmationCodeInput useFormData={form} isError={isWrong} onSubmit={onLogin} />
        {isWrong && <HelperText type="error" text={errorMessage} className="justify-center" />}
        {methods.includes(TwoFactorType.EMAIL) && !isWrong && (
          <TextComponentV45.BodyMRegular
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            auth:text_code_expire
          </TextComponentV45.BodyMRegular>
        )}
        {warningContent ? (
          <HelperText type="warning" variant="filler" text={warningContent} className="self-center" />
        ) : (
          <ResendCode key={session} />
        )}
      </PanelScroll>
      <PanelActions
        label="auth:text_log_in"
        loading={loading}
        disabled={disabled}
        onPress={onLogin}
        linkLabel="auth:text_log_in_to_another_account"
        onPressLink={onBackToLogin}
      />
    </>
  );
}
