// Faults that a test or a developer sets on a route, named as it is written: 'GET /v1/content/posts/:id'.
// '*' stands for every route, '/v1/content/*' or 'POST /v1/upload/*' for those that begin so.
import { setTimeout as sleep } from 'node:timers/promises';

import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import type { MiddlewareHandler } from 'hono';
import { matchedRoutes } from 'hono/route';

import { type Env, refuse, type Status } from './http.ts';

export interface Fault {
  /** Answer with this status, and with `code` and `data`, in place of the route. */
  status?: Status;
  code?: string;
  data?: unknown;
  message?: string;
  /** Wait so many milliseconds first. */
  delay?: number;
  /** Cut the connection without an answer. */
  drop?: boolean;
  /** Never answer, until the caller gives up. */
  silent?: boolean;
  /** Read a request's body at so many bytes a second, to show an upload's progress. */
  bytesPerSecond?: number;
  /** How many requests it hits; all, when left out. */
  times?: number;
  /** Spares the routes that begin so. */
  except?: string;
}

/** Faults that concern the whole platform, by name. */
export const switches = {
  expired: { status: 401, code: 'app.auth_token.expired', except: '/v1/auth/public/' },
  forbidden: { status: 403, code: 'api.forbidden' },
  maintenance: {
    status: 503,
    code: 'api.is_under_maintenance',
    data: { enableMaintenance: true },
    except: '/maintenance', // says until when
  },
  unsupportedVersion: { status: 426, code: 'api.unsupported_version' },
  sessionTimeOut: { status: 401, code: 'auth.session_time_out', except: '/v1/auth/public/' },
  refreshRefused: {
    route: 'POST /v1/auth/public/refresh-session',
    status: 401,
    code: 'auth.oath.invalid_token',
  },
  failing: { status: 500, code: 'internal' },
  silent: { silent: true },
  slow: { delay: 2000 },
  drop: { drop: true },
} satisfies Record<string, Fault & { route?: string }>;
export type Switch = keyof typeof switches;

export class Faults {
  private readonly set_ = new Map<string, Fault>();

  set(route: string, fault: Fault) {
    this.set_.set(route, { ...fault });
  }

  once(route: string, fault: Fault) {
    this.set(route, { ...fault, times: 1 });
  }

  /** `turnOn('expired', 1)`: the next request finds its token expired. */
  turnOn(name: Switch, times?: number) {
    const { route = '*', ...fault }: Fault & { route?: string } = switches[name];
    this.set(route, { ...fault, times });
  }

  clear(route?: string) {
    if (route) this.set_.delete(route);
    else this.set_.clear();
  }

  list() {
    return Object.fromEntries(this.set_);
  }

  /** The fault that hits this request, counted. */
  take(method: string, path: string): Fault | undefined {
    if (!this.set_.size) return;
    for (const [route, fault] of this.set_) {
      const [verb, wanted] = route.includes(' ') ? (route.split(' ') as [string, string]) : [method, route];
      const fits = wanted.endsWith('*') ? path.startsWith(wanted.slice(0, -1)) : path === wanted;
      if (verb !== method || !fits || (fault.except && path.startsWith(fault.except))) continue;
      if (fault.times !== undefined && --fault.times <= 0) this.set_.delete(route);
      return fault;
    }
  }
}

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
  if (fault.silent) {
    await new Promise((resolve) => c.env.outgoing.once('close', resolve));
    return RESPONSE_ALREADY_SENT;
  }
  if (fault.drop) {
    if ('writeProcessing' in c.env.outgoing) c.env.outgoing.writeProcessing(); // or else Chromium sends a POST again
    c.env.outgoing.destroy();
    return RESPONSE_ALREADY_SENT;
  }
  if (fault.status && fault.status < 300) return c.body(null, fault.status as 200);
  if (fault.status || fault.code) {
    refuse(fault.status ?? 400, fault.code ?? 'fault', { data: fault.data, message: fault.message });
  }
  return next();
};
