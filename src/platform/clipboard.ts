import { setImageAsync, setStringAsync } from 'expo-clipboard';

import { withPictureFile } from './photoLibrary';
import { randomUUID } from './randomId';

/** Resolves with whether the clipboard has taken it. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);

export const copyPicture = (url: string) =>
  withPictureFile({ url }, randomUUID(), async (file) => setImageAsync(await file.base64()));

/** A PNG picture in Base64. Resolves with whether the clipboard has taken it. */
export const copyPictureData = (data: string) =>
  setImageAsync(data).then(
    () => true,
    () => false,
  );
