import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { openLink } from '../../components/browser/openLink';
import { rootNavigation } from '../../navigation/navigation';
import { useAppStore } from '../../store/appStore';
import { rootSwitch } from '../../store/session/authController';
import { useOnboardingStore } from '../../store/session/onboardingStore';

/** Opens the link with which somebody came who had to sign in first. New members are welcomed before that. */
export function useHeldLink() {
  const link = useAppStore((state) => state.redirectUrl);
  const isFocused = useIsFocused();
  const isDue = link !== '' && isFocused;
  useEffect(() => {
    let isWanted = isDue;
    void useOnboardingStore
      .getState()
      .actions.getStepOnboarding()
      .then((step) => {
        if (step?.needOnboarding) rootNavigation.replace(rootSwitch.onboardingStack);
        else if (isWanted) {
          useAppStore.getState().actions.setRedirectUrl('');
          openLink(link);
        }
      });
    return () => {
      isWanted = false;
    };
  }, [link, isDue]);
}
