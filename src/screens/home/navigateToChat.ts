import { showAlertQAVChatNotFound } from '../../components/alerts/showAlertQAVChatNotFound';
import { chatSchemes } from '../../config/linkPrefixes';
import { openUrl } from '../../platform/openUrl';
import { useCommonController } from '../../store/session/commonController';
import { saveChatNavigateToSharedStorage } from '../../store/session/sharedStorage';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';

/** Opens the companion chat app, after telling it what it is opened for. */
export async function navigateToChat() {
  await saveChatNavigateToSharedStorage({
    redirectUrl: chatSchemes.FULL_DEEPLINK,
    autoLoginShareSession: false,
    showSwitchAccountSheet: true,
  });
  const { email, username, fullname } = useCommonController.getState().myProfile;
  await openUrl(chatSchemes.FULL_DEEPLINK, showAlertQAVChatNotFound, () =>
    trackEvent({
      event: TrackingEvent.QAV_CHAT_NAVIGATED,
      sendWithUserId: true,
      properties: { email, username, full_name: fullname },
    }),
  );
}
