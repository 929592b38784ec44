import type { UseFormReturn } from 'react-hook-form';
import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { FieldNameType } from '../../config/authConstants';
import { t, type TextKey } from '../../locales/i18n';
import { PasswordInputController } from './PasswordInputController';

export interface WithPassword {
  password: string;
}

interface FormTransactionPasswordProps {
  useFormData: UseFormReturn<WithPassword>;
  disabled?: boolean;
  label?: TextKey;
  showHeadingText?: boolean;
  onSubmit?: () => void;
}

/** Asks for the wallet's password before something is signed or shown. */
export const FormTransactionPassword = ({
  useFormData,
  disabled,
  label = 'chain:lable_password',
  showHeadingText = true,
  onSubmit,
}: FormTransactionPasswordProps) => (
  <View style={tw('gap-large')}>
    {showHeadingText && (
      <TextComponentV45.BodyMRegular useI18n>
        chain:text_enter_password_to_confirm
      </TextComponentV45.BodyMRegular>
    )}
    <PasswordInputController
      useFormData={useFormData}
      name={FieldNameType.PASSWORD}
      testID="form_confirm_transaction.password"
      label={label}
      placeholder="chain:placeholder_password"
      emptyText="auth:text_err_password_blank"
      loading={disabled}
      onSubmitEditing={onSubmit}
    />
  </View>
);

/** Says that the wallet has refused the password. */
export const refusePassword = ({ setError }: UseFormReturn<WithPassword>) =>
  setError(FieldNameType.PASSWORD, { type: 'manual', message: t('chain:incorrect_password') });
