import { once } from 'node:events';
import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { gzipSync } from 'node:zlib';

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
  '.mp4': 'video/mp4',
};

/** The address of the local backend that a build without settings of its own holds. */
const builtIn = /localhost:4000\b/g;

/**
 * Serves an exported browser build. Each journey has a backend of its own, so its address is put in place of
 * the built-in one while the files go out.
 */
export async function serveSite(folder: string, backendPort: number, port = 0) {
  const files = new Map<string, { body: Buffer; type: string; zipped: boolean }>();
  const read = (path: string) => {
    const known = files.get(path);
    if (known) return known;
    const type = types[extname(path)] ?? 'application/octet-stream';
    let body: Buffer = readFileSync(join(folder, path));
    const zipped = /text|json|svg/.test(type);
    if (zipped) body = gzipSync(body.toString().replace(builtIn, `localhost:${backendPort}`), { level: 6 });
    const file = { body, type, zipped };
    files.set(path, file);
    return file;
  };
  const server = createServer((request, response) => {
    const path = normalize(decodeURIComponent(new URL(request.url ?? '/', 'http://site').pathname));
    let file;
    try {
      // Names of members hold dots too.
      file = read(extname(path) in types ? path : '/index.html');
    } catch {
      response.writeHead(404).end();
      return;
    }
    response.writeHead(200, {
      'content-type': file.type,
      'cache-control': path.includes('/_expo/') ? 'public, max-age=31536000, immutable' : 'no-cache',
      ...(file.zipped && { 'content-encoding': 'gzip' }),
    });
    response.end(file.body);
  });
  server.listen(port, '127.0.0.1');
  await once(server, 'listening');
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    stop: () => {
      server.closeAllConnections();
      server.close();
    },
  };
}
