import type { UploadedFile, UploadedImage } from '../../api/sendUpload';
import { ResourceUploadType } from '../../config/resourceUploadType';
import { useUploaderStore } from '../../store/uploaderStore';
import type { OriginalImageRecord } from '../Media/imagePicker';

/** The names of the texts that say what went wrong. Only the second one can be tried again. */
export const tooLarge = 'text_error_size';
export const notUploaded = 'text_error_cannot_upload_file';

/** A picture that proves what a report says. */
export interface EvidenceImage {
  file: OriginalImageRecord;
  loading: boolean;
  error?: typeof tooLarge | typeof notUploaded;
  /** Once it is there. */
  uploaded?: UploadedImage | UploadedFile;
}

/** Uploads a picture, and writes how that goes. */
export async function uploadEvidence(
  file: OriginalImageRecord,
  maxSize: number,
  write: (changes: Partial<EvidenceImage>, step: 'Fetching' | 'Success' | 'Failed') => void,
) {
  write({ loading: true, error: undefined }, 'Fetching');
  if ((file.size ?? 0) > maxSize) {
    write({ loading: false, error: tooLarge }, 'Failed');
    return;
  }
  try {
    await useUploaderStore.getState().actions.uploadImage({ file, uploadType: ResourceUploadType.report });
    const uploaded = useUploaderStore.getState().uploadedFiles[file.uploadKey];
    write({ loading: false, uploaded }, 'Success');
  } catch {
    write({ loading: false, error: notUploaded }, 'Failed');
  }
}
