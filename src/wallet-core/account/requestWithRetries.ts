import { timeOut } from '../../utils/timeOut';
import type { Reply } from './walletHttpClient';

const tooMany = 429;

interface Failure {
  response?: Reply<{ error?: { code?: number } }>;
}

const isTooMany = ({ response }: Failure) =>
  response?.status === tooMany || response?.data?.error?.code === tooMany;

/**
 * Repeats a call while the bundler has too many. Resolves with any other refusal, for the caller to judge, and with
 * nothing when no answer came.
 */
export async function requestWithRetries(
  call: () => Promise<Reply>,
  { retries = 5, factor = 2, minTimeout = 1000, maxTimeout = 10_000 } = {},
): Promise<Reply | undefined> {
  for (let retry = 0; ; retry++) {
    try {
      return await call();
    } catch (error) {
      const failure = error as Failure;
      if (!isTooMany(failure)) return failure.response;
      if (retry === retries) throw error;
      const wait = (1 + Math.random()) * minTimeout * factor ** retry;
      await timeOut(Math.min(maxTimeout, Math.round(wait)));
    }
  }
}
