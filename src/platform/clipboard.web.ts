import { fetchPicture } from './photoLibrary.web';

export const copyText = (text: string) => void navigator.clipboard?.writeText(text).catch(() => undefined);

/** Browsers take PNG only. */
async function toPng(picture: Blob) {
  const bitmap = await createImageBitmap(picture);
  const canvas = new OffscreenCanvas(bitmap.width, bitmap.height);
  canvas.getContext('2d')!.drawImage(bitmap, 0, 0);
  return canvas.convertToBlob({ type: 'image/png' });
}

export const copyPicture = async (url: string) =>
  navigator.clipboard.write([new ClipboardItem({ 'image/png': fetchPicture(url).then(toPng) })]);
