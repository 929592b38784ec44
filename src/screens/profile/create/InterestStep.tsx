import { useEffect } from 'react';
import { ScrollView, View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { InterestChips } from '../../../components/auth/InterestChips';
import { useOnboardingStore } from '../../../store/session/onboardingStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useProfileCreationStore } from './profileCreationStore';
import { StepFoot } from './StepFoot';

/** What the new profile's feed will be about. */
export function InterestStep({ onContinues }: { onContinues: (interests: string[]) => void }) {
  const chosen = useOnboardingStore((state) => state.selectedInterestLocal);
  const loading = useProfileCreationStore((state) => state.loading);
  useEffect(() => trackEvent({ event: TrackingEvent.PROFILE_CREATION_STEP_4 }), []);
  return (
    <>
      <ScrollView contentContainerStyle={tw('p-large gap-large')}>
        <TextComponentV45.H3SemiBold role="heading" useI18n>
          onboarding:interest_title
        </TextComponentV45.H3SemiBold>
        <View style={tw('flex-row flex-wrap gap-small')}>
          <InterestChips />
        </View>
      </ScrollView>
      <StepFoot
        label="common:btn_done"
        loading={loading}
        disabled={!chosen.length}
        onPress={() => onContinues(chosen)}
      />
    </>
  );
}
