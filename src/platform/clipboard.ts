import { setImageAsync, setStringAsync } from 'expo-clipboard';

import { withPictureFile } from './photoLibrary';
import { randomUUID } from './randomId';

export interface CopyOptions {
  /** Android shows what is copied for a moment, and keyboards offer it: all but secrets. */
  isSensitive?: boolean;
}

/** Resolves with whether the clipboard has taken it. */
export const copyText = (text: string, { isSensitive = false }: CopyOptions = {}) =>
  setStringAsync(text, { android: { isSensitive } }).catch(() => false);

export const copyPicture = (url: string) =>
  withPictureFile({ url }, randomUUID(), async (file) => setImageAsync(await file.base64()));

/** A PNG picture in Base64. Resolves with whether the clipboard has taken it. */
export const copyPictureData = (data: string) =>
  setImageAsync(data).then(
    () => true,
    () => false,
  );
