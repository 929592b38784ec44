import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { RuleRow } from '../../../components/auth/PasswordChecklist';
import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import type { TextKey } from '../../../locales/i18n';
import { type NewPasswordForm, usePasswordMatch } from './newPassword';

interface FormCheckConfirmPasswordProps {
  useFormData: NewPasswordForm;
  label?: TextKey;
  placeholder?: TextKey;
  loading?: boolean;
  isRequired?: boolean;
  onSubmit?: () => void;
}

/** The new password once more, and whether it is the same. */
export const FormCheckConfirmPassword = ({
  useFormData,
  label = 'chain:title_confirm_pw',
  placeholder = 'chain:placeholder_confirm_pw',
  loading,
  isRequired = true,
  onSubmit,
}: FormCheckConfirmPasswordProps) => (
  <View style={tw('gap-small')}>
    <PasswordInputController
      useFormData={useFormData}
      name="confirmPassword"
      label={label}
      placeholder={placeholder}
      emptyText={isRequired ? 'auth:text_err_password_blank' : undefined}
      textContentType="oneTimeCode"
      loading={loading}
      submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={onSubmit}
    />
    <RuleRow size={12} isMet={usePasswordMatch(useFormData)} text="chain:text_help_password_match" />
  </View>
);
