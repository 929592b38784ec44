import { ResponseCode } from '../../config/responseCode';

abstract class AbstractError extends Error {}

/** What went wrong in the wallet itself. */
export class WalletError extends AbstractError {
  override readonly name: string = 'WalletError';
  readonly error?: unknown;
  readonly statusCode?: number;

  constructor(message: string, error?: unknown) {
    super(message);
    this.error = error;
    if (!(error instanceof Error)) this.statusCode = 500;
    else if (error.message.includes(ResponseCode.Chain.INVALID_RECOVERY_KEY)) this.statusCode = 409;
    else if (error.message.includes('Status: 401')) this.statusCode = 401;
    else if (error.message.includes('Status: 403')) this.statusCode = 403;
  }
}

/** Nobody answered. What was asked for may still have happened. */
export class NoAnswerError extends WalletError {
  override readonly name = 'NoAnswerError';
}

/** The bundler wants far more for a payment than its form has shown. */
export class HighFeeError extends WalletError {
  override readonly name = 'HighFeeError';
}

/** A value that a member typed or scanned. Callers show the first issue. */
export class ValidationError extends WalletError {
  override readonly name = 'ValidationError';
  readonly issues: { message: string }[];

  constructor(message: string) {
    super(message);
    this.issues = [{ message }];
  }
}

/** What the wallet service or the bundler refused. */
export class WalletAPIError extends AbstractError {
  override readonly name = 'WalletAPIError';
  /** The data of the answer; for the bundler the whole answer, whose own `error` has a `code`. */
  readonly error: unknown;
  /** The answer. The wallet service's `message` is shown to members, and some are known by heart. */
  readonly response: { status?: number; message?: string; code?: unknown; [key: string]: unknown };
  /** The member is told once for all requests. */
  readonly hasLostSession: boolean;

  constructor(message: string, error: unknown, response: object | undefined, hasLostSession = false) {
    super(message);
    this.error = error;
    this.response = { ...response };
    this.hasLostSession = hasLostSession;
  }
}

/** The code with which a bundler refused an operation. */
export const bundlerCodeOf = (failure: unknown) =>
  failure instanceof WalletAPIError
    ? (failure.error as { error?: { code?: number } } | undefined)?.error?.code
    : undefined;
