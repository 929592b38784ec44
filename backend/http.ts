// What every route uses: the state, the envelope, refusals, and what a request asks for.
import type { HttpBindings } from '@hono/node-server';
import { type Context, Hono, type MiddlewareHandler } from 'hono';

import type { LazyChain } from './chain/open.ts';
import { mainProfile } from './chain/wallets.ts';
import type { Faults } from './faults.ts';
import { snakeName, toCamel } from './keyCase.ts';
import { messageOf } from './messages.ts';
import { Refusal, refuse } from './refusal.ts';
import type { Live } from './sockets.ts';
import type { State } from './state.ts';
import { verifyToken } from './tokens.ts';

export { Refusal, refuse };
export type Env = {
  Bindings: HttpBindings & { state: State; faults: Faults; live: Live; chain: LazyChain; url: string };
  Variables: { userId: string; sessionId: string; snakeCase: boolean };
};
export type Call = Context<Env>;
export const routes = () => new Hono<Env>({ strict: false }); // '/wallet/' is '/wallet'

export async function body<T extends object>(c: Call): Promise<Partial<T>> {
  const text = await c.req.text();
  try {
    const read: unknown = JSON.parse((c.get('snakeCase') ? toCamel(text) : text) || '{}');
    if (typeof read === 'object' && read !== null) return read as Partial<T>;
  } catch {
    // refused below
  }
  return refuse(400, 'api.validation_error');
}

export function query(c: Call, name: string): string | undefined {
  return c.req.query(name) ?? c.req.query(snakeName(name));
}

/** A list in a query comes as `ids=a,b`, `ids[]=a&ids[]=b`, `ids[0]=a` or `ids=a&ids=b`. */
export function queryList(c: Call, name: string): string[] {
  return [...new URL(c.req.url).searchParams]
    .filter(([key]) => [name, snakeName(name)].includes(key.replace(/\[\d*\]$/, '')))
    .flatMap(([, value]) => value.split(','))
    .filter(Boolean);
}

export const flag = (c: Call, name: string) => query(c, name) === 'true';

export function number(c: Call, name: string, otherwise: number, most = 100) {
  const value = Number(query(c, name) ?? otherwise);
  return Number.isInteger(value) && value >= 0 ? Math.min(value, most) : otherwise;
}

export const answer = (c: Call, data?: unknown, meta?: object) => c.json({ code: 'api.ok', data, meta });

export const done = (c: Call, message?: string) =>
  answer(c, undefined, { message: message && messageOf(message, languageOf(c)) });

/** Times as the services write them. */
export const iso = (time: number) => new Date(time).toISOString();

/** For answers that carry data and say what was done. */
export const messageFor = (c: Call, code: string) => ({ message: messageOf(code, languageOf(c)) });

export const languageOf = (c: Call) => (c.req.header('x-lang')?.startsWith('vi') ? 'vi' : 'en');

export function refused(error: Refusal, c: Call) {
  const { data, errors, message = messageOf(error.code, languageOf(c)) } = error.extra;
  return c.json({ code: error.code, data, meta: { message, errors } }, error.status);
}

/** The part of a list that is asked for: behind the entry with an id, or from a place on. */
export function partOf<Item>(c: Call, list: Item[], idOf: (item: Item) => string, standard = 25) {
  const after = query(c, 'after');
  const start = after ? list.findIndex((item) => idOf(item) === after) + 1 : number(c, 'offset', 0, Infinity);
  const shown = list.slice(start, start + (number(c, 'limit', standard) || standard));
  const last = shown.at(-1);
  return {
    shown,
    meta: {
      hasNextPage: start + shown.length < list.length,
      endCursor: last === undefined ? null : idOf(last),
      total: list.length,
    },
  };
}

/** A page of a list that is asked for by place. */
export function offsetPage<Item>(
  c: Call,
  list: Item[],
  show: (item: Item) => unknown = String,
  standard = 25,
) {
  const [offset, limit] = [number(c, 'offset', 0, Infinity), number(c, 'limit', standard) || standard];
  const shown = list.slice(offset, offset + limit);
  return answer(c, shown.map(show), { hasNextPage: offset + shown.length < list.length, total: list.length });
}

export const signedIn: MiddlewareHandler<Env> = async (c, next) => {
  const { state } = c.env;
  const claims = await verifyToken(state, 'id', c.req.header('authorization'));
  c.set('userId', claims.sub);
  c.set('sessionId', claims.sid);
  const { deletionAt } = state.accounts.get(me(c).accountId)!;
  if (deletionAt && !c.req.path.endsWith('/me/deletion-schedule/cancel')) {
    refuse(401, 'auth.user.deletion_scheduled');
  }
  await next();
};

export const me = (c: Call) =>
  c.env.state.members.get(c.get('userId')) ?? refuse(401, 'app.auth_token.expired');

/** The main profile of the member who asks: a wallet and its key belong to it. */
export const mainOf = (c: Call) => mainProfile(c.env.state, me(c));
