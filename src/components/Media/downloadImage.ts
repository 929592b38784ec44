import { PermissionTypes } from '../../config/permissionTypes';
import { t } from '../../locales/i18n';
import { copyPicture } from '../../platform/clipboard';
import { permissions } from '../../platform/permissions';
import { savePicture } from '../../platform/photoLibrary';
import { randomUUID } from '../../platform/randomId';
import { showAlert } from '../../store/modalStore';
import { showToastSuccess } from '../../store/showToastSuccess';
import { checkAndRequestPermission } from './checkAndRequestPermission';
import type { GalleryEntry } from './galleryEntries';

/** Asks the picture service for the file itself. */
export const createLinkImageDownload = (url?: string) =>
  url ? `${url}${url.includes('?') ? '&' : '?'}download=true` : undefined;

export const getFileExtensionFromUrl = (url: string) => /\.\w{3,4}(?=\?|$)/.exec(url)?.[0] ?? null;

/** Ids come from outside, and become names of files. */
const fileNameOf = ({ url, id }: GalleryEntry) =>
  (id && /^[\w-]+$/.test(id) ? id : randomUUID()) + (getFileExtensionFromUrl(url) ?? '.webp');

const askForSettings = () =>
  showAlert({
    title: t('error:alert_title'),
    content: t('common:permission_add_photo_blocked'),
    cancelBtn: true,
    confirmLabel: t('common:text_go_to_settings'),
    onConfirm: permissions.openSettings,
    useV45: true,
  });

/** Saves a picture, or the Base64 data of one, among the member's own. */
export function downloadImage(image?: GalleryEntry | string) {
  if (!image) return;
  const save = () =>
    typeof image === 'string'
      ? savePicture({ data: image }, `${randomUUID()}.png`)
      : savePicture({ url: createLinkImageDownload(image.url)! }, fileNameOf(image));
  void checkAndRequestPermission(
    PermissionTypes.AddPhoto,
    (isGranted) => {
      if (!isGranted) return askForSettings();
      save().then(
        () => showToastSuccess(undefined, 'common:text_downloaded'),
        () => undefined,
      );
    },
    false,
  );
}

export async function copyImageFromUrl(url?: string) {
  if (!url) return;
  try {
    await copyPicture(url);
  } catch {
    return;
  }
  showToastSuccess(undefined, 'common:copied');
}
