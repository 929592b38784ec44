import type { ApiProvider } from './providers';

/** What an endpoint returns: the request as data, with the type of what the service answers. */
export interface RequestConfig<Result = unknown> {
  provider: ApiProvider;
  method?: 'get' | 'post' | 'put' | 'patch' | 'delete';
  url: string;
  params?: object;
  data?: unknown;
  /** Members without a value are not sent. */
  headers?: Record<string, string | undefined>;
  /** Refresh the session and send again; reload the permissions after a 403; send a file again. */
  useRetry?: boolean;
  /** Milliseconds; 10000 when left out. */
  timeout?: number;
  /** Sends the keys of `params` and `data` as they are. */
  useCamelCase?: boolean;
  /** The service answers without an envelope. */
  responseWithoutCode?: boolean;
  signal?: AbortSignal;
  onUploadProgress?: (progress: { loaded: number; total?: number }) => void;
  /** Never set: carries the result's type. */
  readonly result?: Result;
}

export interface ApiMeta {
  message?: string;
  errors?: { message?: string; [key: string]: unknown }[];
  hasNextPage?: boolean;
  hasPreviousPage?: boolean;
  endCursor?: string | null;
  startCursor?: string | null;
  nextPage?: number | null;
  total?: number;
  cursors?: { next?: string | null; prev?: string | null };
  /** Of the notification service. */
  unseen?: number;
  next?: string | null;
  previous?: string | null;
  [key: string]: unknown;
}

/** The envelope of every answer. `code` is a number where the layer itself says that a request failed. */
export interface ApiResponse<Data = unknown> {
  code: string | number;
  data: Data;
  meta?: ApiMeta;
}

export interface HttpSuccess<Body> {
  status: number;
  headers: Record<string, unknown>;
  data: Body;
}

export type HttpFailure = ApiResponse<unknown> & {
  /** Of the service's own refusal; missing where the request layer itself says what is wrong. */
  status?: number;
  /** Whoever asked has gone, or their session has ended: nobody is told of it. */
  hasLostSession?: boolean;
};

/** The service's response, or the envelope of a failure. Nothing for a provider that is unknown. */
export type HttpOutcome<Result = unknown> = HttpSuccess<ApiResponse<Result>> | HttpFailure | undefined;

/** One request as it goes out. */
export interface Exchange {
  method: string;
  url: string;
  params?: object;
  data?: unknown;
  headers: Record<string, string | undefined>;
  /** Milliseconds. */
  timeout?: number;
  signal?: AbortSignal;
  withCredentials?: boolean;
  onUploadProgress?: RequestConfig['onUploadProgress'];
}

export interface Answer {
  status: number;
  headers: Record<string, unknown>;
  /** As it was sent. */
  data: unknown;
}

/** What is thrown for a request that did not succeed. Without an answer its status is 0. */
export interface ExchangeFailure {
  message: string;
  response?: Answer;
  request?: { status?: number };
}

/** A request that did not succeed, as the HTTP client tells it. An error, so that nobody logs its members. */
export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';
  readonly config: RequestConfig;
  /** What the service answered, with its own keys. */
  readonly response?: { status: number; data: unknown };
  /** What the service says to the member. */
  readonly meta?: ApiMeta;
  /** Present when the request went out. */
  readonly request?: { status?: number };
  /** The session could not be refreshed, which the member is told once for all requests. */
  hasLostSession = false;

  constructor(
    message: string,
    members: Pick<RequestFailure, 'config'> & Partial<Pick<RequestFailure, 'response' | 'request'>>,
  ) {
    const { meta } = (members.response?.data ?? {}) as Partial<ApiResponse>;
    super(meta?.message ?? message);
    this.config = members.config;
    this.response = members.response;
    this.meta = meta;
    this.request = members.request;
  }
}
