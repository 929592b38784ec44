import { useEffect, useEffectEvent } from 'react';

import type { UploadedFile } from '../../api/sendUpload';
import type { ResourceUploadType } from '../../config/resourceUploadType';
import { t } from '../../locales/i18n';
import { showAlert } from '../../store/modalStore';
import { useUploaderStore } from '../../store/uploaderStore';
import { uploadKeyOf } from '../../utils/uploadKey';
import { supportedTypes } from './documentPicker';
import { type AttachedFile, FileRow, type FileRowProps, nameOf } from './FileRow';
import { type FileKind, fileTypeTexts } from './fileTypeTexts';

export interface UploadingFileProps extends Omit<
  FileRowProps,
  'isUploading' | 'error' | 'onRetry' | 'onClose'
> {
  uploadType: ResourceUploadType;
  /** The file can't be taken away. */
  disableClose?: boolean;
  onClose?: () => void;
  onSuccess?: (uploaded: UploadedFile) => void;
  onError?: (error: string) => void;
}

function isSupported(file: AttachedFile, uploadType: ResourceUploadType) {
  const extension = nameOf(file).split('.').at(-1)!;
  return uploadType.endsWith('_video') || supportedTypes.includes(extension);
}

/** Asks before a file goes that is no longer on its way. */
function askToRemove(uploadType: ResourceUploadType, onConfirm?: () => void) {
  const kind = uploadType.slice(uploadType.indexOf('_') + 1) as FileKind;
  const file_type = t(fileTypeTexts[kind]);
  showAlert({
    useV45: true,
    title: t('upload:title_delete_file', { file_type }),
    content: t('upload:text_delete_file', { file_type }),
    cancelBtn: true,
    cancelLabel: 'common:btn_cancel',
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm,
  });
}

/** A file that uploads itself as soon as it is shown. */
export function UploadingFile(props: UploadingFileProps) {
  const { file, uploadType, disableClose, onClose, onSuccess, onError, ...row } = props;
  const key = uploadKeyOf(file);
  const isUploading = useUploaderStore((state) => state.uploadingFiles[key] !== undefined);
  const uploaded = useUploaderStore((state) => state.uploadedFiles[key]);
  const failure = useUploaderStore((state) => state.errors[key]);
  const { uploadFile, cancel } = useUploaderStore((state) => state.actions);

  const isStored = Boolean(file.id || file.url);
  const mayUpload = isStored || isSupported(file, uploadType);
  const upload = () => {
    if (!isStored && mayUpload) void uploadFile({ file, uploadType });
  };
  const begin = useEffectEvent(() => {
    if (!isUploading && !uploaded && !failure) upload();
  });
  useEffect(() => begin(), [key]);

  const tellSuccess = useEffectEvent(() => {
    if (uploaded) onSuccess?.(uploaded as UploadedFile);
  });
  useEffect(() => tellSuccess(), [uploaded]);
  const tellFailure = useEffectEvent(() => {
    if (failure) onError?.(failure);
  });
  useEffect(() => tellFailure(), [failure]);

  const close = () => {
    if (!isUploading) return askToRemove(uploadType, onClose);
    onClose?.();
    cancel(file);
  };
  return (
    <FileRow
      {...row}
      file={file}
      isUploading={isUploading}
      error={mayUpload ? failure : 'upload:text_file_extension_not_supported'}
      onRetry={mayUpload ? upload : undefined}
      onClose={disableClose ? undefined : close}
    />
  );
}
