/*
 * Asks the store whether the account may be deleted, then either reports the refusal or opens the
 * deletion steps in a modal.
 */
import { sameMember } from '../../../api/memberSession';
import { currentScreen } from '../../../navigation/navigation';
import { useModalStore } from '../../../store/modalStore';
import { handleDeleteFailed, useAccountDeletionStore } from '../../../store/session/accountDeletionStore';
import { ExitFeedbackForm } from './ExitFeedbackForm';

/**
 * Shared by all calls, so a second tap while the check is running does nothing.
 */
let isAsking = false;

/** Begins the way out of an account, unless something still hangs on it. */
export async function onDeleteAccount() {
  if (isAsking) return;
  isAsking = true;
  // Both are taken before the await: an answer that arrives after the member or the screen has
  // changed is dropped.
  const [isSame, isInFront] = [sameMember(), currentScreen()];
  const { checkCanDeleteAccount, resetState } = useAccountDeletionStore.getState().actions;
  const canDelete = await checkCanDeleteAccount();
  isAsking = false;
  if (!isSame() || !isInFront()) return;
  if (!canDelete) {
    handleDeleteFailed();
    return;
  }
  // Comes before the modal opens, so the steps do not start from what an earlier attempt left in
  // the store.
  resetState();
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <ExitFeedbackForm /> });
}
