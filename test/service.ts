import { once } from 'node:events';
import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json } from 'node:stream/consumers';

interface Received {
  url: URL;
  headers: IncomingHttpHeaders;
  body: unknown;
}

/** For odd answers: a service that says what the test tells it, and remembers what it was asked. */
export async function startService() {
  let answer = { status: 200, contentType: 'application/json', body: '{}' };
  const received: Received[] = [];
  const server = createServer(async (request, response) => {
    const body: unknown = await json(request).catch(() => undefined);
    received.push({ url: new URL(request.url!, url), headers: request.headers, body });
    response.writeHead(answer.status, { 'content-type': answer.contentType });
    response.end(answer.body);
  });
  await once(server.listen(0, '127.0.0.1'), 'listening');
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/`;
  return {
    url,
    received,
    answerWith: (status: number, body: unknown, contentType = 'application/json; charset=utf-8') => {
      received.length = 0;
      answer = { status, contentType, body: typeof body === 'string' ? body : JSON.stringify(body) };
    },
    stop: () => server.close(),
  };
}
