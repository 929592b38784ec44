import { useEffect, useEffectEvent } from 'react';

import type { UploadedImage } from '../../api/sendUpload';
import type { ResourceUploadType } from '../../config/resourceUploadType';
import { useT } from '../../locales/i18n';
import type { PickedFile } from '../../platform/pickedFile';
import { useUploaderStore } from '../../store/uploaderStore';
import { formatBytes } from '../../utils/formatBytes';
import { uploadKeyOf } from '../../utils/uploadKey';

interface ImageUploaderProps {
  file?: PickedFile;
  /** Of a picture that is stored already. */
  url?: string;
  uploadType: ResourceUploadType;
  /** Bytes. */
  limitSize?: number;
  onUploadSuccess?: (uploaded: UploadedImage) => void;
  onError?: (error: string) => void;
}

/** Uploads a picked picture as soon as it is shown, and tells what becomes of it. */
export function useImageUploader(props: ImageUploaderProps) {
  const { file, url, uploadType, limitSize = Infinity, onUploadSuccess, onError } = props;
  const t = useT();
  const key = file ? uploadKeyOf(file) : '';
  const uploadingFile = useUploaderStore((state) => state.uploadingFiles[key]);
  const uploaded = useUploaderStore((state) => state.uploadedFiles[key]);
  const failure = useUploaderStore((state) => state.errors[key]);
  const isTooLarge = (file?.size ?? 0) > limitSize;
  const error = isTooLarge
    ? t('common:error:file:over_file_size').replace('{n}', formatBytes(limitSize, 0))
    : url
      ? ''
      : (failure ?? '');

  const uploadImage = () => {
    if (!file || url || isTooLarge) return;
    // What went wrong stands in the store.
    void useUploaderStore
      .getState()
      .actions.uploadImage({ file, uploadType })
      .catch(() => undefined);
  };
  const begin = useEffectEvent(() => {
    if (uploadingFile === undefined && !uploaded && !failure) uploadImage();
  });
  useEffect(() => begin(), [key, url]);
  const tellSuccess = useEffectEvent(() => {
    if (uploaded) onUploadSuccess?.(uploaded as UploadedImage);
  });
  useEffect(() => tellSuccess(), [uploaded]);
  const tellError = useEffectEvent(() => {
    if (error) onError?.(error);
  });
  useEffect(() => tellError(), [error]);

  const typeOf = () => {
    if (error) return 'error';
    if (!file && !url) return 'empty';
    return uploadingFile === undefined && (uploaded ?? url) ? 'default' : 'uploading';
  };
  return {
    // The member's own copy is there already; that of the service would have to be fetched.
    imageUrl: file?.uri ?? uploaded?.url ?? url ?? '',
    error,
    isRetriable: !isTooLarge,
    uploadImage,
    uploadingFile,
    componentType: typeOf(),
    cancel: () => {
      if (file && uploadingFile !== undefined) useUploaderStore.getState().actions.cancel(file);
    },
  } as const;
}
