import { useController } from 'react-hook-form';

import { TextInputV45, type TextInputV45Props } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import type { FormData } from '../../components/auth/formData';
import { FieldNameType } from '../../config/authConstants';
import { useT } from '../../locales/i18n';
import { emailRegex } from '../../utils/regexes';

interface InputEmailProps extends Pick<
  TextInputV45Props,
  'testID' | 'textContentType' | 'returnKeyType' | 'submitBehavior' | 'editable' | 'loading'
> {
  useFormData: FormData;
  /** What is wrong with the form as a whole. It is written elsewhere and only marks the field. */
  formError?: string;
  /** Is told of each change, once the form has it. */
  onChange: () => void;
  onSubmit?: () => void;
}

/** The address of an account. */
export function InputEmail({
  useFormData: { control },
  formError,
  onChange,
  onSubmit,
  ...rest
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
      inputRef={field.ref}
      label={t('auth:input_label_email')}
      placeholder={t('auth:input_label_email_placeholder')}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
      textContentType="username"
      autoHighlightBorder
      {...rest}
      value={field.value}
      errorText={message || formError}
      isShowErrorText={Boolean(message)}
      onChangeText={(text) => {
        field.onChange(text.trim());
        onChange();
      }}
      onSubmitEditing={onSubmit}
    />
  );
}
