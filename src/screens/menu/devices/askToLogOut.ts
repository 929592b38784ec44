import type { TextKey } from '../../../locales/i18n';
import { showAlert } from '../../../store/modalStore';

const texts = {
  device: {
    title: 'settings:device_management:alert_log_out:title_device',
    content: 'settings:device_management:alert_log_out:description_device',
  },
  session: {
    title: 'settings:device_management:alert_log_out:title_session',
    content: 'settings:device_management:alert_log_out:description_session',
  },
} satisfies Record<string, Record<string, TextKey>>;

/** Asks before a device or one of its logins loses the account. */
export const askToLogOut = (what: keyof typeof texts, onConfirm: () => void) =>
  showAlert({
    useV45: true,
    title: texts[what].title,
    content: texts[what].content,
    cancelBtn: true,
    cancelLabel: 'common:btn_cancel',
    confirmLabel: 'settings:device_management:btn_log_out',
    confirmBtnProps: { variant: 'destructive', type: 'ghost' },
    onConfirm,
  });
