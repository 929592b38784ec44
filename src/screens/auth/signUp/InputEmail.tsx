import { useEffect, useState } from 'react';
import { useController, useWatch } from 'react-hook-form';

import { userApi } from '../../../api/userApi';
import { TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import type { FormData } from '../../../components/auth/formData';
import { FieldNameType } from '../../../config/authConstants';
import { t, useT } from '../../../locales/i18n';
import { emailRegex } from '../../../utils/regexes';

const { EMAIL } = FieldNameType;
const pauseBeforeCheck = 250;

/** The address of a new account. It asks the service whether it may be used. */
export function InputEmail({ useFormData }: { useFormData: FormData }) {
  const translate = useT();
  const { control, setError, clearErrors, trigger } = useFormData;
  const { field, fieldState } = useController({
    control,
    name: EMAIL,
    defaultValue: '',
    rules: {
      required: translate('auth:text_err_email_blank'),
      pattern: { value: emailRegex, message: translate('auth:text_err_email_format') },
    },
  });
  const email = useWatch({ control, name: EMAIL }) ?? '';
  const [checked, setChecked] = useState<string>();

  useEffect(() => {
    if (!emailRegex.test(email)) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setChecked(email);
      const answer = await userApi.checkEmailExist(email).catch(() => undefined);
      if (!isCurrent) return;
      setChecked(undefined);
      if (!answer) return; // the service says it again when the account is made
      if (answer.data === true) clearErrors(EMAIL);
      else {
        const message = answer.meta?.message || t('auth:text_err_email_exist');
        setError(EMAIL, { type: 'validate', message });
      }
    }, pauseBeforeCheck);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [email, setError, clearErrors]);

  return (
    <TextInputV45
      inputRef={field.ref}
      testID="sign_up.input_email"
      label={translate('auth:input_label_email')}
      placeholder={translate('auth:input_label_email_placeholder')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      textContentType="emailAddress"
      autoHighlightBorder
      loading={checked !== undefined && checked === email}
      value={email}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text.trim());
        void trigger(EMAIL);
      }}
    />
  );
}
