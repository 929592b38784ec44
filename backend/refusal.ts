import { HTTPException } from 'hono/http-exception';
import type { ContentfulStatusCode as Status } from 'hono/utils/http-status';

export type { Status };

/** An answer with one of the platform's codes, thrown from wherever it is found out. */
export class Refusal extends HTTPException {
  readonly code: string;
  readonly extra: { data?: unknown; errors?: unknown; message?: string };

  constructor(status: Status, code: string, extra: Refusal['extra'] = {}) {
    super(status, { message: code });
    this.code = code;
    this.extra = extra;
  }
}

export function refuse(status: Status, code: string, extra?: Refusal['extra']): never {
  throw new Refusal(status, code, extra);
}
