import { FormCheckConfirmPassword } from './FormCheckConfirmPassword';
import { FormCheckPassword } from './FormCheckPassword';
import type { NewPasswordForm } from './newPassword';

interface NewPasswordFieldsProps {
  useFormData: NewPasswordForm;
  loading: boolean;
}

/** The password that takes the place of another one, twice. */
export const NewPasswordFields = ({ useFormData, loading }: NewPasswordFieldsProps) => (
  <>
    <FormCheckPassword
      useFormData={useFormData}
      label="chain:change_wallet_password:title_new_password"
      placeholder="chain:change_wallet_password:placeholder_your_password"
      isNoRequired
      loading={loading}
    />
    <FormCheckConfirmPassword
      useFormData={useFormData}
      label="chain:change_wallet_password:title_confirm_new_pw"
      placeholder="chain:change_wallet_password:placeholder_enter_re_type_new_pw"
      isRequired={false}
      loading={loading}
    />
  </>
);
