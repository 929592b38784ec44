import { useWatch } from 'react-hook-form';

import { userApi } from '../../../api/userApi';
import type { FormData } from '../../../components/auth/formData';
import { usePausedCheck } from '../../../components/auth/usePausedCheck';
import { FieldNameType } from '../../../config/authConstants';
import { t } from '../../../locales/i18n';
import { emailRegex } from '../../../utils/regexes';
import { InputEmail } from '../InputEmail';

const { EMAIL, USER_NAME } = FieldNameType;

/** The address of a new account. It asks the service whether it may be used. */
export function InputNewEmail({ useFormData: form }: { useFormData: FormData }) {
  const email = useWatch({ control: form.control, name: EMAIL }) ?? '';
  const isChecking = usePausedCheck({
    value: email,
    isValid: emailRegex.test(email),
    ask: userApi.checkEmailExist,
    tell: ({ data, meta }) => {
      if (data === true) form.clearErrors(EMAIL);
      else {
        const message = meta?.message || t('auth:text_err_email_exist');
        form.setError(EMAIL, { type: 'validate', message });
      }
    },
  });
  return (
    <InputEmail
      useFormData={form}
      testID="sign_up.input_email"
      textContentType="emailAddress"
      returnKeyType="next"
      submitBehavior="submit"
      loading={isChecking}
      onChange={() => void form.trigger(EMAIL)}
      onSubmit={() => form.setFocus(USER_NAME)}
    />
  );
}
