/*
 * Sends one request over fetch and turns the outcome into a plain answer or a thrown plain object.
 * `exchange` passes forms to the upload module and the rest to `ask`, which builds address, body
 * and headers and returns the response text unparsed. The timer and the caller's signal both abort
 * one controller, the single signal that fetch watches.
 */
import type { Answer, Exchange, ExchangeFailure } from './types';

/** Brackets and all: iOS refuses addresses in which they stand for themselves. */
function* written(value: unknown, name: string): Generator<string> {
  if (value === null || value === undefined) return;
  if (Array.isArray(value)) {
    // A single object or nested list among the elements gives them all their positions, so that
    // members of one element stay together: `[{ x: 1 }]` under `a` becomes `a[0][x]=1`, while `[1,
    // 2]` becomes `a[]=1&a[]=2`, both before encoding. An empty list writes nothing.
    const isFlat = value.every((one) => typeof one !== 'object' || one === null);
    for (const [place, one] of value.entries()) yield* written(one, `${name}[${isFlat ? '' : place}]`);
  } else if (value instanceof Date) yield* written(value.toISOString(), name);
  else if (typeof value === 'object') {
    for (const [key, one] of Object.entries(value)) yield* written(one, `${name}[${key}]`);
  } else
    yield `${encodeURIComponent(name)}=${encodeURIComponent(String(value as string | number | boolean))}`;
}

function withParams(url: string, params: object = {}) {
  const query = Object.entries(params)
    .flatMap(([name, value]) => [...written(value, name)])
    .join('&');
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url;
}

/** Forms go out with a library that tells how far they are; most members never send one while the app starts. */
const upload = async (exchange: Exchange): Promise<Answer> =>
  (await import('./uploadTransport')).upload(exchange);

const bodyOf = (data: unknown) =>
  data === undefined || typeof data === 'string' ? data : JSON.stringify(data);

async function ask(exchange: Exchange, signal: AbortSignal): Promise<Answer> {
  const { method, url, params, data, headers, withCredentials } = exchange;
  const body = bodyOf(data);
  // True only when `bodyOf` serialised the data; strings and undefined pass through it unchanged
  // and get no type here.
  const type = body !== data && { 'Content-Type': 'application/json' };
  const sent = Object.entries({ ...type, ...headers }).filter(
    ([name, value]) => value !== undefined && (body !== undefined || name !== 'Content-Type'),
  );
  const response = await fetch(withParams(url, params), {
    method: method.toUpperCase(),
    headers: sent as [string, string][],
    body,
    signal,
    credentials: withCredentials ? 'include' : 'same-origin',
  });
  const received: Record<string, string> = {};
  response.headers.forEach((value, name) => {
    received[name.toLowerCase()] = value;
  });
  return { status: response.status, headers: received, data: await response.text() };
}

/** Sends a request and resolves with what a service accepted. */
export async function exchange(request: Exchange): Promise<Answer> {
  // A signal that has already aborted fires no further event, so the listener below would miss it.
  // The failure has no `request` because nothing went out.
  if (request.signal?.aborted) throw { message: 'canceled' } satisfies ExchangeFailure;
  if (request.data instanceof FormData) return upload(request);
  const ending = new AbortController();
  const end = () => ending.abort();
  // A timeout of 0 sets no timer, like a missing one. The timer also covers reading the body,
  // which `ask` awaits.
  const timer = request.timeout ? setTimeout(end, request.timeout) : undefined;
  request.signal?.addEventListener('abort', end);
  let answer: Answer;
  try {
    answer = await ask(request, ending.signal);
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    throw { message, request: { status: 0 } } satisfies ExchangeFailure;
  } finally {
    clearTimeout(timer);
    // The caller's signal may outlive this request and would otherwise keep the listener.
    request.signal?.removeEventListener('abort', end);
  }
  if (answer.status >= 200 && answer.status < 300) return answer;
  const message = `The service answered ${answer.status}`;
  throw { message, response: answer, request: { status: answer.status } } satisfies ExchangeFailure;
}
