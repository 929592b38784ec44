import { showAlertQAVChatNotFound } from '../../../components/alerts/showAlertQAVChatNotFound';
import { openUrl } from '../../../platform/openUrl';
import { saveChatNavigateToSharedStorage } from '../../../store/session/sharedStorage';
import { formatDMLink } from '../../../utils/shareLinks';

/** Opens the talk with a member in the companion chat app. */
export async function openDirectMessage(username: string) {
  if (!username) return;
  const redirectUrl = formatDMLink('direct-message', username);
  await saveChatNavigateToSharedStorage({
    redirectUrl,
    showSwitchAccountSheet: true,
    autoLoginShareSession: false,
  });
  await openUrl(redirectUrl, showAlertQAVChatNotFound);
}
