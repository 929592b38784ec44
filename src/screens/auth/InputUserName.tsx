import { useRef, useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { Platform } from 'react-native';

import { userApi } from '../../api/userApi';
import { selectText } from '../../baseComponents/v4.5/Input/selectText';
import { type FieldHandle, TextInputV45 } from '../../baseComponents/v4.5/InputForm/TextInputV45';
import type { FormData } from '../../components/auth/formData';
import { validateUserName } from '../../components/auth/names';
import { usePausedCheck } from '../../components/auth/usePausedCheck';
import { FieldNameType } from '../../config/authConstants';
import { t, useT } from '../../locales/i18n';
import { suggestUsernameFromEmail } from '../../store/session/signUpHelpers';

const { EMAIL, USER_NAME, FULL_NAME } = FieldNameType;

interface InputUserNameProps {
  useFormData: FormData;
  loading?: boolean;
}

export function InputUserName({ useFormData, loading = false }: InputUserNameProps) {
  const translate = useT();
  const { control, setError, clearErrors, setValue, setFocus, getFieldState, getValues, trigger } =
    useFormData;
  const { field, fieldState } = useController({
    control,
    name: USER_NAME,
    defaultValue: '',
    rules: { validate: (value = '') => validateUserName(value) ?? true },
  });
  const input = useRef<FieldHandle>(null);
  const [isFocused, setFocused] = useState(false);
  const username = useWatch({ control, name: USER_NAME }) ?? '';
  const isChecking = usePausedCheck({
    value: username,
    isValid: !validateUserName(username),
    ask: userApi.checkUsernameExist,
    tell: ({ data: isTaken }) => {
      if (isTaken) setError(USER_NAME, { type: 'taken', message: t('auth:text_err_user_name_exist') });
    },
  });

  const suggest = () => {
    const email = (getValues(EMAIL) ?? '').trim();
    if (!email || getFieldState(EMAIL).error?.message || username.trim()) return;
    const suggestion = suggestUsernameFromEmail(email);
    setValue(USER_NAME, suggestion);
    clearErrors(USER_NAME);
    // Who would rather have another name just types it.
    requestAnimationFrame(() => {
      if (getValues(USER_NAME) === suggestion) selectText(input.current, 0, suggestion.length);
    });
  };

  return (
    <TextInputV45
      inputRef={(handle) => {
        field.ref(handle);
        input.current = handle;
      }}
      testID="sign_up.input_username"
      label={translate('auth:input_label_username')}
      placeholder={translate('auth:input_label_username_placeholder')}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete={Platform.OS === 'android' ? 'username-new' : 'username'}
      keyboardType={Platform.OS === 'ios' ? 'email-address' : 'visible-password'}
      returnKeyType="next"
      submitBehavior="submit"
      editable={!loading}
      loading={isChecking}
      value={Platform.OS === 'ios' ? username.toLowerCase() : username}
      style={username !== '' && { textTransform: 'lowercase' }}
      errorText={fieldState.error?.message}
      isFocus={isFocused}
      onFocus={() => {
        setFocused(true);
        suggest();
      }}
      onBlur={() => setFocused(false)}
      onChangeText={(text) => {
        field.onChange(text.trim());
        void trigger(USER_NAME);
      }}
      onSubmitEditing={() => setFocus(FULL_NAME)}
    />
  );
}
