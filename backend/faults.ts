// Faults that a test or a developer sets on a route, named as it is written: 'GET /v1/content/posts/:id'.
// '*' stands for every route, '/v1/content/*' or 'POST /v1/upload/*' for those that begin so.

import { refuse, type Status } from './refusal.ts';

export interface Fault {
  /** Answer with this status, and with `code` and `data`, in place of the route. */
  status?: Status;
  code?: string;
  data?: unknown;
  message?: string;
  /** Wait so many milliseconds first. */
  delay?: number;
  /** Wait for this first. */
  until?: Promise<unknown>;
  /** Cut the connection without an answer. */
  drop?: boolean;
  /** Do what is asked for, then cut the connection: only the answer is lost. */
  isAnswerLost?: boolean;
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

/** Whether a fault on `name` hits this route. */
function isMeant(name: string, method: string, path: string) {
  const [wanted = '', verb = method] = name.split(' ').reverse();
  return (
    [verb, 'ALL'].includes(method) &&
    (wanted.endsWith('*') ? path.startsWith(wanted.slice(0, -1)) : path === wanted)
  );
}

export class Faults {
  private readonly held = new Map<string, Fault>();
  private readonly routes: { method: string; path: string }[];

  constructor(routes: { method: string; path: string }[]) {
    this.routes = routes;
  }

  set(route: string, fault: Fault) {
    // A fault that hits nothing would let a test pass that has tried nothing.
    if (!this.routes.some(({ method, path }) => isMeant(route, method, path))) {
      refuse(404, `control.no_route ${route}`);
    }
    this.held.set(route, { ...fault });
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
    if (route) this.held.delete(route);
    else this.held.clear();
  }

  list() {
    return Object.fromEntries(this.held);
  }

  /** The fault that hits this request, counted. */
  take(method: string, path: string): Fault | undefined {
    if (!this.held.size) return;
    for (const [route, fault] of this.held) {
      if (!isMeant(route, method, path) || (fault.except && path.startsWith(fault.except))) continue;
      if (fault.times !== undefined && --fault.times <= 0) this.held.delete(route);
      return fault;
    }
  }
}
