/*
 * Sends requests to the wallet service, tries failed ones again and, when asked, encrypts what
 * goes out and decrypts what comes back. A secure attempt makes its own key pair in `seal`; the
 * private key stays with the returned answer, whose `json` needs it. A status outside 2xx goes
 * first to `onRefusal`, which may throw an error of its own, and then to `defaultHandlerError`,
 * which throws in any case.
 */
import { timeOut } from '../../utils/timeOut';
import { BadRequestError, FetcherError, ForbiddenError, UnauthorizedError } from './errors';
import { getSecureTransmit, type SecureEnvelope } from './SecureTransmit';

export interface SecureRequestOptions {
  method: 'GET' | 'POST' | 'PUT';
  headers?: Record<string, string>;
  body?: string;
  /** Encrypt the body, and decrypt the answer. */
  secure?: boolean;
  /** As the service serves it. */
  pubKey?: string;
  /** Milliseconds; without any nothing is aborted. */
  requestTimeout?: number;
  maxRetries?: number;
  retryDelay?: number;
  /** Asked anew for each attempt: the session may be another one by then. */
  getHeadersOverrider?: () => Record<string, string>;
}

export interface SecureAnswer {
  text: () => Promise<string>;
  json: <Value>() => Promise<Value>;
}
type OnRefusal = (answer: Response) => unknown;

export function defaultHandlerError({ status }: Pick<Response, 'status'>): never {
  if (status === 401) throw new UnauthorizedError();
  if (status === 403) throw new ForbiddenError();
  if (status === 400) throw new BadRequestError();
  throw new FetcherError('');
}

async function seal(body: string | undefined, pubKey: string | undefined) {
  if (!pubKey) throw new FetcherError('Encryption key for request is missing.');
  const transmit = getSecureTransmit();
  const [{ publicKey, privateKey }, serverPublicKey] = await Promise.all([
    transmit.generateKeys(),
    transmit.importPublicKeyPem(pubKey),
  ]);
  // `encryptRequest` stringifies whatever it gets, so a body that is JSON text already is encoded
  // twice: {"a":1} is encrypted as "{\"a\":1}".
  const envelope = await transmit.encryptRequest(body, { clientPublicKey: publicKey, serverPublicKey });
  return { body: JSON.stringify(envelope), privateKey };
}

/** One attempt. */
export async function secureRequest(
  url: string,
  { method, headers, body, secure, pubKey, requestTimeout }: SecureRequestOptions,
  onRefusal?: OnRefusal,
): Promise<SecureAnswer> {
  if (secure && method === 'GET') throw new FetcherError('Secure request not allow with GET method.');
  const sealed = secure ? await seal(body, pubKey) : undefined;

  const ending = new AbortController();
  // Times `fetch` alone: sealing is done before it starts, and it is cleared before the answer's
  // body is read.
  const timer = requestTimeout ? setTimeout(() => ending.abort(), requestTimeout) : undefined;
  let answer: Response;
  try {
    answer = await fetch(url, { method, headers, body: sealed?.body ?? body, signal: ending.signal });
  } finally {
    clearTimeout(timer);
  }
  if (!answer.ok) {
    await onRefusal?.(answer);
    defaultHandlerError(answer);
  }
  return {
    text: () => answer.text(),
    json: async <Value>() => {
      const read = (await answer.json()) as unknown;
      if (!sealed) return read as Value;
      return getSecureTransmit().decryptResponse<Value>(read as SecureEnvelope, sealed.privateKey);
    },
  };
}

export async function secureRequestWithRetry(
  url: string,
  options: SecureRequestOptions,
  onRefusal?: OnRefusal,
): Promise<SecureAnswer> {
  // Counts the first attempt too: 1 means no second try, and so do 0 and undefined.
  const attempts = options.maxRetries || 1;
  let last: unknown;
  for (let attempt = 1; attempt <= attempts; attempt++) {
    const headers = {
      'Content-Type': 'application/json',
      ...options.headers,
      ...options.getHeadersOverrider?.(),
    };
    try {
      // Without `await` a rejected attempt would skip the `catch`. Failures while the body is read
      // or decrypted come after this return and aren't tried again.
      return await secureRequest(url, { ...options, headers }, onRefusal);
    } catch (failure) {
      // With several attempts every failure is tried again, a 400 as well as an abort.
      if (attempts === 1 && !(failure instanceof UnauthorizedError)) throw failure;
      last = failure;
      await timeOut(options.retryDelay || 200);
    }
  }
  throw last;
}
