import { useEffect, useState } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { Platform } from 'react-native';

import { userApi } from '../../api/userApi';
import { TextInputV45 } from '../../baseComponents/v4.5/Input/TextInputV45';
import { FieldNameType } from '../../config/authConstants';
import { t, useT } from '../../locales/i18n';
import { suggestUsernameFromEmail } from '../../store/session/signUpHelpers';
import type { FormData } from './formData';
import { validateUserName } from './names';

const { EMAIL, USER_NAME } = FieldNameType;
const pauseBeforeCheck = 250;

interface InputUserNameProps {
  useFormData: FormData;
  loading?: boolean;
  checkDisableSignUp?: () => void;
}

export function InputUserName({ useFormData, loading = false, checkDisableSignUp }: InputUserNameProps) {
  const translate = useT();
  const { control, setError, clearErrors, setValue, getFieldState, getValues, trigger } = useFormData;
  const { field, fieldState } = useController({
    control,
    name: USER_NAME,
    defaultValue: '',
    rules: { validate: (value = '') => validateUserName(value) ?? true },
  });
  const [checked, setChecked] = useState<string>();
  const username = useWatch({ control, name: USER_NAME }) ?? '';
  const isValid = !validateUserName(username);

  useEffect(() => {
    if (!isValid) return undefined;
    let isCurrent = true;
    const timer = setTimeout(async () => {
      setChecked(username);
      const isTaken = await userApi.checkUsernameExist(username).then(
        ({ data }) => data,
        () => false, // the service says it again when the account is made
      );
      if (!isCurrent) return;
      setChecked(undefined);
      if (isTaken) setError(USER_NAME, { type: 'taken', message: t('auth:text_err_user_name_exist') });
    }, pauseBeforeCheck);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [username, isValid, setError]);

  const suggest = () => {
    const email = (getValues(EMAIL) ?? '').trim();
    if (!email || getFieldState(EMAIL).error?.message || username.trim()) return;
    setValue(USER_NAME, suggestUsernameFromEmail(email));
    clearErrors(USER_NAME);
    checkDisableSignUp?.();
  };

  return (
    <TextInputV45
      ref={field.ref}
      testID="sign_up.input_username"
      label={translate('auth:input_label_username')}
      placeholder={translate('auth:input_label_username_placeholder')}
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="username-new"
      keyboardType={Platform.OS === 'ios' ? 'email-address' : 'visible-password'}
      autoHighlightBorder
      editable={!loading}
      loading={isValid && checked === username}
      value={Platform.OS === 'ios' ? username.toLowerCase() : username}
      style={{ textTransform: 'lowercase' }}
      errorText={fieldState.error?.message}
      onFocus={suggest}
      onChangeText={(text) => {
        field.onChange(text.trim());
        void trigger(USER_NAME);
        checkDisableSignUp?.();
      }}
    />
  );
}
