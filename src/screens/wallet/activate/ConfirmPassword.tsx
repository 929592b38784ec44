import { Keyboard } from 'react-native';

import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { FormCheckConfirmPassword } from '../security/FormCheckConfirmPassword';
import { type NewPasswordForm, usePasswordMatch } from '../security/newPassword';
import { useActivateWalletStore } from './activateWalletStore';
import { PasswordStep } from './PasswordStep';

export function ConfirmPassword({ useFormData }: { useFormData: NewPasswordForm }) {
  const isReady = usePasswordMatch(useFormData);
  const next = () => {
    if (!isReady) return;
    Keyboard.dismiss();
    useActivateWalletStore.getState().actions.updateStep(WALLET_STEP.RECOVERY_KEY);
    trackEvent({ event: TrackingEventChain.WALLET_PASSWORD_CONFIRMED });
  };
  return (
    <PasswordStep title="chain:title_confirm_pw" isReady={isReady} onNext={next}>
      <FormCheckConfirmPassword useFormData={useFormData} onSubmit={next} />
    </PasswordStep>
  );
}
