import { useEffect, useState } from 'react';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import type { FormData } from '../../../components/auth/formData';
import { PanelActions } from '../../../components/auth/PanelActions';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { authErrors, FieldNameType } from '../../../config/authConstants';
import type { Refusal } from '../../../store/session/actions/sessionTypes';
import { isRefusal } from '../../../utils/isRefusal';
import { InputEmail } from '../InputEmail';
import { SubHeader } from '../SubHeader';
import { askForVerification } from './askForVerification';
import { useForgotPassword } from './forgotPasswordStore';
import { goToSignIn } from './goToSignIn';

const { EMAIL, CODE, NEW_PASSWORD, CONFIRM_PASSWORD } = FieldNameType;
const ofNextStep = [CODE, NEW_PASSWORD, CONFIRM_PASSWORD] as const;

interface EmailInputViewProps {
  useFormData: FormData;
  onBack: () => void;
}

/** Asks for which account the password was forgotten. */
export function EmailInputView({ useFormData: form, onBack }: EmailInputViewProps) {
  const { setError, clearErrors, trigger } = form;
  const { errorRequest, loadingRequest, actions } = useForgotPassword();
  const [isUnanswered, setUnanswered] = useState(false);

  useEffect(() => {
    if (errorRequest) setError(EMAIL, { type: 'validate', message: errorRequest });
    else clearErrors(EMAIL);
  }, [errorRequest, setError, clearErrors]);

  const explain = (failure: Refusal) => {
    const { code, meta } = failure;
    if (!isRefusal(failure)) setUnanswered(true); // nothing is wrong with the address
    else if (code === authErrors.USER_EMAIL_NOT_VERIFIED) askForVerification(form.getValues(EMAIL));
    else if (meta?.message) setError(EMAIL, { type: 'validate', message: meta.message });
    else actions.setErrorRequest();
  };

  const send = () => {
    const email = form.getValues(EMAIL)?.trim();
    if (form.getFieldState(EMAIL).error?.message || loadingRequest) return;
    if (!email) {
      void trigger(EMAIL, { shouldFocus: true });
      return;
    }
    for (const name of ofNextStep) form.setValue(name, '');
    clearErrors(ofNextStep);
    setUnanswered(false);
    void actions.requestResetPassword(email, explain);
  };

  return (
    <>
      <PanelScroll isFull>
        <SubHeader
          title="auth:forgot_password:reset_password:title"
          description="auth:forgot_password:reset_password:description"
          onBack={onBack}
        />
        <InputEmail
          useFormData={form}
          testID="forgot_password.require_email"
          returnKeyType="send"
          loading={loadingRequest}
          onChange={() => void trigger(EMAIL)}
          onSubmit={send}
        />
        {isUnanswered && (
          <HelperText type="error" variant="filler" useI18n text="common:text_error_message" />
        )}
      </PanelScroll>
      <PanelActions
        testID="forgot_password.send"
        label="auth:forgot_password:reset_password:button_reset_pass"
        loading={loadingRequest}
        onPress={send}
        linkLabel="auth:text_log_in_to_another_account"
        onPressLink={goToSignIn}
      />
    </>
  );
}
