import type { MediaPicker, PickedMedia } from './mediaPicker';

const accepted = { photo: 'image/*', video: 'video/*', any: 'image/*,video/*' };

/** Rejects when the member chooses none. */
const chooseFiles = (accept: string, multiple: boolean) =>
  new Promise<File[]>((resolve, reject) => {
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept, multiple, hidden: true });
    const end = () => {
      input.remove();
      const files = [...(input.files ?? [])];
      if (files.length) resolve(files);
      else reject(new Error('The member has cancelled'));
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    document.body.append(input); // some browsers forget one that stands nowhere
    input.click();
  });

/** The size that a browser draws it with; none for what it can't read. */
async function measure(url: string, mime: string) {
  if (mime.startsWith('video/')) {
    const video = document.createElement('video');
    video.src = url;
    await new Promise((resolve) => {
      video.onloadedmetadata = video.onerror = resolve;
    });
    return { width: video.videoWidth, height: video.videoHeight };
  }
  const image = new Image();
  image.src = url;
  await image.decode().catch(() => undefined);
  return { width: image.naturalWidth, height: image.naturalHeight };
}

async function toMedia(file: Blob, name: string): Promise<PickedMedia> {
  const url = URL.createObjectURL(file);
  const size = await measure(url, file.type);
  return { path: url, filename: name, mime: file.type, size: file.size, file, ...size };
}

export const mediaPicker: MediaPicker = {
  // A browser lets one choose any number: who asks says how many were too many.
  pick: async ({ mediaType = 'any', multiple = false }) => {
    const files = await chooseFiles(accepted[mediaType], multiple);
    return Promise.all(files.map((file) => toMedia(file, file.name)));
  },
  crop: async ({ media, ...options }) => {
    const { cropPicture } = await import('./cropPicture.web');
    const file = await cropPicture({ url: media.path, mime: media.mime, ...options });
    return toMedia(file, media.filename ?? '');
  },
};
