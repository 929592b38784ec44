import { type Ref, useState } from 'react';
import { useController } from 'react-hook-form';

import { type FieldHandle, TextInputV45 } from '../../../baseComponents/v4.5/Input/TextInputV45';
import type { FormData } from '../../../components/auth/formData';
import { FieldNameType } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { Sensitive } from '../../../platform/sessionRecording';

interface ConfirmInputPasswordProps {
  useFormData: FormData;
  inputRef?: Ref<FieldHandle>;
  loading?: boolean;
  onValidateValue?: () => void;
  onSubmit?: () => void;
}

/** The new password once more. */
export function ConfirmInputPassword({
  useFormData: { control },
  inputRef,
  loading = false,
  onValidateValue,
  onSubmit,
}: ConfirmInputPasswordProps) {
  const t = useT();
  const spoken = useSpoken();
  const [isHidden, setHidden] = useState(true);
  const { field, fieldState } = useController({
    control,
    name: FieldNameType.CONFIRM_PASSWORD,
    defaultValue: '',
    rules: { required: t('auth:text_err_password_blank') },
  });
  // While the first field is being filled, this one has had no chance yet.
  const isDue = fieldState.isTouched || Boolean(field.value);
  return (
    <Sensitive>
      <TextInputV45
        inputRef={inputRef}
        testID="new_password.confirmPassword"
        label={t('auth:forgot_password:change_password:label_confirm_new_password')}
        placeholder={t('auth:forgot_password:change_password:confirm_new_password_placeholder')}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="new-password"
        textContentType="newPassword"
        returnKeyType="done"
        autoHighlightBorder
        editable={!loading}
        secureTextEntry={isHidden}
        rightIcon={isHidden ? 'iconEyeOff' : 'iconEyeOutlined'}
        rightIconLabel={spoken(isHidden ? 'showPassword' : 'hidePassword')}
        onPressRightIcon={() => setHidden(!isHidden)}
        value={field.value}
        errorText={isDue ? fieldState.error?.message : undefined}
        onChangeText={(text) => {
          field.onChange(text);
          onValidateValue?.();
        }}
        onSubmitEditing={onSubmit}
      />
    </Sensitive>
  );
}
