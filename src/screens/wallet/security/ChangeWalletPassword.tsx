import { useEffect } from 'react';
import { useForm, useWatch } from 'react-hook-form';

import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import { rootNavigation } from '../../../navigation/navigation';
import { useChangeWalletPassword } from './changeWalletPasswordStore';
import { type NewPassword, useIsNewPasswordReady } from './newPassword';
import { NewPasswordPage } from './NewPasswordPage';

/** Changes the password on this device. Others will ask for the recovery key. */
export function ChangeWalletPassword() {
  const { error, isLoading, isChanged, actions } = useChangeWalletPassword();
  const form = useForm<NewPassword>({
    defaultValues: { password: '', newPassword: '', confirmPassword: '' },
  });
  const { control, getValues, setError } = form;
  const currentPassword = useWatch({ control, name: 'password' });
  const isReady = useIsNewPasswordReady(form) && Boolean(currentPassword) && !error;
  useEffect(() => () => useChangeWalletPassword.getState().reset(), []);
  useEffect(() => {
    if (error) setError('password', { type: 'manual', message: error });
  }, [error, setError]);

  const save = () => {
    const { password = '', newPassword } = getValues();
    void actions.updateWalletPassword({ currentPassword: password, newPassword });
  };
  return (
    <NewPasswordPage
      testID="change_wallet_password"
      useFormData={form}
      isReady={isReady}
      loading={isLoading}
      isChanged={isChanged}
      onSave={save}
      onDone={() => rootNavigation.navigate('wallet-portfolio')}
    >
      <PasswordInputController
        useFormData={form}
        name="password"
        label="chain:change_wallet_password:title_current_password"
        placeholder="chain:change_wallet_password:placeholder_enter_current_password"
        loading={isLoading}
        validateValue={actions.clearError}
      />
    </NewPasswordPage>
  );
}
