import { getEnv } from '../../../config/env';
import { PREFIX_DEEPLINK_GROUP } from '../../../config/linkPrefixes';
import { isAppChatInstalled } from '../../../platform/chatApp';
import { useAppStore } from '../../../store/appStore';
import { useModalStore } from '../../../store/modalStore';
import {
  getGroupNavigateToSharedStorage,
  saveGroupNavigateToSharedStorage,
} from '../../../store/session/sharedStorage';
import { getChatAccount, signInWithChatAccount } from './chatAccount';
import { SwitchAccountModal } from './SwitchAccountModal';

/** Home opens the link later, and another app has written it. */
function isOwnLink(link: unknown): link is string {
  if (typeof link !== 'string') return false;
  if (link.startsWith(PREFIX_DEEPLINK_GROUP)) return true;
  try {
    const { protocol, host } = new URL(link);
    return protocol === 'https:' && host === getEnv('SELF_DOMAIN');
  } catch {
    return false;
  }
}

/** Offers the chat app's member to sign in here too, or does it at once where that app has asked for it. */
export async function checkAuthSessions() {
  if (!(await isAppChatInstalled())) return;
  const account = await getChatAccount();
  if (!account) return;
  const wish = await getGroupNavigateToSharedStorage();
  if (wish?.autoLoginShareSession !== true) {
    useModalStore.getState().actions.showModal({
      isOpen: true,
      closeOutSide: false,
      ContentComponent: <SwitchAccountModal {...account} />,
    });
    return;
  }
  if (isOwnLink(wish.redirectUrl)) useAppStore.getState().actions.setRedirectUrl(wish.redirectUrl);
  await saveGroupNavigateToSharedStorage({
    redirectUrl: '',
    autoLoginShareSession: false,
    showSwitchAccountSheet: false,
  });
  void signInWithChatAccount(account);
}
