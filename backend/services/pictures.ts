import { join } from 'node:path';

import { serveStatic } from '@hono/node-server/serve-static';

import { routes } from '../http.ts';
import { drawBadge, drawFace } from '../pictures/faces.ts';
import { drawFilm, type Film, films } from '../pictures/films.ts';
import { drawPortrait, drawScene } from '../pictures/scenes.ts';
import { drawName, drawToken } from '../pictures/tokens.ts';

const videos = join(import.meta.dirname, '../pictures/videos');
const quality = 78;
/** Drawn pictures by address and width: a reader asks for the same ones again and again. */
const drawn = new Map<string, Promise<Uint8Array<ArrayBuffer>>>();
const kept = 600;

/** A picture that was drawn already, or a new one in place of the oldest. */
function keep(key: string, make: () => Promise<Uint8Array<ArrayBuffer>>) {
  const known = drawn.get(key);
  if (known) return known;
  if (drawn.size >= kept) drawn.delete(drawn.keys().next().value!);
  const made = make();
  drawn.set(key, made);
  return made;
}

async function draw(drawing: string, width: number, isClear = false) {
  const { default: sharp } = await import('sharp'); // slow to load, and not every test looks at pictures
  const picture = sharp(Buffer.from(drawing)).resize({ width });
  const file = await (isClear ? picture.png() : picture.jpeg({ quality })).toBuffer();
  return new Uint8Array(file);
}

export const pictures = routes();

pictures.use(
  '/videos/*',
  serveStatic({ root: videos, rewriteRequestPath: (path) => path.replace(/^.*\//, '/') }),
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
  const file = await keep(name, () => animate(name));
  return c.body(file, 200, { 'content-type': 'image/gif', 'cache-control': 'max-age=86400' });
});

pictures.get('/badges/:name{.+\\.png}', async (c) => {
  const name = c.req.param('name');
  const asked = Math.min(Number(c.req.query('width')) || 200, 400);
  const file = await keep(`badges/${name} ${asked}`, () => draw(drawBadge(name), asked, true));
  return c.body(file, 200, { 'content-type': 'image/png', 'cache-control': 'max-age=86400' });
});

pictures.get('/tokens/:name{.+\\.png}', async (c) => {
  const name = c.req.param('name');
  const file = await keep(`tokens/${name}`, () => draw(drawToken(name.replace('.png', '')), 200, true));
  return c.body(file, 200, { 'content-type': 'image/png', 'cache-control': 'max-age=86400' });
});
/** Where the contracts say that the pictures of names lie. */
export const names = routes();
names.get('/:symbol/:name', async (c) => {
  const { symbol, name } = c.req.param();
  const file = await keep(`names/${symbol}/${name}`, () => draw(drawName(symbol, name), 400));
  return c.body(file, 200, { 'content-type': 'image/jpeg', 'cache-control': 'max-age=86400' });
});

function drawingOf(kind: string, name: string, width: number, height: number) {
  if (kind === 'avatars') return drawPortrait(name);
  const film = /^video-(\w+)\.jpg$/.exec(name)?.[1] ?? '';
  return Object.hasOwn(films, film) ? drawFilm(film as Film) : drawScene(name, width, height);
}

/** `?width=` gives the picture in that width. The name decides what it shows. */
pictures.get('/:kind/:name{.+\\.jpg}', async (c) => {
  const { kind, name } = c.req.param();
  const [, wide, high] = /^(\d{2,4})x(\d{2,4})$/.exec(kind) ?? [];
  const [width, height] = wide ? [Number(wide), Number(high)] : kind === 'covers' ? [1260, 540] : [400, 400];
  const asked = Math.min(Number(c.req.query('width')) || width, width);
  const file = await keep(`${kind}/${name} ${asked}`, () =>
    draw(drawingOf(kind, name, width, height), asked),
  );
  return c.body(file, 200, { 'content-type': 'image/jpeg', 'cache-control': 'max-age=86400' });
});
