import { AppConfig } from '../../../config/appConfig';
import { ToastType } from '../../../config/toastType';
import { t } from '../../../locales/i18n';
import { formatBytes } from '../../../utils/formatBytes';
import { uploadKeyOf } from '../../../utils/uploadKey';
import { showToast } from '../../modalStore';
import { useUploaderStore } from '../../uploaderStore';
import type { ComposedPost, ComposerFile, ComposerImageItem } from './createPostStore';

type Media = Pick<ComposedPost, 'images' | 'video' | 'files'>;

/** A post's media in the form in which they are sent. Those that have not reached the service are left out. */
export const sentMedia = ({ images, video, files }: Media) => ({
  images: images.flatMap(({ id, url = '', fileName, file: { width, height } }) =>
    id ? [{ id, name: url, origin_name: fileName, width, height }] : [],
  ),
  videos: video?.id
    ? [
        {
          id: video.id,
          name: video.fileName ?? video.name,
          thumbnails: video.thumbnails ?? [],
          ...(!video.url && { status: 'waiting_process' }),
        },
      ]
    : [],
  files: files.flatMap((file) => {
    // Readers are not told where the file lay on the device.
    const { id, uri: _, file: __, uploadKey: ___, ...rest } = file;
    const name = file.name ?? file.fileName ?? '';
    return id ? [{ ...rest, id, name, origin_name: name }] : [];
  }),
});

/** Puts what the uploader has finished into the post. Undefined when there is nothing new. */
export function withUploads({ images, video, files }: Media): Partial<Media> | undefined {
  const { uploadedFiles } = useUploaderStore.getState();
  const resultOf = (file: ComposerFile) => uploadedFiles[uploadKeyOf(file)] as ComposerFile | undefined;
  const isNew = (file: ComposerFile | undefined, id = file?.id) => file && !id && resultOf(file);
  const hasNew =
    isNew(video) || files.some((file) => isNew(file)) || images.some(({ file, id }) => isNew(file, id));
  if (!hasNew) return undefined;
  return {
    images: images.map((image) => {
      const { id, url } = (!image.id && resultOf(image.file)) || image;
      return { ...image, id, url, uploading: false };
    }),
    video: video && !video.id ? { ...video, ...resultOf(video) } : video,
    files: files.map((file) => (file.id ? file : { ...file, ...resultOf(file), name: file.name })),
  };
}

/** Why a post can't go out yet; nothing when everything has arrived. */
export function mediaError({ images, video, files }: Media) {
  const missing = [
    ...images.filter(({ id }) => !id).map(({ file }) => file),
    ...[...files, ...(video ? [video] : [])].filter(({ id }) => !id),
  ];
  if (!missing.length) return undefined;
  const { uploadingFiles } = useUploaderStore.getState();
  const isRunning = missing.some((file) => uploadingFiles[uploadKeyOf(file)] !== undefined);
  return isRunning ? 'post:error_wait_uploading' : 'post:error_upload_failed';
}

export const getTotalFileSize = (files: ComposerFile[] = []) => ({
  totalFiles: files.length,
  totalSize: files.reduce((sum, { size = 0 }) => sum + size, 0),
});

const showError = (content: string) => showToast({ content, type: ToastType.ERROR });

/** The picked files that a post still has room for. Says so when there are others. */
export function validateFilesPicker(
  picked: ComposerFile[],
  { totalFiles, totalSize }: ReturnType<typeof getTotalFileSize>,
) {
  const { maxFiles, totalFileSize } = AppConfig;
  let sum = totalSize;
  const fitting = picked.filter(({ size = 0 }) => {
    if (sum + size > totalFileSize) return false;
    sum += size;
    return true;
  });
  const room = maxFiles - totalFiles;
  if (fitting.length > room) showError(t('upload:text_file_over_length', { max_files: maxFiles }));
  else if (fitting.length < picked.length) showError('upload:text_file_over_size');
  return fitting.slice(0, room);
}

/** Adds a file under a name that no other one has: "report (2).pdf". */
export function appendFile(files: ComposerFile[], file: ComposerFile) {
  const { name = '' } = file;
  const [, base = name, extension = ''] = /^(.*)(\.\w+)$/.exec(name) ?? [];
  const isTaken = (wanted: string) => files.some((other) => other.name === wanted);
  let free = name;
  for (let count = 2; isTaken(free); count++) free = `${base} (${count})${extension}`;
  return [...files, { ...file, name: free }];
}

/** Adds pictures within the limits of a post. Says so when there are too many, or one is too large. */
export function appendImages(images: ComposerImageItem[], picked: ComposerImageItem['file'][]) {
  const { postPhotoLimit: limit, maxFileSize } = AppConfig;
  const added = picked.map((file) => ({ fileName: file.filename ?? file.name ?? '', file }));
  const all = [...images, ...added];
  if (all.length > limit) showError(t('post:error_reach_upload_photo_limit', { limit }));
  const kept = all.slice(0, limit);
  const fitting = kept.filter(({ file: { size = 0 } }) => size <= maxFileSize.image);
  if (fitting.length < kept.length) {
    showError(t('common:error:file:over_file_size').replace('{n}', formatBytes(maxFileSize.image, 0)));
  }
  return fitting;
}
