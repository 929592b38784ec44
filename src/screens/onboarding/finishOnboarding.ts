import { rootNavigation } from '../../navigation/navigation';
import { useMenuController } from '../../store/profile/menuController';
import { useEmailInvitedStore } from '../../store/session/emailInvitedStore';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { onboardingRouteNames, type WelcomeParams } from './onboardingRoutes';

/** Each of these says itself what went wrong, and resolves with whether it went well. */
export async function saveInterests() {
  const interests = useOnboardingStore.getState().selectedInterestLocal;
  return (
    interests.length === 0 ||
    useMenuController.getState().actions.editMyProfile({ data: { interests }, isShowToastSuccess: false })
  );
}

export const markOnboardingDone = () =>
  useOnboardingStore.getState().actions.updateStepOnboarding({ isDone: true });

export const openWelcome = (params: WelcomeParams) =>
  rootNavigation.replace(onboardingRouteNames.welcomeToTalvimo, params);

/** Ends onboarding where the member was invited to, or at the feed. */
export async function finishOnboarding() {
  if (!(await saveInterests()) || !(await markOnboardingDone())) return false;
  const invited = useEmailInvitedStore.getState().heldPlace;
  const { communityId = '', groupId = '' } =
    invited ?? (await useOnboardingStore.getState().actions.getReferrer());
  openWelcome({ communityId, groupId });
  return true;
}
