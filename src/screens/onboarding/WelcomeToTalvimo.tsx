import { useEffect } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { rootNavigation } from '../../navigation/navigation';
import { rootSwitch } from '../../store/session/authController';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import type { WelcomeParams } from './onboardingRoutes';

/** Milliseconds. */
const readingTime = 2000;

/** Leads into the app, and leaves there what the home tab opens first. */
export function WelcomeToTalvimo({ route }: { route: { params?: WelcomeParams } }) {
  const { communityId, groupId, isCreateCommunity } = route.params ?? {};
  useEffect(() => {
    const timer = setTimeout(() => {
      const { setShouldShowTooltip, setCommunityId, setGroupId } = useOnboardingStore.getState().actions;
      if (communityId) setCommunityId(communityId);
      else setShouldShowTooltip(true);
      if (groupId) setGroupId(groupId);
      rootNavigation.replace(rootSwitch.mainStack);
    }, readingTime);
    return () => clearTimeout(timer);
  }, [communityId, groupId]);
  return (
    <View style={tw('flex-1 items-center justify-center gap-large bg-colorBackgroundSurface p-large')}>
      <LoadingIndicator size={24} color={colorTokens.colorIconBrand} />
      <TextComponentV45.H4SemiBold role="heading" useI18n className="text-center">
        {isCreateCommunity
          ? 'onboarding:welcome_to_talvimo:title_create_community'
          : 'onboarding:welcome_to_talvimo:title'}
      </TextComponentV45.H4SemiBold>
    </View>
  );
}
