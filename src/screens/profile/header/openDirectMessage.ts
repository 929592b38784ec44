import { showAlertQAVChatNotFound } from '../../../components/alerts/showAlertQAVChatNotFound';
import { openUrl } from '../../../platform/openUrl';
import { saveChatNavigateToSharedStorage } from '../../../store/session/sharedStorage';
import { formatDMLink } from '../../../utils/shareLinks';

/** Opens the talk with a member in the companion chat app, in a community if one is given. */
export async function openDirectMessage(username = '', team = 'direct-message') {
  if (!username) return;
  const redirectUrl = formatDMLink(encodeURIComponent(team), encodeURIComponent(username));
  await saveChatNavigateToSharedStorage({
    redirectUrl,
    showSwitchAccountSheet: true,
    autoLoginShareSession: false,
  });
  await openUrl(redirectUrl, showAlertQAVChatNotFound);
}
