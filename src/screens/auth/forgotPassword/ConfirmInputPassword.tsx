import { useController } from 'react-hook-form';

import type { FormData } from '../../../components/auth/formData';
import { PasswordField } from '../../../components/auth/PasswordField';
import { FieldNameType } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';

interface ConfirmInputPasswordProps {
  useFormData: FormData;
  loading?: boolean;
  onValidateValue?: () => void;
  onSubmit?: () => void;
}

/** The new password once more. */
export function ConfirmInputPassword({
  useFormData: { control },
  loading = false,
  onValidateValue,
  onSubmit,
}: ConfirmInputPasswordProps) {
  const t = useT();
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.CONFIRM_PASSWORD,
    defaultValue: '',
    rules: { required: t('auth:text_err_password_blank') },
  });
  // While the first field is being filled, this one has had no chance yet.
  const isDue = fieldState.isTouched || Boolean(field.value);
  return (
    <PasswordField
      inputRef={field.ref}
      testID="new_password.confirmPassword"
      label={t('auth:forgot_password:change_password:label_confirm_new_password')}
      placeholder={t('auth:forgot_password:change_password:confirm_new_password_placeholder')}
      autoComplete="new-password"
      textContentType="newPassword"
      returnKeyType="done"
      autoHighlightBorder
      editable={!loading}
      value={field.value}
      errorText={isDue ? fieldState.error?.message : undefined}
      onChangeText={(text) => {
        field.onChange(text);
        onValidateValue?.();
      }}
      onSubmitEditing={onSubmit}
    />
  );
}
