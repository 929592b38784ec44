import { useEffect } from 'react';

import { AuthFrame } from '../../components/auth/AuthFrame';
import { usePanel } from '../../components/auth/panels';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useCommonController } from '../../store/session/commonController';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { OnboardingForComOwnerStep1 } from './OnboardingForComOwnerStep1';
import { OnboardingForComOwnerStep2 } from './OnboardingForComOwnerStep2';
import { OnboardingForConsumer } from './OnboardingForConsumer';
import { ONBOARDING_COMPONENT as panels, type OnboardingPanel } from './onboardingRoutes';

export function OnboardingScreen() {
  const userId = useUserIdAuth();
  const [screen, setScreen] = usePanel<OnboardingPanel>(panels.ONBOARDING_FOR_CONSUMER);

  useEffect(() => {
    if (userId) void useCommonController.getState().actions.getMyProfile({ userId });
  }, [userId]);
  useEffect(() => {
    void useCreateCommunity.getState().actions.getCommunityConfig(false);
    return () => {
      useOnboardingStore.getState().reset();
      useCreateCommunity.getState().reset();
    };
  }, []);

  return (
    <AuthFrame isShowBtn={false}>
      {screen === panels.ONBOARDING_FOR_CONSUMER && <OnboardingForConsumer setScreen={setScreen} />}
      {screen === panels.ONBOARDING_FOR_COM_OWNER_STEP_1 && (
        <OnboardingForComOwnerStep1 setScreen={setScreen} />
      )}
      {screen === panels.ONBOARDING_FOR_COM_OWNER_STEP_2 && (
        <OnboardingForComOwnerStep2 setScreen={setScreen} />
      )}
    </AuthFrame>
  );
}
