import { type FileKind, fileTypeTexts } from '../../components/Media/fileTypeTexts';
import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import { showToast } from '../../store/modalStore';

export const showUploadError = (kind: FileKind) =>
  showToast({
    content: t('upload:text_upload_error', { file_type: t(fileTypeTexts[kind]) }),
    type: ToastType.ERROR,
  });
