// What lies around the routes: requests are noted, keys rewritten, and faults hit.
import { setTimeout as sleep } from 'node:timers/promises';

import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import { matchedRoutes } from 'hono/route';

import { type Env, refuse } from './http.ts';
import { toSnake } from './keyCase.ts';

export const logged: MiddlewareHandler<Env> = async (c, next) => {
  await next();
  const { requests } = c.env.state;
  const { pathname: path, search } = new URL(c.req.url);
  const { method, raw } = c.req;
  requests.push({ method, path, query: search, status: c.res.status, headers: raw.headers });
  if (requests.length > 2000) requests.splice(0, 1000);
};

/** Each answer tells the time, by the platform's clock. */
export const dated: MiddlewareHandler<Env> = async (c, next) => {
  await next();
  if (c.res !== RESPONSE_ALREADY_SENT) c.header('date', new Date(c.env.state.now()).toUTCString());
};

/** For the services that speak snake_case. */
export const snakeCase: MiddlewareHandler<Env> = async (c, next) => {
  c.set('snakeCase', true);
  await next();
  if (c.res.headers.get('content-type')?.startsWith('application/json')) {
    c.res = new Response(toSnake(await c.res.text()), c.res);
  }
};

async function readSlowly(request: Request, bytesPerSecond: number) {
  if (!request.body) return request;
  const chunks: Uint8Array<ArrayBuffer>[] = [];
  for await (const chunk of request.body as unknown as AsyncIterable<Uint8Array<ArrayBuffer>>) {
    chunks.push(chunk);
    await sleep((chunk.length / bytesPerSecond) * 1000);
  }
  return new Request(request.url, {
    method: request.method,
    headers: request.headers,
    body: new Blob(chunks),
  });
}

export const faulty: MiddlewareHandler<Env> = async (c, next) => {
  const route = matchedRoutes(c).find(({ method }) => method !== 'ALL'); // 'ALL' is middleware
  const fault = c.env.faults.take(c.req.method, route?.path ?? c.req.path);
  if (!fault) return next();
  if (fault.bytesPerSecond) c.req.raw = await readSlowly(c.req.raw, fault.bytesPerSecond);
  if (fault.delay) await sleep(fault.delay);
  await fault.until;
  if (fault.silent) {
    await new Promise((resolve) => c.env.outgoing.once('close', resolve));
    return RESPONSE_ALREADY_SENT;
  }
  if (fault.isAnswerLost) {
    await next();
    c.res = undefined; // else its headers would be written into the one that stands for no answer
  }
  if (fault.drop || fault.isAnswerLost) {
    if ('writeProcessing' in c.env.outgoing) c.env.outgoing.writeProcessing(); // or else Chromium sends a POST again
    c.env.outgoing.destroy();
    c.res = RESPONSE_ALREADY_SENT;
    return;
  }
  if (fault.status && fault.status < 300) return c.body(null, fault.status as 200);
  if (fault.status || fault.code) {
    refuse(fault.status ?? 400, fault.code ?? 'fault', { data: fault.data, message: fault.message });
  }
  return next();
};
