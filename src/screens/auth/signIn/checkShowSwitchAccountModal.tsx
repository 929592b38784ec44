import { useModalStore } from '../../../store/modalStore';
import {
  getGroupNavigateToSharedStorage,
  getGroupUserFromSharedStorage,
  saveGroupNavigateToSharedStorage,
} from '../../../store/session/sharedStorage';
import { getChatAccount } from './chatAccount';
import { SwitchAccountModal } from './SwitchAccountModal';

/** Offers to switch to the chat app's member, when that app has asked for it and has another one. */
export async function checkShowSwitchAccountModal() {
  const wish = await getGroupNavigateToSharedStorage();
  if (wish?.showSwitchAccountSheet !== true) return;
  const account = await getChatAccount();
  const own = await getGroupUserFromSharedStorage();
  if (!account || account.user.username === own?.username) return;
  await saveGroupNavigateToSharedStorage({ ...wish, showSwitchAccountSheet: false });
  useModalStore.getState().actions.showModal({
    isOpen: true,
    closeOutSide: false,
    ContentComponent: <SwitchAccountModal {...account} shouldLogout />,
  });
}
