import type { withLogo as phonesWithLogo } from './qrLogo';

async function load(source: string) {
  const image = new Image();
  image.src = source;
  await image.decode();
  return image;
}

/** Browsers leave out what a drawing shows from elsewhere, so the logo is laid over its picture. */
export const withLogo: typeof phonesWithLogo = async (data, logo, share) => {
  const source = typeof logo === 'string' ? logo : (logo as { uri?: string } | undefined)?.uri;
  if (!source) return data;
  const [code, picture] = await Promise.all([load(`data:image/png;base64,${data}`), load(source)]);
  const canvas = document.createElement('canvas');
  canvas.width = code.width;
  canvas.height = code.height;
  const context = canvas.getContext('2d')!;
  context.drawImage(code, 0, 0);
  const side = code.width * share;
  context.drawImage(picture, (code.width - side) / 2, (code.height - side) / 2, side, side);
  return canvas.toDataURL('image/png').split(',')[1]!;
};
