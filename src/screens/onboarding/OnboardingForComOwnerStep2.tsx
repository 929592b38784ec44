import { useState } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import type { PanelProps } from '../../components/auth/panels';
import { PanelScroll } from '../../components/auth/PanelScroll';
import { TextLink } from '../../components/auth/TextLink';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { Categories } from './Categories';
import { markOnboardingDone, openWelcome, saveInterests } from './finishOnboarding';
import { ONBOARDING_COMPONENT, type OnboardingPanel } from './onboardingRoutes';

interface Step2Props extends PanelProps<OnboardingPanel> {
  /** The community, once there is one. */
  createdId?: string;
  onCreated: (id?: string) => void;
}

/** What a new community is about. Then it is founded. */
export function OnboardingForComOwnerStep2({ setScreen, createdId, onCreated }: Step2Props) {
  const [isWorking, setWorking] = useState(false);
  const isChosen = useCreateCommunity((state) => state.selectedCategories.length > 0);

  const create = async () => {
    if (!(await saveInterests())) return false;
    const { createCommunity } = useCreateCommunity.getState().actions;
    const communityId = createdId ?? (await createCommunity(true))?.data?.id;
    onCreated(communityId);
    if (!communityId || !(await markOnboardingDone())) return false;
    openWelcome({ communityId, isCreateCommunity: true });
    return true;
  };
  const onCreate = async () => {
    setWorking(true);
    if (!(await create())) setWorking(false);
  };

  return (
    <>
      <PanelScroll isFull>
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          onboarding:create_community:description_category
        </TextComponentV45.H3SemiBold>
        <Categories />
      </PanelScroll>
      <View style={tw('px-large pt-small pb-small')}>
        <ButtonV45.Primary
          size="large"
          useI18n
          loading={isWorking}
          disabled={!isChosen}
          onPress={() => void onCreate()}
        >
          onboarding:create_community:btn_create_community
        </ButtonV45.Primary>
        <TextLink
          label="common:btn_go_back"
          onPress={() => {
            if (!isWorking) setScreen(ONBOARDING_COMPONENT.ONBOARDING_FOR_COM_OWNER_STEP_1);
          }}
        />
      </View>
    </>
  );
}
