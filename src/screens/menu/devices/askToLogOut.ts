import { showAlert } from '../../../store/modalStore';

/** Asks before a device or one of its logins loses the account. */
export const askToLogOut = (what: 'device' | 'session', onConfirm: () => void) =>
  showAlert({
    useV45: true,
    title: `settings:device_management:alert_log_out:title_${what}`,
    content: `settings:device_management:alert_log_out:description_${what}`,
    cancelBtn: true,
    cancelLabel: 'common:btn_cancel',
    confirmLabel: 'settings:device_management:btn_log_out',
    confirmBtnProps: { variant: 'destructive', type: 'ghost' },
    onConfirm,
  });
