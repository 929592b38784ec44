import { t } from '../../locales/i18n';
import { openUrl } from '../../platform/openUrl';
import { showAlert } from '../../store/modalStore';

/** Opens a link that a member has pressed, and says so when that can't be. */
export const openLink = (url: string) =>
  void openUrl(url, () => {
    showAlert({ title: 'Error', content: 'Unable to open the link.', confirmLabel: t('common:btn_confirm') });
  });
