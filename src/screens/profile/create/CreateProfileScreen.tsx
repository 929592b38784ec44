import { useEffect } from 'react';
import { View } from 'react-native';

import { Header } from '../../../baseComponents/Header/Header';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useBackPress } from '../../../components/auth/useBackPress';
import { SwitchingProfileModal } from '../../../components/User/SwitchingProfileModal';
import { useT } from '../../../locales/i18n';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { useAuthController } from '../../../store/session/authController';
import { useCommonController } from '../../../store/session/commonController';
import { useOnboardingStore } from '../../../store/session/onboardingStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { BasicInfoStep } from './BasicInfoStep';
import { Explanation } from './Explanation';
import { InterestStep } from './InterestStep';
import { CREATION_STEP, useProfileCreationStore } from './profileCreationStore';

const { STEP_1, STEP_2, STEP_3, STEP_4 } = CREATION_STEP;
const order = [STEP_1, STEP_2, STEP_3, STEP_4];

const askToQuit = () =>
  showAlert({
    useV45: true,
    title: 'menu:create_profile:confirmation_dialogue:title',
    content: 'menu:create_profile:confirmation_dialogue:description',
    confirmLabel: 'menu:create_profile:confirmation_dialogue:button_quit',
    cancelBtn: true,
    cancelLabel: 'menu:create_profile:confirmation_dialogue:button_keep_editing',
    confirmBtnProps: { ignoreInternet: true },
    cancelBtnProps: { ignoreInternet: true },
    onConfirm: rootNavigation.goBack,
  });

/** Makes the profile and goes on as it. */
async function create(interests: string[]) {
  const isInFront = currentScreen();
  trackEvent({ event: TrackingEvent.PROFILE_CREATION_CONFIRM });
  const profile = await useProfileCreationStore.getState().actions.createProfile(interests);
  if (!profile?.id) return;
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    shouldShowCloseIcon: false,
    hideHeaderInFullScreen: true,
    ContentComponent: <SwitchingProfileModal avatar={profile.avatar} fullName={profile.fullname} />,
  });
  let isSwitched = false;
  await useAuthController.getState().actions.switchProfile({
    profileId: profile.id,
    onSuccess: () => (isSwitched = true),
  });
  if (isSwitched) return;
  // The profile is there all the same: the list offers it, and nobody makes it twice.
  void useCommonController.getState().actions.getProfiles();
  if (isInFront()) rootNavigation.goBack();
}

/** Gives the member one more profile, in four steps. */
export function CreateProfileScreen() {
  const t = useT();
  const step = useProfileCreationStore((state) => state.currentStep);
  const { setCurrentStep, close } = useProfileCreationStore((state) => state.actions);
  useEffect(
    () => () => {
      close();
      useOnboardingStore.getState().actions.clearSelectedInterestLocal();
    },
    [close],
  );
  const place = order.indexOf(step);
  const goOn = () => setCurrentStep(order[place + 1]!);
  const goBack = () => (place > 0 ? setCurrentStep(order[place - 1]!) : rootNavigation.goBack());
  useBackPress(goBack);
  return (
    <View testID="create_profile" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        title={t('menu:create_profile.title')}
        onPressBack={goBack}
        removeBorderAndShadow={step === STEP_1 || step === STEP_3}
        {...(place >= 2 && {
          buttonText: t('common:btn_cancel'),
          buttonProps: { variant: 'neutral', type: 'ghost', testID: 'create_profile.cancel' },
          onPressButton: askToQuit,
        })}
      />
      {step === STEP_1 && <Explanation key="1" step={1} onContinues={goOn} />}
      {step === STEP_2 && <Explanation key="2" step={2} onContinues={goOn} />}
      {step === STEP_3 && <BasicInfoStep onContinues={goOn} />}
      {step === STEP_4 && <InterestStep onContinues={(interests) => void create(interests)} />}
      <KeyboardSpacer />
    </View>
  );
}
