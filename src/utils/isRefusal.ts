import { ResponseCode } from '../config/responseCode';

interface Failure {
  status?: number;
  code?: string | number;
}

/** The service is there, but takes no requests of this kind for now. */
const passing = new Set([408, 425, 429]);
/** The codes that say nothing about what was asked for. */
const general: unknown[] = [ResponseCode.Common.MAINTENANCE, ResponseCode.Common.UNSUPPORTED_VERSION];

/**
 * Whether a service itself has said no. After anything else, such as a time-out, a service that is down or a
 * proxy's page, the same request may still succeed.
 */
export function isRefusal(failure: unknown) {
  const { status = 0, code } = (failure ?? {}) as Failure;
  return status >= 400 && status < 500 && !passing.has(status) && !general.includes(code);
}
