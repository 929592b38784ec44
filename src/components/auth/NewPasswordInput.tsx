import { type Ref, useState } from 'react';
import { useController } from 'react-hook-form';
import { View } from 'react-native';

import { type FieldHandle, TextInputV45 } from '../../baseComponents/v4.5/Input/TextInputV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { FieldNameType } from '../../config/authConstants';
import { type TextKey, useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { Sensitive } from '../../platform/sessionRecording';
import type { FormData } from './formData';
import { validateRules } from './passwordRules';
import { PasswordValidation } from './PasswordValidation';

const { PASSWORD, NEW_PASSWORD, CONFIRM_PASSWORD } = FieldNameType;

interface NewPasswordInputProps {
  useFormData: FormData;
  inputName?: typeof PASSWORD | typeof NEW_PASSWORD;
  loading?: boolean;
  label?: TextKey;
  placeholder?: TextKey;
  inputRef?: Ref<FieldHandle>;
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
  inputRef,
  onValidateValue,
  onSubmit,
}: NewPasswordInputProps) {
  const t = useT();
  const spoken = useSpoken();
  const [isHidden, setHidden] = useState(true);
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
    <Sensitive>
      <View style={tw(isFocused && 'z-10')}>
        {isFocused && <PasswordValidation form={validateRules(password)} />}
        <TextInputV45
          inputRef={inputRef}
          testID={`new_password.${inputName}`}
          label={t(label)}
          placeholder={t(placeholder)}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="new-password"
          textContentType="newPassword"
          passwordRules="minlength: 8; maxlength: 20; required: upper; required: lower; required: digit; required: [-!@#$%];"
          returnKeyType={onSubmit ? 'next' : 'done'}
          submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
          isFocus={isFocused}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          editable={!loading}
          secureTextEntry={isHidden}
          rightIcon={isHidden ? 'iconEyeOff' : 'iconEyeOutlined'}
          rightIconLabel={spoken(isHidden ? 'showPassword' : 'hidePassword')}
          onPressRightIcon={() => setHidden(!isHidden)}
          value={password}
          errorText={fieldState.error?.message}
          onChangeText={change}
          onSubmitEditing={onSubmit}
        />
      </View>
    </Sensitive>
  );
}
