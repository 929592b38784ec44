import { useState } from 'react';

import { AppCode } from './AppCode';
import { AppKey } from './AppKey';
import { AppRemoval } from './AppRemoval';
import { use2FA } from './twoFactorStore';

const TwoFactorAppStep = { STEP_1: 'INTRO', STEP_2: 'CONFIRM' } as const;
type Step = (typeof TwoFactorAppStep)[keyof typeof TwoFactorAppStep];

/** Sets an authenticator app up, or takes it off. */
export function AppSetting() {
  const isOn = use2FA((state) => state.settings.DEDICATED_APP);
  // What the sheet opened for holds while it moves away.
  const [wasOn] = useState(isOn);
  const [step, setStep] = useState<Step>(TwoFactorAppStep.STEP_1);
  if (wasOn) return <AppRemoval />;
  return step === TwoFactorAppStep.STEP_2 ? (
    <AppCode onBack={() => setStep(TwoFactorAppStep.STEP_1)} />
  ) : (
    <AppKey onNext={() => setStep(TwoFactorAppStep.STEP_2)} />
  );
}
