import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { InterestChips } from '../../components/auth/InterestChips';
import type { PanelProps } from '../../components/auth/panels';
import { PanelScroll } from '../../components/auth/PanelScroll';
import { useT } from '../../locales/i18n';
import { useCommonController } from '../../store/session/commonController';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { TrackingEvent } from '../../utils/tracking/events';
import { finishOnboarding } from './finishOnboarding';
import { ONBOARDING_COMPONENT, type OnboardingPanel } from './onboardingRoutes';
import { trackingOnboarding } from './trackingOnboarding';

/** Lets a new member choose what the feed is about. */
export function OnboardingForConsumer({ setScreen }: PanelProps<OnboardingPanel>) {
  const t = useT();
  const [isWorking, setWorking] = useState(false);
  const foot = useToastFoot();
  const chosen = useOnboardingStore((state) => state.selectedInterestLocal);
  const myProfile = useCommonController((state) => state.myProfile);

  useEffect(() => {
    if (myProfile.id) trackingOnboarding(TrackingEvent.ONBOARDIND_STARTED);
  }, [myProfile]);

  const onDone = async () => {
    setWorking(true);
    if (await finishOnboarding()) {
      const interest = chosen.length > 0 ? chosen : 'none';
      trackingOnboarding(TrackingEvent.ONBOARDIND_COMPLETED, { interest });
    } else setWorking(false);
  };
  const onCreateCommunity = () => {
    setScreen(ONBOARDING_COMPONENT.ONBOARDING_FOR_COM_OWNER_STEP_1);
    trackingOnboarding(TrackingEvent.ONBOARDIND_NAVIGATE_CREATE_COM);
  };

  return (
    <>
      <PanelScroll isFull>
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          onboarding:interest_title
        </TextComponentV45.H3SemiBold>
        <View style={tw('flex-row flex-wrap justify-center gap-small')}>
          <InterestChips />
        </View>
      </PanelScroll>
      <View ref={foot} style={tw('p-large gap-base')}>
        <ButtonV45.Primary size="large" useI18n loading={isWorking} onPress={() => void onDone()}>
          common:btn_done
        </ButtonV45.Primary>
        <TextComponentV45.BodyMRegular className="text-center">
          {`${t('onboarding:text_want_to_build_community').trim()} `}
          <TextComponentV45.BodyMMedium
            role="link"
            color={colorTokens.colorTextLink}
            suppressHighlighting={isWorking}
            onPress={isWorking ? undefined : onCreateCommunity}
          >
            {t('onboarding:text_create_one')}
          </TextComponentV45.BodyMMedium>
        </TextComponentV45.BodyMRegular>
      </View>
    </>
  );
}
