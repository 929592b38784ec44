// Uploads: pictures go to a storage by a signed form, videos and files to the service itself.
import { createHmac, randomUUID, timingSafeEqual } from 'node:crypto';

import { answer, body, type Call, iso, refuse, routes, signedIn } from '../http.ts';
import { sizeOfVideo } from '../pictures/videoSize.ts';
import type { State, Upload } from '../state.ts';
import { stillsOf } from '../world/contents.ts';

/** React Native's types know less of forms than Node does. */
const formOf = async (c: Call) =>
  (await c.req.raw.formData()) as unknown as Pick<Map<string, string | File>, 'get' | 'keys'>;

/** A file that the member has sent, as whichever of their profiles. */
export function uploadOf(c: Call, id: string | undefined) {
  const { uploads, members } = c.env.state;
  // An upload that was created but has no file yet counts as not found. Comparing accounts instead
  // of owners lets a member use a file from another of their profiles, which mine below does not.
  const upload = uploads.get(id ?? '');
  const accountOf = (userId = '') => members.get(userId)?.accountId;
  return upload?.file && accountOf(upload.ownerId) === accountOf(c.get('userId')) ? upload : undefined;
}

/**
 * Covers the id alone. The form given out by /images and the check in /storage both use it, so
 * they must go on signing the same text.
 */
const signatureOf = (state: State, id: string) => createHmac('sha256', state.secret).update(id).digest('hex');

/**
 * Replaces what could split or end the path, so 'a/b?.png' becomes 'a_b_.png' and stays one
 * segment. The name is only for show: reading a file back looks at the id.
 */
export const urlOf = ({ url }: State, { id, name }: Upload) =>
  `${url}/uploads/${id}/${encodeURIComponent(name.replaceAll(/[/\\?#%]/g, '_'))}`;

/**
 * Somebody else's upload, or one of another kind, gives the same 404 as an unknown id, so the
 * answer does not tell whether it exists.
 */
function mine(c: Call, id: string, kind?: string) {
  const upload = c.env.state.uploads.get(id);
  if (!upload || upload.ownerId !== c.get('userId') || (kind && upload.kind !== kind)) {
    return refuse(404, 'upload.not_found');
  }
  return upload;
}

/**
 * Stores the entry at once, still without a file. Its id is what the later steps look up, and
 * 'file' stands as the name until the real one arrives.
 */
function create(c: Call, kind: Upload['kind'], resource?: string) {
  const upload: Upload = { id: randomUUID(), ownerId: c.get('userId'), kind, resource, name: 'file' };
  c.env.state.uploads.set(upload.id, upload);
  return upload;
}

export const uploads = routes();
uploads.use(signedIn);

uploads.post('/images', async (c) => {
  const { properties, resource } = await body<{ properties: { mimeType?: string }; resource: string }>(c);
  // Checks only what the client claims, and lets a missing type pass. The content itself is looked
  // at in measure, once the file is there.
  if (properties?.mimeType && !properties.mimeType.startsWith('image/')) {
    refuse(400, 'api.validation_error', { message: 'Only pictures can be uploaded here.' });
  }
  const { id } = create(c, 'images', resource);
  // The values that the client sends back to /storage, there under the names in storageFields. The
  // date loses its dashes, colons and fraction: 2024-01-02T03:04:05.678Z becomes 20240102T030405Z.
  const fields = {
    key: id,
    bucket: 'local',
    xAmzAlgorithm: 'AWS4-HMAC-SHA256',
    xAmzCredential: 'local',
    xAmzDate: iso(c.env.state.now()).replaceAll(/[-:]|\.\d+/g, ''),
    xAmzSecurityToken: 'local',
    policy: Buffer.from(id).toString('base64'),
    xAmzSignature: signatureOf(c.env.state, id),
  };
  return answer(c, { id, presignedPost: { url: `${c.env.state.url}/upload/storage`, fields } });
});

/** What a picture really is, whatever its name says. */
async function measure(upload: Upload) {
  const { default: sharp } = await import('sharp');
  const { width, height, orientation = 1 } = await sharp(await upload.file!.arrayBuffer()).metadata();
  // EXIF orientations 5 to 8 lie a quarter turn from how they are shown, so the sides swap: 4000
  // by 3000 with orientation 6 becomes 3000 by 4000.
  const isTurned = orientation > 4;
  Object.assign(upload, isTurned ? { width: height, height: width } : { width, height });
}

uploads.get('/images/:id', async (c) => {
  const upload = mine(c, c.req.param('id'), 'images');
  // Clients ask here again until the storage has received the file. The caller of measure must
  // make this check, since measure takes the file for granted.
  if (!upload.file) return answer(c, { id: upload.id, status: 'PROCESSING' });
  try {
    await measure(upload);
  } catch {
    const errorMessage = 'This file is not a picture, or it is damaged.';
    return answer(c, { id: upload.id, status: 'ERROR', errorMessage });
  }
  const { id, width, height } = upload;
  return answer(c, { id, status: 'DONE', url: urlOf(c.env.state, upload), properties: { width, height } });
});

// Both kinds take two steps: the first post gives an id, the second brings the file under it. The
// kind is checked too, so a video's id does not work for a file.
for (const kind of ['videos', 'files'] as const) {
  uploads.post(`/${kind}`, (c) => answer(c, { id: create(c, kind).id }));
  uploads.post(`/${kind}/:id`, async (c) => {
    const upload = mine(c, c.req.param('id') ?? '', kind);
    const form = await formOf(c);
    const file = form.get('file');
    if (!(file instanceof Blob)) return refuse(400, 'api.validation_error');
    const isVideo = kind === 'videos';
    Object.assign(upload, { file, name: (file as File).name, resource: form.get('upload_type') });
    if (isVideo) Object.assign(upload, await sizeOfVideo(file));
    // The size of 640 by 360 stands in wherever none was found, so the stills can be worked out in
    // either case; only videos report them.
    const { id, name, width = 640, height = 360 } = upload;
    const stills = stillsOf(id, width, height).map((still) => ({
      ...still,
      url: c.env.state.url + still.url,
    }));
    return answer(c, {
      id,
      originUrl: urlOf(c.env.state, upload),
      properties: { name, size: file.size, mimeType: file.type || 'application/octet-stream' },
      ...(isVideo && { width, height, thumbnails: stills }),
    });
  });
}

const storageFields = [
  'key',
  'bucket',
  'X-Amz-Algorithm',
  'X-Amz-Credential',
  'X-Amz-Date',
  'X-Amz-Security-Token',
  'Policy',
  'X-Amz-Signature',
  'file',
];

/** The picture storage: no token, but a signed form whose fields stand in this order. It speaks XML. */
export const storage = routes();
storage.post('/storage', async (c) => {
  const form = await formOf(c);
  const denied = (code: string) =>
    c.body(`<?xml version="1.0"?><Error><Code>${code}</Code></Error>`, 403, {
      'content-type': 'application/xml',
    });
  // Compares names, count and order in one go, so a missing, extra, repeated or moved field is
  // refused before any value is read.
  if ([...form.keys()].join() !== storageFields.join()) return denied('InvalidPolicyDocument');
  const id = form.get('key') as string;
  const [given, wanted] = [form.get('X-Amz-Signature') as string, signatureOf(c.env.state, id)];
  const upload = c.env.state.uploads.get(id);
  // timingSafeEqual throws on buffers of unequal length, so the lengths are compared first.
  const isSigned = given.length === wanted.length && timingSafeEqual(Buffer.from(given), Buffer.from(wanted));
  if (!upload || !isSigned) return denied('SignatureDoesNotMatch');
  const file = form.get('file') as File;
  Object.assign(upload, { file, name: file.name });
  // The file is already kept at this point, whichever status the settings hold. The cast only
  // satisfies the types for an empty body.
  return c.body(null, c.env.state.settings.storageStatus as 204);
});

/** Pictures of documents and faces go to a storage of their own, under the id that the image service gave. */
export const identityStorage = routes();
identityStorage.post('/upload', async (c) => {
  const form = c.req.header('content-type')?.startsWith('multipart/') ? await formOf(c) : undefined;
  const upload = c.env.state.uploads.get((form?.get('image_id') as string | undefined) ?? '');
  const file = form?.get('image');
  // Only an upload created with the resource 'ekyc' is taken, and only once: a second file for the
  // same id is refused. A request that is not multipart has no form and ends here as well.
  if (!upload || upload.resource !== 'ekyc' || upload.file || !(file instanceof Blob)) {
    return refuse(400, 'api.validation_error');
  }
  Object.assign(upload, { file, name: file.name });
  return answer(c);
});

/** Members' own files, read back by anyone who knows the address. `?width=` makes a picture smaller. */
export const uploaded = routes();
uploaded.get('/:id/:name', async (c) => {
  const { uploads: all } = c.env.state;
  const upload = all.get(c.req.param('id'));
  // Identity pictures answer as if they did not exist, so this public route never gives them out.
  if (!upload?.file || upload.resource === 'ekyc') return refuse(404, 'upload.not_found');
  // The sandbox policy keeps scripts in an uploaded page from running when it is opened directly,
  // and nosniff keeps the browser from guessing another type.
  const headers: Record<string, string> = {
    'accept-ranges': 'bytes',
    'cache-control': 'max-age=86400',
    'content-type': upload.file.type || 'application/octet-stream',
    'content-security-policy': "sandbox; default-src 'none'; media-src 'self'; style-src 'unsafe-inline'",
    'x-content-type-options': 'nosniff',
  };
  if (c.req.query('download') === 'true') headers['content-disposition'] = 'attachment';
  const width = Number(c.req.query('width'));
  // Without a width, Number gives NaN, which is not above 0, so the file goes out whole. GIFs do
  // too, because sharp reads only their first frame by default and the movement would be lost.
  if (upload.kind === 'images' && width > 0 && upload.file.type !== 'image/gif') {
    const { default: sharp } = await import('sharp');
    // A bare rotate turns the pixels by their EXIF orientation. Without it a turned photo would
    // lie on its side, as sharp drops that mark when it writes.
    const picture = sharp(await upload.file.arrayBuffer()).rotate();
    // Sharp wants whole numbers, so 0.5 becomes 1. Asking for 2000 of a picture 800 wide gives
    // 800.
    const smaller = await picture.resize({ width: Math.ceil(width), withoutEnlargement: true }).toBuffer();
    return c.body(new Uint8Array(smaller), 200, headers);
  }
  return inRange(c, upload.file, headers);
});

/** Players ask for parts of a video, and can't seek without them. */
function inRange(c: Call, file: Blob, headers: Record<string, string>) {
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('range') ?? '') ?? [];
  // No range, several ranges or a bare 'bytes=-' all give the whole file.
  if (!from && !to) return c.body(file.stream(), 200, { ...headers, 'content-length': `${file.size}` });
  // Of 1000 bytes, 'bytes=-200' means the last 200 and starts at 800, while 'bytes=900-2000' is
  // cut to end at 999. A start at 1000 lies past that end and gives 416, as does any range of an
  // empty file.
  const start = from ? Number(from) : Math.max(file.size - Number(to), 0);
  const end = from && to ? Math.min(Number(to), file.size - 1) : file.size - 1;
  if (start > end) return c.body(null, 416, { 'content-range': `bytes */${file.size}` });
  // The end of a range is included but that of slice is not, hence the added 1: 0-499 sends 500
  // bytes.
  return c.body(file.slice(start, end + 1).stream(), 206, {
    ...headers,
    'content-length': `${end + 1 - start}`,
    'content-range': `bytes ${start}-${end}/${file.size}`,
  });
}
