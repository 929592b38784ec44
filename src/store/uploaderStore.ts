import type { RequestConfig } from '../api/request';
import { sendFile, sendImage, type Upload, type UploadedFile, type UploadedImage } from '../api/sendUpload';
import { t } from '../locales/i18n';
import type { PickedFile } from '../platform/pickedFile';
import { getErrorMessageFromResponse } from '../utils/getErrorMessageFromResponse';
import { uploadKeyOf } from '../utils/uploadKey';
import { createStore, type Get, resetStore, type Set } from './createStore';
import { ofMember } from './ofMember';

/** By the file's key, see `uploadKeyOf`. Without a prototype: the key may be a name from outside. */
type ByFile<Value> = Record<string, Value | undefined>;
const none = <Value>() => Object.create(null) as ByFile<Value>;

const initialState = {
  /** Whole percent. A file has an entry exactly while it is uploaded. */
  uploadingFiles: none<number>(),
  uploadedFiles: none<UploadedImage | UploadedFile>(),
  abortController: none<AbortController>(),
  /** The errors of failed uploads, in the member's words. */
  errors: none<string>(),
};

type State = typeof initialState;
interface UploaderStore extends State {
  actions: {
    /** Rejects with the failure that `errors` tells. */
    uploadImage: (upload: Upload) => Promise<void>;
    /** Never rejects: the outcome is in the store. */
    uploadFile: (upload: Upload) => Promise<void>;
    cancel: (file: PickedFile) => void;
    cancelAllFiles: () => void;
  };
  reset: () => void;
}

const uploaderStore = (set: Set<UploaderStore>, get: Get<UploaderStore>): UploaderStore => {
  let resets = 0;

  /** Runs an upload from start to end. It writes nothing once its file has a newer one, or after a reset. */
  async function run(
    { uploadType, file }: Upload,
    send: typeof sendImage | typeof sendFile,
    { label, failed }: { label: string; failed: () => string },
  ) {
    const key = uploadKeyOf(file);
    const controller = new AbortController();
    const resetsBefore = resets;
    const write = (recipe: (state: State) => void, step: string) => {
      const latest = get().abortController[key];
      if (resets === resetsBefore && (!latest || latest === controller)) set(recipe, label + step);
    };
    const onProgress: RequestConfig['onUploadProgress'] = ({ loaded, total = file.size }) => {
      if (!total || get().abortController[key] !== controller) return;
      write((state) => {
        state.uploadingFiles[key] = Math.round((loaded * 100) / total);
      }, ' progress');
    };

    set((state) => {
      state.uploadingFiles[key] = 0;
      state.abortController[key] = controller;
      state.errors[key] = '';
      delete state.uploadedFiles[key];
    }, label);
    try {
      const result = await send({ uploadType, file }, { signal: controller.signal, onProgress });
      write((state) => {
        state.uploadedFiles[key] = result;
        delete state.uploadingFiles[key];
      }, ' success');
    } catch (error) {
      const message = getErrorMessageFromResponse(error) || failed();
      write((state) => {
        state.errors[key] = message;
        delete state.uploadingFiles[key];
      }, ' error');
      throw new Error(message, { cause: error });
    }
  }

  const cancelAll = () => {
    for (const controller of Object.values(get().abortController)) controller?.abort();
  };

  return {
    ...initialState,
    actions: {
      uploadImage: (upload) =>
        run(upload, sendImage, {
          label: 'action uploadImage',
          failed: () => t('upload:text_upload_image_fail'),
        }),
      uploadFile: (upload) =>
        run(upload, sendFile, {
          label: 'action uploadFile',
          failed: () => t('upload:text_upload_request_failed', { file_type: t('file_type:file') }),
        }).catch(() => undefined),
      cancel: (file) => {
        const key = uploadKeyOf(file);
        get().abortController[key]?.abort();
        set((state) => {
          delete state.errors[key];
          delete state.uploadingFiles[key];
          delete state.abortController[key];
        }, 'cancel');
      },
      cancelAllFiles: () => {
        cancelAll();
        set((state) => {
          state.errors = none();
          state.uploadingFiles = none();
          state.abortController = none();
        }, 'cancelAllFiles');
      },
    },
    reset: () => {
      resets++;
      cancelAll();
      resetStore(initialState, set);
    },
  };
};

export const useUploaderStore = ofMember('uploaderStore', createStore(uploaderStore));
