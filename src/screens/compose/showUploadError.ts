import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import { showToast } from '../../store/modalStore';

export const showUploadError = (kind: 'image' | 'video' | 'file') =>
  showToast({
    content: t('upload:text_upload_error', { file_type: t(`file_type:${kind}`) }),
    type: ToastType.ERROR,
  });
