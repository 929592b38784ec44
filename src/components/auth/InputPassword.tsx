import { type Ref, useState } from 'react';
import { useController } from 'react-hook-form';

import { type FieldHandle, TextInputV45 } from '../../baseComponents/v4.5/Input/TextInputV45';
import { FieldNameType } from '../../config/authConstants';
import { useT } from '../../locales/i18n';
import { useSpoken } from '../../locales/spoken';
import { Sensitive } from '../../platform/sessionRecording';
import type { FieldName, FormData } from './formData';

interface InputPasswordProps {
  inputPasswordRef?: Ref<FieldHandle>;
  useFormData: FormData;
  /** What is wrong with the sign-in as a whole. */
  signingInError?: string;
  loading?: boolean;
  clearFieldError: (name: FieldName) => void;
  onSignIn: () => void;
}

/** The password of an account that exists. New ones are chosen in `NewPasswordInput`. */
export function InputPassword({
  inputPasswordRef,
  useFormData: { control },
  signingInError,
  loading = false,
  clearFieldError,
  onSignIn,
}: InputPasswordProps) {
  const t = useT();
  const spoken = useSpoken();
  const [isHidden, setHidden] = useState(true);
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.PASSWORD,
    defaultValue: '',
    rules: { required: t('auth:text_err_password_blank') },
  });
  return (
    <Sensitive>
      <TextInputV45
        inputRef={inputPasswordRef}
        testID="sign_in.input_password"
        label={t('auth:input_label_password')}
        placeholder={t('auth:input_label_password_placeholder')}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="current-password"
        textContentType="password"
        returnKeyType="go"
        autoHighlightBorder
        editable={!loading}
        secureTextEntry={isHidden}
        rightIcon={isHidden ? 'iconEyeOff' : 'iconEyeOutlined'}
        rightIconLabel={spoken(isHidden ? 'showPassword' : 'hidePassword')}
        onPressRightIcon={() => setHidden(!isHidden)}
        value={field.value}
        errorText={fieldState.error?.message || signingInError}
        onChangeText={(text) => {
          field.onChange(text);
          clearFieldError(FieldNameType.PASSWORD);
        }}
        onSubmitEditing={onSignIn}
      />
    </Sensitive>
  );
}
