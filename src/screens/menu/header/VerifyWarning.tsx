import { View } from 'react-native';

import { sameMember } from '../../../api/memberSession';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeatureFlag } from '../../../config/featureFlags';
import { currentScreen, rootNavigation } from '../../../navigation/navigation';
import { useFeatureIsOn } from '../../../store/featureFlags';
import { showAlert } from '../../../store/modalStore';
import { useCommonController } from '../../../store/session/commonController';
import { showFailure } from '../../../store/showFailure';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';

async function verify() {
  const controller = useCommonController.getState;
  if (controller().isEligible === undefined) {
    const [isSame, isInFront] = [sameMember(), currentScreen()];
    await controller().actions.checkEKYCEligibility();
    if (!isSame() || !isInFront()) return;
    if (controller().isEligible === undefined) return showFailure(undefined);
  }
  if (controller().canAttemptVerification) {
    rootNavigation.navigate('verify-profile');
    trackEvent({ event: TrackingEvent.EKYC_NAVIGATED, sendWithUserId: true });
  } else if (controller().isEligible) {
    showAlert({
      useV45: true,
      title: 'ekyc:maximum_attempts_reached_alert:title',
      content: 'ekyc:maximum_attempts_reached_alert:description',
      confirmLabel: 'ekyc:maximum_attempts_reached_alert:button_confirm',
      cancelBtn: false,
    });
  }
}

/** Whether the strip stands. Before the service has said so, it stands where it mostly will: nothing moves then. */
const isOffered = ({ isEligible, myProfile }: ReturnType<typeof useCommonController.getState>) =>
  isEligible ?? (myProfile.isVerified === false && !myProfile.primaryId);

/** Invites members to prove who they are. */
export function VerifyWarning() {
  const isOn = useFeatureIsOn(FeatureFlag.USER_EKYC);
  const isShown = useCommonController(isOffered);
  if (!isOn || !isShown) return null;
  return (
    <View style={tw('flex-row items-center gap-small p-small px-large bg-colorNotificationWarningShade')}>
      <Icon icon="ShieldXmark" size={20} tintColor={colorTokens.colorIconWarning} />
      <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextBodyWarning} className="shrink">
        ekyc:banner_not_verified_text
      </TextComponentV45.BodySMedium>
      <TouchableFade
        role="link"
        testID="menu.verify"
        hitSlop={12}
        onPress={() => void verify()}
        style={tw('ml-large')}
      >
        <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextLink}>
          ekyc:btn_verify_now
        </TextComponentV45.BodySMedium>
      </TouchableFade>
    </View>
  );
}
