import { sameMember } from '../../../api/memberSession';
import { t } from '../../../locales/i18n';
import type { Get, Set } from '../../createStore';
import { useModalStore } from '../../modalStore';
import type { AuthState } from '../authController';
import { signOut } from './signOut';

/** Holds the alert until it was confirmed: whatever another one has to say, this member's session is over. */
export function announceSessionExpire(set: Set<AuthState>, get: Get<AuthState>) {
  return () => {
    if (get().showingNoticeSession) return;
    const { hideAlert, showAlert } = useModalStore.getState().actions;
    const show = (isShown: boolean) =>
      set((state) => {
        state.showingNoticeSession = isShown;
      }, 'announceSessionExpire');
    const onConfirm = () => {
      show(false);
      hideAlert();
      void signOut();
    };
    let isRaising = false;
    const raise = () => {
      isRaising = true;
      hideAlert(); // nothing of another one's looks stays
      showAlert({
        title: t('auth:text_kickout_title'),
        content: t('auth:text_kickout_desc'),
        confirmLabel: t('auth:text_kickout_confirm_button'),
        cancelBtn: false,
        isDismissible: false,
        onConfirm,
      });
      isRaising = false;
    };

    show(true);
    const isSame = sameMember();
    raise();
    const stop = useModalStore.subscribe(({ alert }) => {
      const { showingNoticeSession, signingOut } = get();
      if (!showingNoticeSession || signingOut || !isSame()) stop();
      else if (!isRaising && alert.onConfirm !== onConfirm) raise();
    });
  };
}
