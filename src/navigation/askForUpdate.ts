import { openLink } from '../components/browser/openLink';
import { t } from '../locales/i18n';
import { showAlert, useModalStore } from '../store/modalStore';
import { useRemoteConfigStore } from '../store/remoteConfigStore';

/** A service no longer speaks to this version. */
export function askForUpdate() {
  const { hideUpdateRequiredAlert } = useModalStore.getState().actions;
  showAlert({
    title: t('update_required:title'),
    content: t('update_required:description'),
    cancelBtn: true,
    cancelLabel: t('common:btn_not_now'),
    confirmLabel: t('common:btn_update'),
    onConfirm: () => {
      openLink(useRemoteConfigStore.getState().appStoreUrl);
      hideUpdateRequiredAlert();
    },
    onCancel: hideUpdateRequiredAlert,
    onDismiss: hideUpdateRequiredAlert,
  });
}
