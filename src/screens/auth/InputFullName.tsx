import { useController } from 'react-hook-form';

import { TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import type { FormData } from '../../components/auth/formData';
import { validateFullName } from '../../components/auth/names';
import { FieldNameType } from '../../config/authConstants';
import { useT } from '../../locales/i18n';

interface InputFullNameProps {
  useFormData: FormData;
  loading?: boolean;
  /** Where the form goes on from here, if it does. */
  onSubmit?: () => void;
}

export function InputFullName({
  useFormData: { control, trigger },
  loading = false,
  onSubmit,
}: InputFullNameProps) {
  const t = useT();
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.FULL_NAME,
    defaultValue: '',
    rules: { validate: (value = '') => validateFullName(value) ?? true },
  });
  return (
    <TextInputV45
      inputRef={field.ref}
      testID="sign_up.input_full_name"
      label={t('auth:input_label_full_name')}
      placeholder={t('auth:input_label_full_name_placeholder')}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="name"
      keyboardType="email-address"
      returnKeyType={onSubmit ? 'next' : 'done'}
      submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
      autoHighlightBorder
      editable={!loading}
      value={field.value}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        void trigger(FieldNameType.FULL_NAME);
      }}
      onSubmitEditing={onSubmit}
    />
  );
}
