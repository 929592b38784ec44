import { Platform } from 'react-native';
import Picker, { type ImageOrVideo, type Options } from 'react-native-image-crop-picker';

export interface PickedMedia {
  /** Of the copy that the picker made; it is new each time. */
  path: string;
  /** iOS: where the picture itself lies in the member's library. */
  sourceURL?: string;
  /** As the member's library calls it. */
  filename?: string;
  mime: string;
  size: number;
  width: number;
  height: number;
  /** The bytes; browsers only. */
  file?: Blob;
}

export interface PickerOptions {
  mediaType?: 'photo' | 'video' | 'any';
  multiple?: boolean;
  /** The most that can be chosen at once. */
  maxFiles?: number;
  /** Stands over the library while the phone fetches what was chosen. */
  waiting?: string;
}

export interface CropperOptions {
  media: PickedMedia;
  /** The result's size in pixels. Without one the member chooses the frame. */
  width?: number;
  height?: number;
  title: string;
  choose: string;
  cancel: string;
}

/** iOS makes a free frame as large as it is told, and 200 pixels when it is told nothing. */
const freeFrame = Platform.OS === 'ios' ? { width: 1080, height: 1080 } : {};

export const mediaPicker = {
  /** Rejects when the member chooses nothing. */
  pick: async ({ waiting, ...options }: PickerOptions): Promise<PickedMedia[]> => {
    const picked: ImageOrVideo | ImageOrVideo[] = await Picker.openPicker({
      mediaType: 'any',
      compressVideoPreset: 'Passthrough',
      loadingLabelText: waiting,
      ...options,
    } as Options);
    return [picked].flat();
  },
  crop: async ({ media, width, height, title, choose, cancel }: CropperOptions): Promise<PickedMedia> => {
    const cut = (path: string) =>
      Picker.openCropper({
        mediaType: 'photo',
        path,
        cropperToolbarTitle: title,
        cropperChooseText: choose,
        cropperCancelText: cancel,
        ...(width && height ? { width, height } : { freeStyleCropEnabled: true, ...freeFrame }),
      });
    if (Platform.OS !== 'ios' || !media.sourceURL) return cut(media.path);
    // An iPhone may refuse to read the library's own file.
    return cut(media.sourceURL).catch((error: { code?: string }) => {
      if (error.code !== 'E_CROPPER_IMAGE_NOT_FOUND') throw error;
      return cut(media.path);
    });
  },
};

export type MediaPicker = typeof mediaPicker;
