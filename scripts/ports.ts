import { once } from 'node:events';
import { createServer } from 'node:net';

const isFree = async (port: number) => {
  // A server that listens on all addresses leaves the loopback one free on some systems, so ask for both.
  for (const host of ['127.0.0.1', undefined]) {
    const server = createServer();
    try {
      server.listen(port, host);
      await once(server, 'listening');
    } catch {
      return false;
    } finally {
      server.close();
    }
  }
  return true;
};

/** The wanted port, or the next free one after it. */
export async function freePort(wanted: number) {
  for (let port = wanted; port < Math.min(wanted + 50, 65_536); port++) if (await isFree(port)) return port;
  throw new Error(`No free port from ${wanted} on.`);
}
