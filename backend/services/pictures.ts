import { serveStatic } from '@hono/node-server/serve-static';

import { routes } from '../http.ts';
import { drawBadge, drawFace } from '../pictures/faces.ts';
import { drawPortrait, drawScene } from '../pictures/scenes.ts';

const quality = 78;
/** Drawn pictures by address and width: a reader asks for the same ones again and again. */
const drawn = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();
const kept = 600;

async function draw(drawing: string, width: number) {
  const { default: sharp } = await import('sharp'); // slow to load, and not every test looks at pictures
  const file = await sharp(Buffer.from(drawing)).resize({ width }).jpeg({ quality }).toBuffer();
  return new Uint8Array(file);
}

export const pictures = routes();

pictures.use(
  '/videos/*',
  serveStatic({ root: 'backend/pictures/videos', rewriteRequestPath: (path) => path.replace(/^.*\//, '/') }),
);
pictures.get('/files/notes.pdf', (c) =>
  c.body(
    '%PDF-1.1\n1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj 2 0 obj<</Type/Pages/Kids[]/Count 0>>endobj\ntrailer<</Root 1 0 R>>',
    200,
    {
      'content-type': 'application/pdf',
    },
  ),
);

// For trying out what the app does with them: one address never has a picture, the other has it on the second try.
pictures.get('/broken/*', (c) => c.body(null, 500));
pictures.use('/flaky/*', async (c, next) => {
  const { failedPictures } = c.env.state;
  if (failedPictures.has(c.req.path)) return next();
  failedPictures.add(c.req.path);
  return c.body(null, 503);
});

async function animate(name: string) {
  const { default: sharp } = await import('sharp');
  const drawings = drawFace(name).map((drawing) => Buffer.from(drawing));
  const file = await sharp(drawings, { join: { animated: true } })
    .gif({ delay: 80, loop: 0 })
    .toBuffer();
  return new Uint8Array(file);
}
pictures.get('/gifs/:name{[\\w-]+\\.gif}', async (c) => {
  const name = c.req.param('name');
  const file = drawn.get(name) ?? animate(name);
  drawn.set(name, file);
  return c.body(await file, 200, { 'content-type': 'image/gif', 'cache-control': 'max-age=86400' });
});

/** `?width=` gives the picture in that width. The name decides what it shows. */
pictures.get('/:kind/:name{.+\\.jpg}', async (c) => {
  const { kind, name } = c.req.param();
  const [, wide, high] = /^(\d{2,4})x(\d{2,4})$/.exec(kind) ?? [];
  const [width, height] = wide ? [Number(wide), Number(high)] : kind === 'covers' ? [1260, 540] : [400, 400];
  const asked = Math.min(Number(c.req.query('width')) || width, width);
  const key = `${kind}/${name} ${asked}`;
  let file = drawn.get(key);
  if (!file) {
    const drawing =
      kind === 'avatars'
        ? drawPortrait(name)
        : kind === 'badges'
          ? drawBadge(name)
          : drawScene(name, width, height);
    file = draw(drawing, asked);
    if (drawn.size >= kept) drawn.delete(drawn.keys().next().value!);
    drawn.set(key, file);
  }
  return c.body(await file, 200, { 'content-type': 'image/jpeg', 'cache-control': 'max-age=86400' });
});
