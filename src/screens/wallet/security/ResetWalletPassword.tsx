import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormBody } from '../../../components/frame/FormPage';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { useForgotWalletPassword } from '../../../store/wallet/forgotWalletPasswordStore';
import { FormThenDone } from './FormThenDone';
import { type NewPassword, useIsNewPasswordReady } from './newPassword';
import { NewPasswordFields } from './NewPasswordFields';
import { openWallet } from './openWallet';
import { PasswordChanged } from './PasswordChanged';

const before = ['login-with-recovery-key', 'forgot-wallet-password'];
/** The phone's own way back leads past them too: they ask for what is done. */
const leaveWays = () =>
  rootNavigation.replaceListScreenByNewScreen(before, { name: 'reset-wallet-password' });

function goBack() {
  const { resetPasswordLoading, isChanged } = useForgotWalletPassword.getState();
  if (resetPasswordLoading) return;
  if (isChanged) openWallet();
  else rootNavigation.goBack();
}

function PasswordChange() {
  const { resetPasswordLoading: loading, actions } = useForgotWalletPassword();
  const form = useForm<NewPassword>({ defaultValues: { newPassword: '', confirmPassword: '' } });
  const isReady = useIsNewPasswordReady(form);
  const save = () => {
    Keyboard.dismiss();
    const isInFront = currentScreen();
    void actions.resetWalletPassword({
      newPassword: form.getValues('newPassword'),
      onSuccess: () => isInFront() && leaveWays(),
    });
  };
  return (
    <FormBody
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="wallet_password.save"
          loading={loading}
          disabled={!isReady}
          onPress={save}
        >
          chain:forgot_password:btn_save_changes
        </ButtonV45.Primary>
      }
    >
      <NewPasswordFields useFormData={form} loading={loading} />
    </FormBody>
  );
}

/** Lets a member whose recovery key was accepted choose another password. */
export function ResetWalletPassword() {
  const isChanged = useForgotWalletPassword((state) => state.isChanged);
  useEffect(() => () => useForgotWalletPassword.getState().reset(), []);
  return (
    <View testID="reset_wallet_password" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:forgot_password:title_change_wallet_password' } }}
        leftAction={[{ type: 'back', onPress: goBack }]}
      />
      <FormThenDone isDone={isChanged} done={<PasswordChanged onDone={openWallet} />}>
        <PasswordChange />
      </FormThenDone>
    </View>
  );
}
