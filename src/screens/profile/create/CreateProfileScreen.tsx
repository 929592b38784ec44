import { useEffect } from 'react';
import { View } from 'react-native';

import { Header } from '../../../baseComponents/Header/Header';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { tw } from '../../../baseComponents/v4.5/tw';
import { onBack, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { SwitchingProfileModal } from '../../../components/User/SwitchingProfileModal';
import { type ProfilePicture, useCoverHeader } from '../../../components/User/useCoverHeader';
import { useT } from '../../../locales/i18n';
import { showAlert, useModalStore } from '../../../store/modalStore';
import { useMenuController } from '../../../store/profile/menuController';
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

const askToQuit = (quit: () => void) =>
  showAlert({
    useV45: true,
    title: 'menu:create_profile:confirmation_dialogue:title',
    content: 'menu:create_profile:confirmation_dialogue:description',
    confirmLabel: 'menu:create_profile:confirmation_dialogue:button_quit',
    cancelBtn: true,
    cancelLabel: 'menu:create_profile:confirmation_dialogue:button_keep_editing',
    confirmBtnProps: { ignoreInternet: true },
    cancelBtnProps: { ignoreInternet: true },
    onConfirm: quit,
  });

/** Makes the profile and goes on as it. */
async function create(interests: string[], finish: () => void) {
  trackEvent({ event: TrackingEvent.PROFILE_CREATION_CONFIRM });
  const profile = await useProfileCreationStore.getState().actions.createProfile(interests);
  if (!profile?.id) return;
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    shouldShowCloseIcon: false,
    closeOutSide: false,
    hideHeaderInFullScreen: true,
    ContentComponent: <SwitchingProfileModal avatar={profile.avatar} fullName={profile.fullname} />,
  });
  let isSwitched = false;
  await useAuthController.getState().actions.switchProfile({
    profileId: profile.id,
    onSuccess: () => (isSwitched = true),
  });
  if (isSwitched) {
    const data = { id: profile.id, ...profile.unsaved };
    if (profile.unsaved) {
      await useMenuController.getState().actions.editMyProfile({ data, isShowToastSuccess: false });
    }
    return;
  }
  // The profile is there all the same: the list offers it, and nobody makes it twice.
  void useCommonController.getState().actions.getProfiles();
  finish();
}

function savePicture(kind: ProfilePicture, { id, url }: { id: string; url: string }) {
  const isAvatar = kind === 'avatar';
  useProfileCreationStore.getState().actions[isAvatar ? 'setAvatar' : 'setBackground']({ id, url });
  trackEvent({
    event: isAvatar ? TrackingEvent.PROFILE_AVATAR_UPLOADED : TrackingEvent.PROFILE_COVER_UPLOADED,
  });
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
  const pictures = useCoverHeader({ uploadCallback: savePicture }); // of all steps: they come also while one looks back
  const place = order.indexOf(step);
  const goOn = () => setCurrentStep(order[place + 1]!);
  const finish = useLeaveQuestion(
    place > 0,
    onBack(() => setCurrentStep(order[place - 1]!)),
  );
  return (
    <View testID="create_profile" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        title={t('menu:create_profile.title')}
        removeBorderAndShadow={step === STEP_1 || step === STEP_3}
        {...(place >= 2 && {
          buttonText: t('common:btn_cancel'),
          buttonProps: { variant: 'neutral', type: 'ghost', testID: 'create_profile.cancel' },
          onPressButton: () => askToQuit(finish),
        })}
      />
      {step === STEP_1 && <Explanation key="1" step={1} onContinues={goOn} />}
      {step === STEP_2 && <Explanation key="2" step={2} onContinues={goOn} />}
      {step === STEP_3 && <BasicInfoStep pictures={pictures} onContinues={goOn} />}
      {step === STEP_4 && <InterestStep onContinues={(interests) => void create(interests, finish)} />}
      <KeyboardSpacer />
    </View>
  );
}
