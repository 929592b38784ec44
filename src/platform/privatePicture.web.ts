import type { sweepPrivatePictures as sweep, withPrivatePicture as withFile } from './privatePicture';

/** Browsers keep it in memory. */
export const sweepPrivatePictures: typeof sweep = () => {};

export const withPrivatePicture: typeof withFile = async (data, name, run) => {
  const mime = 'image/png';
  const content = new File([await (await fetch(`data:${mime};base64,${data}`)).blob()], name, { type: mime });
  return run({ name, mime, size: content.size, content });
};
