import {
  getOrveIdToken,
  hasSucceeded,
  type HttpOutcome,
  makeHttpRequest,
  type RequestConfig,
  RequestFailure,
} from '../../api/request';
import { exchange } from '../../api/transport';
import type { ExchangeFailure } from '../../api/types';
import { getEnv } from '../../config/env';
import { WalletAPIError } from './errors';

/** An answer as the checks of the client read it. */
export interface Reply<Body = unknown> {
  status?: number;
  data?: Body;
}

type Options = Pick<RequestConfig, 'provider' | 'useRetry' | 'useCamelCase' | 'timeout'>;
type Request = Pick<RequestConfig, 'method' | 'url' | 'params' | 'data' | 'headers'>;

const originOf = (url: string) => /^https?:\/\/[^/]+/i.exec(url)?.[0].toLowerCase();

/** The member's token is for the platform's own hosts, whatever host the configuration names. */
const knowsMember = (url: string) =>
  [getEnv('ORVE_API'), getEnv('BUNDLER_ORIGIN')].some((own) => own && originOf(own) === originOf(url));

/** Speaks for the signed-in member, whoever that is when a request leaves. */
export function createWalletHttpClient({ timeout = 10_000, ...options }: Options) {
  return {
    /** Asks the wallet service, with all that the request layer does: it renews a session, and forgets members. */
    async request(request: Request): Promise<HttpOutcome> {
      try {
        return await makeHttpRequest({ ...options, timeout, ...request });
      } catch (failure) {
        if (!(failure instanceof RequestFailure)) throw failure;
        const { response, message, hasLostSession } = failure;
        throw new WalletAPIError(message, response?.data, response, hasLostSession);
      }
    },
    /** Posts JSON to another host, such as the bundler. Rejects with the `response` of a refusal, if there is one. */
    async post<Body>(url: string, data: object): Promise<Reply<Body>> {
      const headers = { Authorization: knowsMember(url) ? getOrveIdToken() : undefined };
      try {
        const answer = await exchange({ method: 'post', url, data, headers, timeout });
        return { status: answer.status, data: parsed(answer.data) as Body };
      } catch (error) {
        const { message, response } = error as ExchangeFailure;
        const reply = response && { status: response.status, data: parsed(response.data) };
        throw Object.assign(new Error(message), { response: reply });
      }
    },
  };
}
export type WalletHttpClient = ReturnType<typeof createWalletHttpClient>;

function parsed(text: unknown): unknown {
  try {
    return JSON.parse(String(text)) as unknown;
  } catch {
    return text;
  }
}

export { hasSucceeded };
