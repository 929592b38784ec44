import { useState } from 'react';
import { useForm, useFormState, useWatch } from 'react-hook-form';
import { Keyboard } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { FormPage } from '../../../components/frame/FormPage';
import { PasswordInputController } from '../../../components/Wallet/PasswordInputController';
import { ResponseCode } from '../../../config/responseCode';
import { useT } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { idOf } from '../../../store/wallet/walletFailure';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useForgotWalletPassword } from './forgotWalletPasswordStore';

const name = 'recoveryKey';

/** Takes the recovery key from a member who no longer knows the wallet's password. */
export function ForgotWalletPassword() {
  const t = useT();
  const form = useForm({ defaultValues: { [name]: '' } });
  const { control, setError } = form;
  const recoveryKey = useWatch({ control, name });
  const isRefused = Boolean(useFormState({ control }).errors[name]);
  const [loading, setLoading] = useState(false);
  const isReady = Boolean(recoveryKey) && !isRefused && !loading;

  const next = () => {
    if (!isReady) return;
    Keyboard.dismiss();
    const isInFront = currentScreen();
    const store = useForgotWalletPassword.getState();
    void store.actions.resetWalletPasswordRecover({
      recoveryKey,
      onStart: () => setLoading(true),
      onSuccess: () => {
        setLoading(false);
        if (isInFront()) rootNavigation.replace('reset-wallet-password');
        else store.reset(); // the key is of no more use
      },
      onError: (failure) => {
        setLoading(false);
        if (idOf(failure) !== ResponseCode.Chain.INVALID_RECOVERY_KEY) return;
        const message = t('chain:wallet_recovery_key:login_with_recovery:text_invalid_key');
        setError(name, { type: 'error_recovery_key', message });
        trackEvent({ event: TrackingEventChain.WALLET_FORGOT_PASSWORD_FAILED, sendWithUserId: true });
      },
    });
  };
  return (
    <FormPage
      testID="forgot_wallet_password"
      title="chain:forgot_password:title_forgot_password"
      onBack={rootNavigation.goBack}
      foot={
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="forgot_wallet_password.next"
          loading={loading}
          disabled={!isReady}
          onPress={next}
        >
          chain:forgot_password:btn_continue
        </ButtonV45.Primary>
      }
    >
      <HelperText
        type="informative"
        variant="filler"
        icon="CircleExclamation"
        useI18n
        text="chain:forgot_password:description_forgot_password"
      />
      <PasswordInputController
        useFormData={form}
        name={name}
        label="chain:forgot_password:label_enter_recovery_key"
        placeholder="chain:forgot_password:placeholder_recovery_key"
        emptyText="chain:wallet_recovery_key:login_with_recovery:text_field_emtpy"
        loading={loading}
        onSubmitEditing={next}
      />
    </FormPage>
  );
}
