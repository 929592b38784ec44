import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { ConfirmationCodeInput } from '../../../components/auth/ConfirmationCodeInput';
import type { FormData } from '../../../components/auth/formData';
import { NewPasswordInput } from '../../../components/auth/NewPasswordInput';
import { PanelActions } from '../../../components/auth/PanelActions';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { isGoodPassword } from '../../../components/auth/passwordRules';
import { ResendLink } from '../../../components/auth/ResendLink';
import { useCountdown } from '../../../components/auth/useCountdown';
import { authErrors, CONFIRMATION_CODE_DIGIT_LENGTH, FieldNameType } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { Sensitive } from '../../../platform/sessionRecording';
import { showToastError } from '../../../store/modalStore';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { showFailure } from '../../../store/showFailure';
import { isRefusal } from '../../../utils/isRefusal';
import { SubHeader } from '../SubHeader';
import { askForVerification } from './askForVerification';
import { ConfirmInputPassword } from './ConfirmInputPassword';
import { useForgotPassword } from './forgotPasswordStore';
import { goToSignIn } from './goToSignIn';

const { EMAIL, CODE, NEW_PASSWORD, CONFIRM_PASSWORD } = FieldNameType;
const pause = 60;

interface CodeInputViewProps {
  useFormData: FormData;
  onBack: () => void;
}

/** Takes the code of the e-mail together with the new password. */
export function CodeInputView({ useFormData: form, onBack }: CodeInputViewProps) {
  const t = useT();
  const { control, getValues, getFieldState, setFocus, setValue, setError, clearErrors, trigger } = form;
  const { errorConfirm, warningConfirm, loadingConfirm, actions } = useForgotPassword();
  const [email, code = ''] = useWatch({ control, name: [EMAIL, CODE] });
  const [seconds, setSeconds] = useCountdown(pause);
  const [hasPressed, setPressed] = useState(false);
  const isCodeShort = hasPressed && code.length !== CONFIRMATION_CODE_DIGIT_LENGTH;
  const codeError = errorConfirm || (isCodeShort ? t('auth:text_err_code') : '');

  const explain = (failure: Refusal) => {
    if (!isRefusal(failure)) {
      setSeconds(0); // no e-mail is on its way
      showFailure(failure);
      return;
    }
    const message = failure.meta?.message || t('common:text_error_message');
    switch (failure.code) {
      case authErrors.USER_EMAIL_NOT_VERIFIED:
        askForVerification(getValues(EMAIL));
        return;
      case authErrors.LIMIT_EXCEED:
      case authErrors.EMAIL_LIMIT_EXCEED:
        actions.setWarningConfirm(message);
        return;
      case authErrors.USER_NOT_FOUND: {
        const unknown = t('auth:text_err_user_not_exist');
        setError(EMAIL, { type: 'validate', message: unknown });
        showToastError({ meta: { message: unknown } });
        return;
      }
      default:
        actions.setErrorRequest(message);
        showToastError(failure); // the field that will show it is on the step before
    }
  };

  const resend = () => {
    if (seconds > 0 || !email || loadingConfirm || getFieldState(EMAIL).error) return;
    setValue(CODE, '');
    clearErrors(CODE);
    setPressed(false);
    actions.setErrorConfirm();
    setSeconds(pause);
    void actions.requestResetPassword(email, explain);
  };

  const validateConfirmPassword = async () => {
    await trigger(CONFIRM_PASSWORD);
    const [password, again] = getValues([NEW_PASSWORD, CONFIRM_PASSWORD]);
    if (!again || again === password) return;
    setError(CONFIRM_PASSWORD, {
      type: 'validate',
      message: t('auth:text_err_confirm_password_not_matched'),
    });
  };

  const onConfirmForgotPassword = async () => {
    setPressed(true);
    setValue(CONFIRM_PASSWORD, getValues(CONFIRM_PASSWORD), { shouldTouch: true });
    const [password = '', again = ''] = getValues([NEW_PASSWORD, CONFIRM_PASSWORD]);
    if (!password.trim()) await trigger(NEW_PASSWORD);
    if (!again.trim()) await trigger(CONFIRM_PASSWORD);
    if (!email || loadingConfirm || code.length !== CONFIRMATION_CODE_DIGIT_LENGTH) return;
    if (!isGoodPassword(password)) setFocus(NEW_PASSWORD); // it shows which rules are broken
    else if (again !== password) setFocus(CONFIRM_PASSWORD);
    else if (![EMAIL, CODE, NEW_PASSWORD, CONFIRM_PASSWORD].some((name) => getFieldState(name).error)) {
      Keyboard.dismiss();
      await actions.confirmForgotPassword({ code, email, password });
    }
  };

  return (
    <>
      <PanelScroll isFull>
        <View style={tw('gap-tiny')}>
          <SubHeader
            title="auth:forgot_password:change_password:title"
            description="auth:forgot_password:change_password:description"
            onBack={onBack}
          />
          <Sensitive>
            <TextComponentV45.BodyMSemiBold className="text-center">{email}</TextComponentV45.BodyMSemiBold>
          </Sensitive>
        </View>
        <View style={tw('gap-small')}>
          <ConfirmationCodeInput
            useFormData={form}
            isError={codeError !== ''}
            onChangeText={() => actions.setErrorConfirm()}
            onSubmit={() => setFocus(NEW_PASSWORD)}
          />
          {codeError !== '' && <HelperText type="error" text={codeError} className="justify-center" />}
        </View>
        {warningConfirm ? (
          <HelperText type="warning" variant="filler" text={warningConfirm} className="self-center" />
        ) : (
          <ResendLink seconds={seconds} onPress={resend} />
        )}
        <NewPasswordInput
          useFormData={form}
          inputName={NEW_PASSWORD}
          loading={loadingConfirm}
          label="auth:forgot_password:change_password:label_new_password"
          placeholder="auth:forgot_password:change_password:new_password_placeholder"
          onValidateValue={() => void validateConfirmPassword()}
          onSubmit={() => setFocus(CONFIRM_PASSWORD)}
        />
        <ConfirmInputPassword
          useFormData={form}
          loading={loadingConfirm}
          onValidateValue={() => void validateConfirmPassword()}
          onSubmit={() => void onConfirmForgotPassword()}
        />
      </PanelScroll>
      <PanelActions
        label="auth:forgot_password:reset_password:button_reset_pass"
        loading={loadingConfirm}
        onPress={() => void onConfirmForgotPassword()}
        linkLabel="auth:text_log_in_to_another_account"
        onPressLink={goToSignIn}
      />
    </>
  );
}
