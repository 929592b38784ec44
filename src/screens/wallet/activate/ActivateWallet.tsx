import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommonController } from '../../../store/session/commonController';
import { WALLET_STEP } from '../../../store/wallet/walletConstants';
import { getSigner } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import type { NewPassword } from '../security/newPassword';
import { useActivateWalletStore } from './activateWalletStore';
import { ConfirmPassword } from './ConfirmPassword';
import { CreatePassword } from './CreatePassword';
import { SecureRecoveryKey } from './SecureRecoveryKey';
import { WalletIntro } from './WalletIntro';
import { TABS, WalletProgressStep } from './WalletProgressStep';

const { WALLET_INTRO, CREATE_PASSWORD, CONFIRM_PASSWORD, RECOVERY_KEY } = WALLET_STEP;
const activation = () => useActivateWalletStore.getState();

function goBackOneStep() {
  const { currentStep, actions } = activation();
  if (currentStep === RECOVERY_KEY) actions.updateCheckSecuredRKey(false);
  actions.updateStep(TABS[TABS.indexOf(currentStep) - 1]!);
}

/** Leads to a wallet in four steps: what it is, its password twice, and the key that brings it back. */
export function ActivateWallet({ route }: ScreenProps<'activate-wallet'>) {
  const step = useActivateWalletStore((state) => state.currentStep);
  const form = useForm<NewPassword>({ defaultValues: { newPassword: '', confirmPassword: '' } });
  const { reset } = form;
  const finish = useLeaveQuestion(step !== WALLET_INTRO, onBack(goBackOneStep));

  useEffect(() => {
    // The member left while a wallet was being made: another key would not belong to it.
    if (useWalletStore.getState().activateWallet.loading) rootNavigation.replace('result-activate-wallet');
    void useCommonController.getState().actions.getProfiles(); // a saved key is named after the first one
    void getSigner().catch(() => {}); // its code comes while the member reads; who needs it asks again
    return () => activation().reset();
  }, []);
  useEffect(() => {
    if (step !== WALLET_INTRO) return;
    reset();
    activation().actions.updateCheckTerms(false);
  }, [step, reset]);

  return (
    <View testID="activate_wallet" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45 disableInsetTop={false} hasShadow={false} />
      <WalletProgressStep />
      {step === WALLET_INTRO && <WalletIntro />}
      {step === CREATE_PASSWORD && <CreatePassword useFormData={form} />}
      {step === CONFIRM_PASSWORD && <ConfirmPassword useFormData={form} />}
      {step === RECOVERY_KEY && (
        <SecureRecoveryKey
          useFormData={form}
          isFromLuckyWheelWebview={route.params?.isFromLuckyWheelWebview}
          onConfirm={() => finish(() => rootNavigation.replace('result-activate-wallet'))}
        />
      )}
    </View>
  );
}
