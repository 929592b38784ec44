/*
 * Describes the requests that upload files and images, and offers functions that build such a
 * description and send it at once. A file takes two steps: get an id for its upload type, then
 * post the form under that id. An image takes up to three: get an id, post the file to storage
 * with the presigned fields if the answer holds them, then ask for the image's status by its id.
 */
import { AppConfig } from '../config/appConfig';
import type { ResourceUploadType } from '../config/resourceUploadType';
import { appendFile, type PickedFile } from '../platform/pickedFile';
import { segment } from './path';
import { apiProviders } from './providers';
import { makeHttpRequest, type RequestConfig } from './request';

export interface PresignedPost {
  url: string;
  fields: Record<
    | 'key'
    | 'bucket'
    | 'xAmzAlgorithm'
    | 'xAmzCredential'
    | 'xAmzDate'
    | 'xAmzSecurityToken'
    | 'policy'
    | 'xAmzSignature',
    string
  >;
}

export interface ImageStatus {
  id: string;
  /** "DONE" when the image is ready. */
  status: string;
  url?: string;
  errorMessage?: string;
  [key: string]: unknown;
}

export interface FileAnswer {
  id: string;
  originUrl: string;
  properties: { name: string; size: number; mimeType: string };
  thumbnails?: { url: string; width: number; height: number }[];
}

interface NewImage {
  properties: { mime_type?: string };
  resource: ResourceUploadType;
}

type Progress = RequestConfig['onUploadProgress'];

const provider = apiProviders.orveUpload;
const multipart = { 'Content-Type': 'multipart/form-data' };
/**
 * Takes the part after the first underscore and adds an s, so `a_video` gives `videos` and `a_b_c`
 * gives `bs`. A type without an underscore would give `undefineds`, so new upload types need that
 * shape.
 */
const kindOf = (uploadType: ResourceUploadType) => `${uploadType.split('_')[1]}s`;

/** The storage checks the form by its order: the file comes last. */
const storageFields = [
  ['key', 'key'],
  ['bucket', 'bucket'],
  ['X-Amz-Algorithm', 'xAmzAlgorithm'],
  ['X-Amz-Credential', 'xAmzCredential'],
  ['X-Amz-Date', 'xAmzDate'],
  ['X-Amz-Security-Token', 'xAmzSecurityToken'],
  ['Policy', 'policy'],
  ['X-Amz-Signature', 'xAmzSignature'],
] as const;

export const uploadApiConfig = {
  // The id belongs to the path built from this upload type, so `uploadFile` must get the same type
  // along with it.
  createFileId: (uploadType: ResourceUploadType): RequestConfig<{ id: string }> => ({
    provider,
    method: 'post',
    url: `${provider.url}${kindOf(uploadType)}`,
    useRetry: true,
  }),
  uploadFile: (
    id: string,
    uploadType: ResourceUploadType,
    file: PickedFile,
    signal?: AbortSignal,
    onUploadProgress?: Progress,
  ): RequestConfig<FileAnswer> => {
    // A `FormData` body is what makes the transport choose its upload route; its fetch route never
    // calls `onUploadProgress`.
    const data = new FormData();
    appendFile(data, 'file', file);
    data.append('upload_type', uploadType);
    return {
      provider,
      method: 'post',
      url: `${provider.url}${kindOf(uploadType)}/${segment(id)}`,
      data,
      headers: multipart,
      timeout: AppConfig.fileUploadTimeout,
      useRetry: true,
      signal,
      onUploadProgress,
    };
  },
  // `presignedPost` may be missing from the answer, so check for it before going on to
  // `uploadImagetToS3`.
  createImageId: (
    data: NewImage,
    signal?: AbortSignal,
  ): RequestConfig<{ id: string; presignedPost?: PresignedPost }> => ({
    provider,
    method: 'post',
    url: `${provider.url}images`,
    data,
    useRetry: true,
    signal,
  }),
  // The address comes from the presigned answer, not from the provider. Progress comes before the
  // signal here, the reverse of `uploadFile`.
  uploadImagetToS3: (
    { fields, url, file }: PresignedPost & { file: PickedFile },
    onUploadProgress?: Progress,
    signal?: AbortSignal,
  ): RequestConfig => {
    const data = new FormData();
    // A field missing at run time goes out as an empty string; `append` would otherwise write the
    // text "undefined".
    for (const [name, field] of storageFields) data.append(name, fields[field] ?? '');
    appendFile(data, 'file', file);
    return {
      provider: apiProviders.orveUploadS3,
      method: 'post',
      url,
      data,
      headers: multipart,
      timeout: AppConfig.fileUploadTimeout,
      useRetry: true,
      signal,
      onUploadProgress,
    };
  },
  getImageStatus: (id: string, signal?: AbortSignal): RequestConfig<ImageStatus> => ({
    provider,
    url: `${provider.url}images/${segment(id)}?wait=true`,
    timeout: AppConfig.getStatusImageTimeout,
    useRetry: true,
    signal,
  }),
};

/**
 * Reads the parameters off the config, so a changed endpoint signature reaches the senders below
 * without a second edit.
 */
type Arguments<Endpoint extends keyof typeof uploadApiConfig> = Parameters<
  (typeof uploadApiConfig)[Endpoint]
>;

export const uploadApi = {
  createFileId: (...values: Arguments<'createFileId'>) =>
    makeHttpRequest(uploadApiConfig.createFileId(...values)),
  createImageId: (...values: Arguments<'createImageId'>) =>
    makeHttpRequest(uploadApiConfig.createImageId(...values)),
  uploadImageToS3: (...values: Arguments<'uploadImagetToS3'>) =>
    makeHttpRequest(uploadApiConfig.uploadImagetToS3(...values)),
  getImageStatus: (...values: Arguments<'getImageStatus'>) =>
    makeHttpRequest(uploadApiConfig.getImageStatus(...values)),
};
