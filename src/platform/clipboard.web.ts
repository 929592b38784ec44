import { fetchPicture } from './photoLibrary.web';

/** Browsers have no clipboard on pages without encryption, and may refuse it. */
export const copyText = async (text: string) => {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    return false;
  }
};

/** Browsers take PNG only. */
async function toPng(picture: Blob) {
  const bitmap = await createImageBitmap(picture);
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  canvas.getContext('2d')!.drawImage(bitmap, 0, 0);
  return canvas.convertToBlob({ type: 'image/png' });
}

export const copyPicture = async (url: string) =>
  navigator.clipboard.write([new ClipboardItem({ 'image/png': fetchPicture(url).then(toPng) })]);

export const copyPictureData = async (data: string) => {
  try {
    await copyPicture(`data:image/png;base64,${data}`);
    return true;
  } catch {
    return false;
  }
};
