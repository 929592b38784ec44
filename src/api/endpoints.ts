import type { ApiProvider } from './providers';
import { type ApiResponse, type RequestConfig, withHttpRequestPromise } from './request';

/** A record of query values; those that are absent are not sent. */
export type Query = Record<string, any>; // oxlint-disable-line typescript/no-explicit-any

type Extra = Pick<RequestConfig, 'params' | 'data' | 'timeout' | 'headers' | 'useRetry'>;

/** A search for nothing is no search: blanks alone aren't sent. */
export const searched = ({ key, ...query }: Query): Query =>
  String(key ?? '').trim() ? { ...query, key } : query;

/** The methods of one service, each of which describes a request to a path below its base address. */
export function methodsOf(provider: ApiProvider, defaults: Omit<Partial<RequestConfig>, 'result'>) {
  const describe =
    (method: NonNullable<RequestConfig['method']>) =>
    <Result = unknown>(path: string, extra?: Extra): RequestConfig<Result> => ({
      provider,
      method,
      ...defaults,
      url: `${provider.url}${path}`,
      ...extra,
    });
  return {
    get: describe('get'),
    post: describe('post'),
    put: describe('put'),
    patch: describe('patch'),
    remove: describe('delete'),
  };
}

// oxlint-disable-next-line typescript/no-explicit-any
type Endpoints = Record<string, (...values: any[]) => RequestConfig<any>>;

export type Calls<Table extends Endpoints> = {
  [Name in keyof Table]: Table[Name] extends (...values: infer Values) => RequestConfig<infer Result>
    ? (...values: Values) => Promise<ApiResponse<Result>>
    : never;
};

/** Turns a table of endpoints into functions that send and resolve with the envelope. */
export const callsOf = <Table extends Endpoints>(table: Table) =>
  Object.fromEntries(
    Object.entries(table).map(([name, endpoint]) => [
      name,
      (...values: unknown[]) => withHttpRequestPromise(endpoint, ...values),
    ]),
  ) as Calls<Table>;
