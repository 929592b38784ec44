import { t } from '../../../locales/i18n';
import type { Get, Set } from '../../createStore';
import { showAlert, useModalStore } from '../../modalStore';
import type { AuthState } from '../authController';
import { signOut } from './signOut';

export function announceSessionExpire(set: Set<AuthState>, get: Get<AuthState>) {
  return () => {
    if (get().showingNoticeSession) return;
    const show = (isShown: boolean) =>
      set((state) => {
        state.showingNoticeSession = isShown;
      }, 'announceSessionExpire');
    show(true);
    showAlert({
      title: t('auth:text_kickout_title'),
      content: t('auth:text_kickout_desc'),
      confirmLabel: t('auth:text_kickout_confirm_button'),
      cancelBtn: false,
      isDismissible: false,
      onConfirm: () => {
        show(false);
        useModalStore.getState().actions.hideAlert();
        void signOut();
      },
    });
  };
}
