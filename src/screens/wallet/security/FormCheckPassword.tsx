import { useWatch } from 'react-hook-form';
import { View } from 'react-native';

import { tw } from '../../../baseComponents/v4.5/tw';
import { PasswordChecklist } from '../../../components/auth/PasswordChecklist';
import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import type { TextKey } from '../../../locales/i18n';
import type { NewPasswordForm } from './newPassword';

interface FormCheckPasswordProps {
  useFormData: NewPasswordForm;
  label: TextKey;
  placeholder: TextKey;
  loading?: boolean;
  /** Says nothing of an empty field. */
  isNoRequired?: boolean;
  onSubmit?: () => void;
}

/** Where the wallet's password is chosen, with the rules that it has to keep. */
export const FormCheckPassword = ({
  useFormData,
  label,
  placeholder,
  loading,
  isNoRequired = false,
  onSubmit,
}: FormCheckPasswordProps) => (
  <View style={tw('gap-small')}>
    <PasswordInputController
      useFormData={useFormData}
      name="newPassword"
      label={label}
      placeholder={placeholder}
      emptyText={isNoRequired ? undefined : 'auth:text_err_password_blank'}
      // So that the phone offers none of its own, which it would keep beside the account's.
      textContentType="oneTimeCode"
      loading={loading}
      submitBehavior={onSubmit ? 'submit' : 'blurAndSubmit'}
      onSubmitEditing={onSubmit}
    />
    <PasswordChecklist size={12} password={useWatch({ control: useFormData.control, name: 'newPassword' })} />
  </View>
);
