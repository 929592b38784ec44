import type { ResourceUploadType } from '../config/resourceUploadType';
import { ResponseCode } from '../config/responseCode';
import { t } from '../locales/i18n';
import { openPickedFile, type PickedFile } from '../platform/pickedFile';
import { getErrorMessageFromResponse } from '../utils/getErrorMessageFromResponse';
import { hasSucceeded, type HttpOutcome, makeHttpRequest, type RequestConfig } from './request';
import { type FileAnswer, type ImageStatus, uploadApi, uploadApiConfig } from './uploadApiConfig';

export interface Upload {
  uploadType: ResourceUploadType;
  file: PickedFile;
}

export interface UploadedImage {
  id: string;
  url: string;
  uploadType: ResourceUploadType;
  uploading: false;
  name?: string;
  size?: number;
  result: ImageStatus;
}

export interface UploadedFile {
  id: string;
  name: string;
  size: number;
  type: string;
  url: string;
  /** Of videos only. */
  thumbnails?: FileAnswer['thumbnails'];
}

interface Course {
  signal: AbortSignal;
  onProgress: RequestConfig['onUploadProgress'];
}

const recordOf = <Result>(outcome: HttpOutcome<Result>) =>
  hasSucceeded(outcome) ? outcome.data?.data : undefined;

const failure = (text: string | undefined) => new Error(text ?? '');

const open = (file: PickedFile) =>
  openPickedFile(file).catch(() => {
    throw failure(t('common:text_error_message'));
  });

/** A record at the image service, the bytes to the storage, then the finished image. */
export async function sendImage({ uploadType, file }: Upload, { signal, onProgress }: Course) {
  const opened = await open(file);
  const image = recordOf(
    await uploadApi.createImageId({ properties: { mime_type: file.mime }, resource: uploadType }, signal),
  );
  if (!image?.presignedPost?.url) throw failure(t('common:text_error_message'));

  const stored = await uploadApi.uploadImageToS3(
    { ...image.presignedPost, file: opened },
    onProgress,
    signal,
  );
  if (!hasSucceeded(stored) || stored.status !== 204) {
    const isUnanswered = !hasSucceeded(stored) && stored?.code === ResponseCode.Common.SYSTEM_ISSUE;
    throw failure((isUnanswered && stored.meta?.message) || t('common:text_error_message'));
  }

  const answer = await uploadApi.getImageStatus(image.id, signal);
  const result = recordOf(answer);
  if (!result) throw failure(getErrorMessageFromResponse(answer));
  if (result.status !== 'DONE' || !result.url) throw failure(result.errorMessage);
  const { id, url } = result;
  return { id, url, uploadType, uploading: false, name: file.name, size: file.size, result } as UploadedImage;
}

/** An id from the file service, then the bytes under it. */
export async function sendFile({ uploadType, file }: Upload, { signal, onProgress }: Course) {
  const opened = await open(file);
  const created = await uploadApi.createFileId(uploadType);
  const id = recordOf(created)?.id;
  if (!id) throw failure(getErrorMessageFromResponse(created));

  const answer = await makeHttpRequest(
    uploadApiConfig.uploadFile(id, uploadType, opened, signal, onProgress),
  );
  const sent = recordOf(answer);
  if (!sent) throw failure(getErrorMessageFromResponse(answer));
  const { name, size, mimeType } = sent.properties;
  const result: UploadedFile = { id: sent.id, name, size, type: mimeType, url: sent.originUrl };
  return uploadType.includes('video') ? { ...result, thumbnails: sent.thumbnails } : result;
}
