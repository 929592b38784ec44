import { useState } from 'react';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { PanelActions } from '../../components/auth/PanelActions';
import type { PanelProps } from '../../components/auth/panels';
import { PanelScroll } from '../../components/auth/PanelScroll';
import { useBackPress } from '../../components/auth/useBackPress';
import { useCreateCommunity } from '../../store/groups/createCommunityStore';
import { Categories } from './Categories';
import { markOnboardingDone, openWelcome, saveInterests } from './finishOnboarding';
import { ONBOARDING_COMPONENT, type OnboardingPanel } from './onboardingRoutes';

/** What a new community is about. Then it is founded. */
export function OnboardingForComOwnerStep2({ setScreen }: PanelProps<OnboardingPanel>) {
  /** The community, once there is one: nothing of it can be changed here any more, and no second one is founded. */
  const [createdId, setCreatedId] = useState<string>();
  const [isWorking, setWorking] = useState(false);
  const isChosen = useCreateCommunity((state) => state.selectedCategories.length > 0);

  const onBack = () => {
    if (!isWorking && !createdId) setScreen(ONBOARDING_COMPONENT.ONBOARDING_FOR_COM_OWNER_STEP_1);
  };
  useBackPress(onBack);

  const create = async () => {
    if (!(await saveInterests())) return false;
    const { createCommunity } = useCreateCommunity.getState().actions;
    const communityId = createdId ?? (await createCommunity(true))?.data?.id;
    setCreatedId(communityId);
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
        <Categories isFixed={createdId !== undefined} />
      </PanelScroll>
      <PanelActions
        label="onboarding:create_community:btn_create_community"
        loading={isWorking}
        disabled={!isChosen}
        onPress={() => void onCreate()}
        linkLabel="common:btn_go_back"
        isLinkDisabled={isWorking || createdId !== undefined}
        onPressLink={onBack}
      />
    </>
  );
}
