import { useController } from 'react-hook-form';
import { View } from 'react-native';

import type { FieldName, FormData } from '../../../components/auth/formData';
import { PasswordField } from '../../../components/auth/PasswordField';
import { FieldNameType } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';

/** As high as the line that says what is wrong: the form stays where it is when that comes. */
const errorLine = 22;

interface InputPasswordProps {
  useFormData: FormData;
  /** What is wrong with the sign-in as a whole. */
  signingInError?: string;
  loading?: boolean;
  clearFieldError: (name: FieldName) => void;
  onSignIn: () => void;
}

/** The password of an account that exists. New ones are chosen in `NewPasswordInput`. */
export function InputPassword({
  useFormData: { control },
  signingInError,
  loading = false,
  clearFieldError,
  onSignIn,
}: InputPasswordProps) {
  const t = useT();
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.PASSWORD,
    defaultValue: '',
    rules: { required: t('auth:text_err_password_blank') },
  });
  const errorText = fieldState.error?.message || signingInError;
  return (
    <View style={!errorText && { paddingBottom: errorLine }}>
      <PasswordField
        inputRef={field.ref}
        testID="sign_in.input_password"
        label={t('auth:input_label_password')}
        placeholder={t('auth:input_label_password_placeholder')}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        autoHighlightBorder
        editable={!loading}
        value={field.value}
        errorText={errorText}
        onChangeText={(text) => {
          field.onChange(text);
          clearFieldError(FieldNameType.PASSWORD);
        }}
        onSubmitEditing={onSignIn}
      />
    </View>
  );
}
