import { useEffect } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormBody } from '../../../components/frame/FormPage';
import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import { rootNavigation } from '../../../navigation/navigation';
import { useChangeWalletPassword } from '../../../store/wallet/changeWalletPasswordStore';
import { FormThenDone } from './FormThenDone';
import { type NewPassword, useIsNewPasswordReady } from './newPassword';
import { NewPasswordFields } from './NewPasswordFields';
import { PasswordChanged } from './PasswordChanged';

function PasswordChange() {
  const { error, isLoading, actions } = useChangeWalletPassword();
  const form = useForm<NewPassword>({
    defaultValues: { password: '', newPassword: '', confirmPassword: '' },
  });
  const { control, getValues, setError } = form;
  const currentPassword = useWatch({ control, name: 'password' });
  const isReady = useIsNewPasswordReady(form) && Boolean(currentPassword) && !error;
  useEffect(() => {
    if (error) setError('password', { type: 'manual', message: error });
  }, [error, setError]);

  const save = () => {
    const { password = '', newPassword } = getValues();
    void actions.updateWalletPassword({ currentPassword: password, newPassword });
  };
  return (
    <FormBody
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="wallet_password.save"
          loading={isLoading}
          disabled={!isReady}
          onPress={save}
        >
          chain:change_wallet_password:btn_save_changes
        </ButtonV45.Primary>
      }
    >
      <PasswordInputController
        useFormData={form}
        name="password"
        label="chain:change_wallet_password:title_current_password"
        placeholder="chain:change_wallet_password:placeholder_enter_current_password"
        loading={isLoading}
        validateValue={actions.clearError}
      />
      <NewPasswordFields useFormData={form} loading={isLoading} />
    </FormBody>
  );
}

/** Changes the password on this device. Others will ask for the recovery key. */
export function ChangeWalletPassword() {
  const isChanged = useChangeWalletPassword((state) => state.isChanged);
  useEffect(() => () => useChangeWalletPassword.getState().reset(), []);
  return (
    <View testID="change_wallet_password" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'chain:change_wallet_password:title' } }}
      />
      <FormThenDone
        isDone={isChanged}
        done={<PasswordChanged onDone={() => rootNavigation.navigate('wallet-portfolio')} />}
      >
        <PasswordChange />
      </FormThenDone>
    </View>
  );
}
