import { useController } from 'react-hook-form';

import { TextInputV45 } from '../../baseComponents/v4.5/Input/TextInputV45';
import { FieldNameType } from '../../config/authConstants';
import { t, useT } from '../../locales/i18n';
import { fullNameRegex } from '../../utils/regexes';
import type { FormData } from './formData';

/** What is wrong with a person's name, or nothing. */
export function validateFullName(name: string) {
  if (!name) return t('auth:text_err_full_name_required');
  if (name.length < 3 || name.length > 64) return t('profile:fullname_rule:character_length');
  if (/[0-9]/.test(name)) return t('profile:fullname_rule:not_allow_number');
  if (!fullNameRegex.test(name)) return t('profile:fullname_rule:not_allow_special_character');
  return undefined;
}

interface InputFullNameProps {
  useFormData: FormData;
  loading?: boolean;
}

export function InputFullName({ useFormData: { control, trigger }, loading = false }: InputFullNameProps) {
  const translate = useT();
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.FULL_NAME,
    defaultValue: '',
    rules: { validate: (value = '') => validateFullName(value) ?? true },
  });
  return (
    <TextInputV45
      ref={field.ref}
      testID="sign_up.input_full_name"
      label={translate('auth:input_label_full_name')}
      placeholder={translate('auth:input_label_full_name_placeholder')}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="name"
      keyboardType="email-address"
      autoHighlightBorder
      editable={!loading}
      value={field.value}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        void trigger(FieldNameType.FULL_NAME);
      }}
    />
  );
}
