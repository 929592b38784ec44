import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { useQuestionOnClose } from '../../../components/alerts/useLeaveQuestion';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import { useForgotWalletPassword } from './forgotWalletPasswordStore';
import { type NewPassword, useIsNewPasswordReady } from './newPassword';
import { NewPasswordPage } from './NewPasswordPage';
import { openWallet } from './openWallet';

const before = ['login-with-recovery-key', 'forgot-wallet-password'];
/** The phone's own way back leads past them too: they ask for what is done. */
const leaveWays = () =>
  rootNavigation.replaceListScreenByNewScreen(before, { name: 'reset-wallet-password' });

const stay = () => {};

function goBack() {
  if (useForgotWalletPassword.getState().isChanged) openWallet();
  else rootNavigation.goBack();
}

/** Lets a member whose recovery key was accepted choose another password. */
export function ResetWalletPassword() {
  const { resetPasswordLoading, isChanged, actions } = useForgotWalletPassword();
  const form = useForm<NewPassword>({ defaultValues: { newPassword: '', confirmPassword: '' } });
  const isReady = useIsNewPasswordReady(form);
  useEffect(() => () => useForgotWalletPassword.getState().reset(), []);

  useQuestionOnClose(resetPasswordLoading, stay); // whoever leaves would not know which password holds

  const save = () => {
    Keyboard.dismiss();
    const finish = screenCloser();
    void actions.resetWalletPassword({
      newPassword: form.getValues('newPassword'),
      onSuccess: () => finish(leaveWays),
    });
  };
  return (
    <NewPasswordPage
      testID="reset_wallet_password"
      useFormData={form}
      isReady={isReady}
      loading={resetPasswordLoading}
      isChanged={isChanged}
      onSave={save}
      onDone={openWallet}
      onBack={goBack}
    />
  );
}
