import { checkAndRequestPermission } from '../../../components/Media/checkAndRequestPermission';
import { imagePicker } from '../../../components/Media/imagePicker';
import { AppConfig } from '../../../config/appConfig';
import { PermissionTypes } from '../../../config/permissionTypes';
import { ResourceUploadType } from '../../../config/resourceUploadType';
import { ToastType } from '../../../config/toastType';
import { t } from '../../../locales/i18n';
import { showToast } from '../../../store/modalStore';
import { useUploaderStore } from '../../../store/uploaderStore';
import { formatBytes } from '../../../utils/formatBytes';

const tellError = (content: string) => showToast({ content, type: ToastType.ERROR });

/** The picture that was picked last is the one that is wanted. */
let wanted = '';

async function upload(insert: (url: string) => void) {
  const file = await imagePicker.openPickerSingle({ mediaType: 'photo' }).catch(() => undefined);
  if (!file) return;
  const limit = AppConfig.articlePhotoMaxSize;
  if ((file.size ?? 0) > limit) {
    return tellError(t('common:error:file:over_file_size').replace('{n}', formatBytes(limit, 0)));
  }
  const { uploadKey } = file;
  wanted = uploadKey;
  const { uploadImage } = useUploaderStore.getState().actions;
  await uploadImage({ file, uploadType: ResourceUploadType.articleContent }).catch(() => undefined);
  if (wanted !== uploadKey) return;
  const { uploadedFiles, errors } = useUploaderStore.getState();
  const url = uploadedFiles[uploadKey]?.url;
  if (url) insert(url);
  else if (errors[uploadKey]) tellError(errors[uploadKey] || t('post:error_upload_photo_failed'));
}

/** Lets an author pick a picture, and gives its address once the service has it. */
export const uploadPicture = (insert: (url: string) => void) =>
  void checkAndRequestPermission(PermissionTypes.Photo, (isGranted) => {
    if (isGranted) void upload(insert);
  });
