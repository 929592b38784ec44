import { deviceEvents } from '../platform/deviceEvents';
import { masked, maskedUrl } from '../utils/masked';
import type { RequestConfig, RequestFailure } from './types';

/** The device event that carries a `LogEntry` to the debug log. */
export const EVENT_LOGGER_TAG = 'debug-logger-on-new-log';

export const LogType = { API: 'API', LOG: 'LOG', STORE: 'STORE' } as const;

interface ApiExchange {
  config: Pick<RequestConfig, 'method' | 'url' | 'params' | 'data'>;
  status?: number | string;
  isError: boolean;
  data: unknown;
}

export type LogEntry =
  | { type: typeof LogType.API; data: ApiExchange }
  | { type: typeof LogType.LOG; data: { tag: string; value: unknown } }
  | { type: typeof LogType.STORE; data: { storeName: string; title: string; state: unknown } };

/** Nothing in them may be read, whatever its name: a key itself, and what stands on a member's identity card. */
const secretAnswer = /(-key|\/id-check)$/;

function log({ method = 'get', url, params, data }: RequestConfig, exchange: Omit<ApiExchange, 'config'>) {
  const config = {
    method,
    url: maskedUrl(url),
    params: masked(params) as object | undefined,
    data: masked(data),
  };
  const entry: LogEntry = {
    type: LogType.API,
    data: { ...exchange, config, data: secretAnswer.test(url) ? '***' : masked(exchange.data) },
  };
  deviceEvents.emit(EVENT_LOGGER_TAG, entry);
}

/** Nobody but the open debug log listens, and copying every answer for nobody would cost time. */
export function logExchange(config: RequestConfig, status: number, data: unknown) {
  if (deviceEvents.isHeard(EVENT_LOGGER_TAG)) log(config, { status, isError: false, data });
}

export function logFailure({ config, response, message }: RequestFailure) {
  if (!deviceEvents.isHeard(EVENT_LOGGER_TAG)) return;
  log(config, { status: response?.status ?? message, isError: true, data: response?.data });
}
