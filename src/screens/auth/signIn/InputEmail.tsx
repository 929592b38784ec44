import { useController } from 'react-hook-form';

import { TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import type { FieldName, FormData } from '../../../components/auth/formData';
import { FieldNameType } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { emailRegex } from '../../../utils/regexes';

interface InputEmailProps {
  useFormData: FormData;
  /** What is wrong with the sign-in as a whole. It is written under the password. */
  signingInError?: string;
  loading?: boolean;
  clearFieldError: (name: FieldName) => void;
  onSubmitEmail: () => void;
}

export function InputEmail({
  useFormData: { control },
  signingInError,
  loading = false,
  clearFieldError,
  onSubmitEmail,
}: InputEmailProps) {
  const t = useT();
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.EMAIL,
    defaultValue: '',
    rules: {
      required: t('auth:text_err_email_blank'),
      pattern: { value: emailRegex, message: t('auth:text_err_email_format') },
    },
  });
  const message = fieldState.error?.message;
  return (
    <TextInputV45
      testID="sign_in.input_email"
      label={t('auth:input_label_email')}
      placeholder={t('auth:input_label_email_placeholder')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      textContentType="username"
      returnKeyType="next"
      submitBehavior="submit"
      autoHighlightBorder
      editable={!loading}
      value={field.value}
      errorText={message || signingInError}
      isShowErrorText={Boolean(message)}
      onChangeText={(text) => {
        field.onChange(text.trim());
        clearFieldError(FieldNameType.EMAIL);
      }}
      onSubmitEditing={onSubmitEmail}
    />
  );
}
