// The page in which articles are written. It is bundled when somebody first opens it, and again once it has changed.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { basename, extname, join } from 'node:path';

import { routes } from '../http.ts';

const root = join(import.meta.dirname, '../..');
const sources = join(root, 'backend/editor');
const cache = join(root, 'node_modules/.cache/articleEditor');

/** Where the page belongs as its sources are now. */
function folderNow() {
  const hash = createHash('md5').update(readFileSync(join(root, 'package.json')));
  for (const name of readdirSync(sources).toSorted()) hash.update(readFileSync(join(sources, name)));
  return join(cache, hash.digest('hex'));
}

async function bundle(folder: string) {
  if (existsSync(folder)) return;
  const { build } = await import('vite');
  const unfinished = `${folder}-${process.pid}`;
  await build({
    configFile: false,
    root: sources,
    base: './',
    logLevel: 'error',
    // The typeface of the app, in which the article will be read.
    resolve: { alias: { '/fonts': join(root, 'public/fonts') } },
    build: { outDir: unfinished, emptyOutDir: true, chunkSizeWarningLimit: Infinity },
  });
  // Another process may have been faster.
  if (existsSync(folder)) rmSync(unfinished, { recursive: true });
  else renameSync(unfinished, folder);
}

const bundles = new Map<string, Promise<void>>();
/** The folder of the finished page. */
async function editorPage() {
  const folder = folderNow();
  const made = bundles.get(folder) ?? bundle(folder);
  bundles.set(folder, made);
  try {
    await made;
  } catch (error) {
    bundles.delete(folder);
    throw error;
  }
  return folder;
}

const types: Record<string, string> = {
  '.js': 'text/javascript',
  '.css': 'text/css',
  '.woff2': 'font/woff2',
};

export const editor = routes()
  .get('/v1', async (c) => c.html(await readFile(join(await editorPage(), 'index.html'), 'utf8')))
  .get('/assets/:name', async (c) => {
    const name = basename(c.req.param('name'));
    const file = join(await editorPage(), 'assets', name);
    if (!existsSync(file)) return c.notFound();
    return c.body(new Uint8Array(await readFile(file)), 200, {
      'content-type': types[extname(name)] ?? 'application/octet-stream',
      'cache-control': 'public, max-age=31536000, immutable',
    });
  });
