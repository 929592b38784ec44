import { useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';

import { tw } from '../../baseComponents/v4.5/tw';
import { FieldNameType } from '../../config/authConstants';
import { type TextKey, useT } from '../../locales/i18n';
import type { FormData } from './formData';
import { PasswordField } from './PasswordField';
import { PasswordValidation } from './PasswordValidation';

const { PASSWORD, NEW_PASSWORD, CONFIRM_PASSWORD } = FieldNameType;

interface NewPasswordInputProps {
  useFormData: FormData;
  inputName?: typeof PASSWORD | typeof NEW_PASSWORD;
  loading?: boolean;
  label?: TextKey;
  placeholder?: TextKey;
  /** Shows the rules below the field, where there is no room above it. */
  hasRulesBelow?: boolean;
  /** Is told of each change of a password that is typed twice. */
  onValidateValue?: () => void;
  onSubmit?: () => void;
}

/** Where a password is chosen. It shows the rules while they matter; forms ask `isGoodPassword` before they send. */
export function NewPasswordInput({
  useFormData: { control, getValues, setError, clearErrors, trigger },
  inputName = PASSWORD,
  loading = false,
  label = 'auth:input_label_password',
  placeholder = 'auth:input_label_password_placeholder',
  hasRulesBelow,
  onValidateValue,
  onSubmit,
}: NewPasswordInputProps) {
  const t = useT();
  const [isFocused, setFocused] = useState(false);
  const { field, fieldState } = useController({
    control,
    name: inputName,
    defaultValue: '',
    rules: { required: t('auth:text_err_password_blank') },
  });
  const password = field.value ?? '';

  const change = (text: string) => {
    field.onChange(text);
    if (inputName === NEW_PASSWORD) {
      if (text === getValues(CONFIRM_PASSWORD)) clearErrors(CONFIRM_PASSWORD);
      else {
        const message = t('auth:text_err_confirm_password_not_matched');
        setError(CONFIRM_PASSWORD, { type: 'validate', message });
      }
      onValidateValue?.();
    }
    void trigger(inputName);
  };

  return (
    <View style={tw(isFocused ? 'z-10' : 'z-0')}>
      {isFocused && <PasswordValidation password={password} isBelow={hasRulesBelow} />}
      <PasswordField
        inputRef={field.ref}
        testID={`new_password.${inputName}`}
        label={t(label)}
        placeholder={t(placeholder)}
        autoComplete="new-password"
        textContentType="newPassword"
        passwordRules="minlength: 8; maxlength: 20; required: upper; required: lower; required: digit; required: [-!@#$%];"
        returnKeyType={onSubmit ? 'next' : 'done'}
        submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
        isFocus={isFocused}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        editable={!loading}
        value={password}
        errorText={fieldState.error?.message}
        onChangeText={change}
        onSubmitEditing={onSubmit}
      />
    </View>
  );
}
