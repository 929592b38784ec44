import { useState } from 'react';
import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { PanelActions } from '../../components/auth/PanelActions';
import type { PanelProps } from '../../components/auth/panels';
import { PanelScroll } from '../../components/auth/PanelScroll';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { useCommonController } from '../../store/session/commonController';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { CommunityName } from './CommunityName';
import { finishOnboarding } from './finishOnboarding';
import { ONBOARDING_COMPONENT, type OnboardingPanel } from './onboardingRoutes';
import { Privacy } from './Privacy';

function track(event: string) {
  const { id, username } = useCommonController.getState().myProfile;
  trackEvent({ event, properties: { user_id: id, username } });
}

/** The name of a new community, and who may join it. */
export function OnboardingForComOwnerStep1({ setScreen }: PanelProps<OnboardingPanel>) {
  const [isWorking, setWorking] = useState(false);
  const { value, error } = useCreateCommunity((state) => state.communityName);

  const onNext = () => {
    setScreen(ONBOARDING_COMPONENT.ONBOARDING_FOR_COM_OWNER_STEP_2);
    track(TrackingEvent.ONBOARDING_CREATECOM_NEXTED);
  };
  const onLater = async () => {
    setWorking(true);
    if (await finishOnboarding()) track(TrackingEvent.ONBOARDING_CREATECOM_CANCELLED);
    else setWorking(false);
  };

  return (
    <>
      <PanelScroll isFull endsWithFields>
        <Image
          source={imageRegistry.img_growth_chart}
          className="self-center"
          style={{ width: 136, height: 136 }}
        />
        <View style={tw('gap-tiny')}>
          <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
            onboarding:create_community:title
          </TextComponentV45.H3SemiBold>
          <TextComponentV45.BodyMRegular
            useI18n
            color={colorTokens.colorTextSubtitle}
            className="text-center"
          >
            onboarding:create_community:description
          </TextComponentV45.BodyMRegular>
        </View>
        <CommunityName />
        <Privacy />
      </PanelScroll>
      <PanelActions
        label="common:btn_next"
        disabled={isWorking || !value || Boolean(error)}
        onPress={onNext}
        linkLabel="common:text_i_will_do_it_later"
        isLinkDisabled={isWorking}
        onPressLink={() => void onLater()}
      />
    </>
  );
}
