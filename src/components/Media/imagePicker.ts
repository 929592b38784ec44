import { Platform } from 'react-native';

import { ToastType } from '../../config/toastType';
import { t } from '../../locales/i18n';
import { mediaPicker, type PickedMedia, type PickerOptions } from '../../platform/mediaPicker';
import type { PickedFile } from '../../platform/pickedFile';
import { randomUUID } from '../../platform/randomId';
import { showToast, showToastError } from '../../store/modalStore';
import { codeOf } from '../../utils/codeOf';
import { formatBytes } from '../../utils/formatBytes';
import { withUploadKey } from '../../utils/uploadKey';

/** A picked file, ready for the uploader and for a cell that shows it. */
export interface OriginalImageRecord extends PickedFile {
  name: string;
  filename: string;
  type: string;
  mime: string;
  uri: string;
  uploadKey: string;
}

export interface PickedImageRecord extends OriginalImageRecord {
  width: number;
  height: number;
}

interface CroppedImage {
  file: PickedImageRecord;
  /** The picture as it was picked, where it was asked for. */
  originalFile: PickedImageRecord | null;
}

interface CropOptions {
  /** Pixels. An empty frame is the member's to choose. */
  width?: number;
  height?: number;
  /** Bytes; 0 for any. */
  maxSize?: number;
  isUploadOriginalImage?: boolean;
}

const fallbackName = 'orve_image';
const isGif = ({ mime, filename }: PickedMedia) => /gif|GIF/.test(`${mime} ${filename}`);
/** Browsers give places without names. */
const baseNameOf = ({ path, file, filename }: PickedMedia) =>
  (file ? filename : path.slice(path.lastIndexOf('/') + 1)) || fallbackName;

function toRecord(media: PickedMedia, name: string, otherGifName = name): OriginalImageRecord {
  // The picker's copies on iOS are called JPEG, whatever they hold.
  const isMisnamed = Platform.OS === 'ios' && isGif(media);
  const named = isMisnamed ? otherGifName : name;
  const type = isMisnamed ? 'image/gif' : media.mime;
  return withUploadKey({
    name: named,
    filename: named,
    type,
    mime: type,
    size: media.size,
    uri: media.path, // an iPhone may refuse to read the library's own file
    file: media.file,
  });
}

const formatOriginalImage = (media: PickedMedia) => toRecord(media, media.filename || baseNameOf(media));

function formatImage(media: PickedMedia): PickedImageRecord {
  const base = baseNameOf(media);
  const mime = /hei[cf]/i.test(media.mime) ? 'image/jpeg' : media.mime;
  const gifName = base.includes('.') ? base.replace(/[^.]*$/, 'gif') : 'gif';
  const record = toRecord({ ...media, mime }, randomUUID() + base, gifName);
  return { ...record, width: media.width, height: media.height };
}

/** Choosing nothing is no failure. A picture that only iCloud has, and that it doesn't give, is one. */
function tell(error: unknown): never {
  const code = codeOf(error);
  if (code !== undefined && code !== 'E_PICKER_CANCELLED') showToastError(undefined);
  throw error;
}

async function pick(options: PickerOptions, nothing = 'Image not found') {
  const picked = await mediaPicker.pick({ waiting: t('common:text_loading'), ...options }).catch(tell);
  if (!picked[0]) throw new Error(nothing);
  return picked as [PickedMedia, ...PickedMedia[]];
}

function checkSize({ size }: PickedMedia, maxSize: number) {
  if (!maxSize || size <= maxSize) return;
  const content = t('common:error:file:file_exceed_limit').replace('{n}', formatBytes(maxSize, 0));
  showToast({ content, type: ToastType.ERROR });
  throw new Error(content);
}

/** Pictures and videos of the member's library. Each call rejects when the member cancels. */
export const imagePicker = {
  openPickerSingle: async (options: PickerOptions = {}) => formatImage((await pick(options))[0]),
  openPickerMultiple: async (options: PickerOptions = {}) =>
    (await pick({ multiple: true, ...options }, 'images not found')).map(formatImage),
  /** Keeps the name that the picture has in the library. */
  openPickerSingleWithOriginalFile: async () => formatOriginalImage((await pick({ mediaType: 'photo' }))[0]),
  openPickerMultipleWithOriginalFile: async (options: PickerOptions = {}) =>
    (await pick({ mediaType: 'photo', multiple: true, ...options })).map(formatOriginalImage),
  /** For avatars and covers. A picture that is too large is refused with a toast. */
  openPickerSinglePhotoWithCropping: async ({
    width,
    height,
    maxSize = 0,
    isUploadOriginalImage = false,
  }: CropOptions): Promise<CroppedImage> => {
    const [media] = await pick({ mediaType: 'photo' });
    checkSize(media, maxSize);
    // The cropper would keep its first picture only.
    const staysWhole = Platform.OS !== 'ios' && isGif({ ...media, filename: media.path });
    const cropped = staysWhole
      ? media
      : await mediaPicker
          .crop({
            media,
            width,
            height,
            title: t('edit_photo:title'),
            choose: t('edit_photo:choose'),
            cancel: t('edit_photo:cancel'),
          })
          .catch(tell);
    return { file: formatImage(cropped), originalFile: isUploadOriginalImage ? formatImage(media) : null };
  },
};
