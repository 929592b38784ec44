import { setImageAsync, setStringAsync } from 'expo-clipboard';

import { withPictureFile } from './photoLibrary';
import { randomUUID } from './randomId';

/** Nobody waits for it, and a clipboard that refuses is no reason to fail. */
export const copyText = (text: string) => void setStringAsync(text).catch(() => undefined);

export const copyPicture = (url: string) =>
  withPictureFile({ url }, randomUUID(), async (file) => setImageAsync(await file.base64()));
