import { Keyboard } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useActivateWalletStore } from '../../../store/wallet/activateWalletStore';
import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { TrackingEventChain } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { FormCheckConfirmPassword } from '../security/FormCheckConfirmPassword';
import { type NewPasswordForm, usePasswordMatch } from '../security/newPassword';
import { StepFoot } from './StepFoot';
import { StepTitle } from './StepTitle';

export function ConfirmPassword({ useFormData }: { useFormData: NewPasswordForm }) {
  const isReady = usePasswordMatch(useFormData);
  const next = () => {
    if (!isReady) return;
    Keyboard.dismiss();
    useActivateWalletStore.getState().actions.updateStep(WALLET_STEP.RECOVERY_KEY);
    trackEvent({ event: TrackingEventChain.WALLET_PASSWORD_CONFIRMED });
  };
  return (
    <>
      <FormScroll contentContainerStyle={tw('px-extraLarge pb-small gap-extraLarge')}>
        <StepTitle title="chain:title_confirm_pw" />
        <FormCheckConfirmPassword useFormData={useFormData} onSubmit={next} />
      </FormScroll>
      <StepFoot>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="activate_wallet.next"
          disabled={!isReady}
          onPress={next}
        >
          common:btn_next
        </ButtonV45.Primary>
      </StepFoot>
    </>
  );
}
