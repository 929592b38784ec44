// npm run backend -- [--port 4000]; the port may also stand in BACKEND_PORT.

import { randomBytes } from 'node:crypto';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { enableCompileCache, flushCompileCache } from 'node:module';
import { parseArgs } from 'node:util';

const cache = 'node_modules/.cache/backend';
enableCompileCache(cache); // starts twice as fast from the second time on
const { start } = await import('./server.ts');
const { startLife } = await import('./life.ts');
flushCompileCache(); // a server stopped by Ctrl+C saves nothing

/** Kept between runs, so that a restart signs nobody out. */
function savedSecret() {
  const file = `${cache}/secret`;
  try {
    return readFileSync(file, 'utf8');
  } catch {
    const secret = randomBytes(32).toString('hex');
    mkdirSync(cache, { recursive: true });
    writeFileSync(file, secret, { mode: 0o600 });
    return secret;
  }
}

const { values, positionals } = parseArgs({ options: { port: { type: 'string' } }, allowPositionals: true });
const port = Number(values.port ?? positionals[0] ?? process.env.BACKEND_PORT ?? 4000);
if (!Number.isInteger(port) || port < 0 || port > 65_535) {
  console.error('The port of the local backend must be a number from 0 to 65535.');
  process.exit(1);
}
try {
  const { BACKEND_URL: url, LOCAL_HOST: host } = process.env;
  const backend = await start({ port, host, url, secret: savedSecret() });
  startLife(backend);
  console.log(`Local backend: ${backend.url} (e-mails: ${backend.url}/outbox)`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is in use. Give another one: --port ${port + 1}`);
  process.exit(1);
}
