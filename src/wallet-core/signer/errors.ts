/** What the wallet service refused. The classes' names and ids are those that callers compare. */
export class FetcherError extends Error {
  override readonly name: string = 'FetcherError';
  readonly id: string;

  constructor(message: string, id = 'internal_server_error') {
    super(message);
    this.id = id;
  }
}

export class UnauthorizedError extends FetcherError {
  override readonly name = 'UnauthorizedError';
  constructor(message = 'Unauthorized') {
    super(message, 'unauthorized_error');
  }
}
export class ForbiddenError extends FetcherError {
  override readonly name = 'ForbiddenError';
  constructor(message = 'Forbidden') {
    super(message, 'forbidden_error');
  }
}
export class BadRequestError extends FetcherError {
  override readonly name = 'BadRequestError';
  constructor(message = 'Bad request') {
    super(message, 'bad_request_error');
  }
}

/** What the signer itself refuses. */
export class SignerError extends Error {
  override readonly name: string = 'SignerError';
  readonly id: string;

  constructor(message: string, id = 'signer_error') {
    super(message);
    this.id = id;
  }
}

export class InvalidPasswordError extends SignerError {
  override readonly name = 'InvalidPasswordError';
  constructor(message: string) {
    super(message, 'invalid_password_error');
  }
}
export class InvalidRecoveryCodeError extends SignerError {
  override readonly name = 'InvalidRecoveryCodeError';
  constructor(message: string) {
    super(message, 'invalid_recovery_code_error');
  }
}
/** The wallet's key has to be brought to this device with the recovery key. */
export class MissingDeviceShardError extends SignerError {
  override readonly name = 'MissingDeviceShardError';
  constructor(message: string) {
    super(message, 'missing_device_shard_error');
  }
}
