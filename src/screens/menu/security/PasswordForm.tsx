import { useController } from 'react-hook-form';

import type { FieldName, FormData } from '../../../components/auth/formData';
import { PasswordField } from '../../../components/auth/PasswordField';
import { type TextKey, useT } from '../../../locales/i18n';

interface PasswordFormProps {
  useFormData: FormData;
  inputName: FieldName;
  label?: TextKey;
  placeholder?: TextKey;
  isNew?: boolean;
  loading?: boolean;
  /** After each change, once the form has it. */
  onValidateValue: () => void;
}

/** One password among others of a form. */
export function PasswordForm(props: PasswordFormProps) {
  const { useFormData, inputName, isNew = false, loading, onValidateValue } = props;
  const { label = 'auth:input_label_password', placeholder = 'auth:input_label_password_placeholder' } =
    props;
  const t = useT();
  const { field, fieldState } = useController({
    control: useFormData.control,
    name: inputName,
    defaultValue: '',
  });
  return (
    <PasswordField
      inputRef={field.ref}
      testID={`change_password.${inputName}`}
      label={t(label)}
      placeholder={t(placeholder)}
      autoComplete={isNew ? 'new-password' : 'current-password'}
      textContentType={isNew ? 'newPassword' : 'password'}
      autoHighlightBorder
      editable={!loading}
      value={field.value}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        onValidateValue();
      }}
    />
  );
}
