// Pictures, videos and files of a content: what its author has uploaded, or what was in it before.
import { type Call, refuse } from '../../http.ts';
import type { Content, Picture, Video } from '../../world/contents.ts';
import { uploadOf, urlOf } from '../uploads.ts';

interface Sent {
  id?: string;
  origin_name?: string;
}

/**
 * One id without an upload refuses the whole call, not just that entry.
 */
const mine = (c: Call, id: string | undefined) => uploadOf(c, id) ?? refuse(400, 'api.validation_error');

/**
 * The result follows the order of what was sent, and held pictures left out of it are dropped. A
 * held one is returned as it is, without looking for its upload.
 */
export const uploadedPictures = (c: Call, sent: Sent[] = [], held: Picture[] = []): Picture[] =>
  sent.map(({ id, origin_name }) => {
    const known = held.find((picture) => picture.id === id);
    if (known) return known;
    const upload = mine(c, id);
    return {
      id: upload.id,
      name: upload.name,
      origin_name: origin_name ?? upload.name,
      url: urlOf(c.env.state, upload),
      width: upload.width ?? 1,
      height: upload.height ?? 1,
    };
  });

export const uploadedFiles = (c: Call, sent: Sent[] = [], held: Content['files'] = []): Content['files'] =>
  sent.map(({ id }) => {
    const known = held.find((file) => file.id === id);
    if (known) return known;
    const upload = mine(c, id);
    return { id: upload.id, name: upload.name, size: upload.file!.size, url: urlOf(c.env.state, upload) };
  });

export function uploadedVideo(c: Call, [sent]: Sent[] = [], held?: Video): Video | undefined {
  // Nothing sent gives undefined, so the content ends up without a video. The held id gives back
  // the held record, thumbnails included; a different id goes on to a new record with none.
  if (!sent || sent.id === held?.id) return sent && held;
  const upload = mine(c, sent.id);
  const { id, name, width = 640, height = 360 } = upload;
  return {
    id,
    url: urlOf(c.env.state, upload),
    name,
    size: upload.file!.size,
    width,
    height,
    thumbnails: [],
  };
}
