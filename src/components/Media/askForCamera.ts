import type { TextKey } from '../../locales/i18n';
import { permissions } from '../../platform/permissions';
import { showAlert } from '../../store/modalStore';

/** Leads a member who has refused the camera to the system's settings: the app may not ask again. */
export const askForCamera = (content: TextKey) =>
  showAlert({
    useV45: true,
    title: 'chain:title_error_open_camera',
    content,
    cancelBtn: true,
    confirmLabel: 'common:text_go_to_settings',
    onConfirm: permissions.openSettings,
  });
