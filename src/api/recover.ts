import { ResponseCode } from '../config/responseCode';
import { t } from '../locales/i18n';
import { toCamelCase } from '../utils/keyCase';
import { logFailure } from './log';
import { apiPorts, type Session } from './ports';
import { isSameSession, parkUntilRefreshed } from './sessionRefresh';
import type { HttpFailure, HttpOutcome, RequestConfig, RequestFailure } from './types';

interface Sent<Result> {
  /** Whose token went out, and which. */
  sentBy: Session | undefined;
  sentToken: string | undefined;
  /** Already the second attempt after a refresh. */
  resent?: boolean;
  send: (config: RequestConfig<Result>, options?: { resent: boolean }) => Promise<HttpOutcome<Result>>;
}

const multipart = { 'Content-Type': 'multipart/form-data' };

/** Without a token there is nothing to refresh, except for these. */
const workWithoutToken = new Set(['OrveUserEkyc', 'OrveChat', 's3', 'ekycImageUpload']);

const envelope = (code: number, message: string): HttpFailure => ({ code, data: null, meta: { message } });

const unanswered = () => envelope(ResponseCode.Common.SYSTEM_ISSUE, t('common:text_error_message'));

function withoutToken<Result>(config: RequestConfig<Result>): RequestConfig<Result> {
  const { Authorization: _, ...headers } = config.headers ?? {};
  return { ...config, headers };
}

async function refreshAndResend<Result>(failure: RequestFailure, { sentBy, sentToken, send }: Sent<Result>) {
  const { config } = failure as { config: RequestConfig<Result> };
  if (!sentToken && !workWithoutToken.has(config.provider.name)) throw failure;
  if (!isSameSession(sentBy)) throw failure; // signed out or switched to another profile since
  const isRefreshed = sentToken === sentBy?.idToken && sentToken !== apiPorts.session()?.idToken;
  const renewal = isRefreshed ? 'renewed' : await parkUntilRefreshed(sentBy);
  if (renewal === 'unanswered') return unanswered();
  if (renewal === 'ended') {
    failure.hasLostSession = true;
    throw failure;
  }
  return send(withoutToken(config), { resent: true });
}

/** Makes an outcome of every failure: the envelope that says what is wrong, or what a second attempt brings. */
export async function recover<Result>(
  failure: RequestFailure,
  sent: Sent<Result>,
): Promise<HttpOutcome<Result>> {
  const { config, response, request } = failure as RequestFailure & { config: RequestConfig<Result> };
  logFailure(failure);
  if (response) {
    const { status, data } = response;
    const code = (data as HttpFailure | null)?.code;
    const isExpired =
      code === ResponseCode.Auth.TOKEN_EXPIRED ||
      (status === 401 && code !== ResponseCode.Auth.IN_DELETION_PROCESSING);
    // A token that was sent before there is a session is refreshed by whoever holds it.
    const hasSession = sent.sentBy || !sent.sentToken;
    if (config.useRetry && isExpired && hasSession && !sent.resent) return refreshAndResend(failure, sent);
    if (config.useRetry && status === 403) apiPorts.reloadPermissions();
    // A page of a proxy on the way says nothing to a member.
    if (typeof data !== 'object' || !data) return envelope(status, t('common:text_error_message'));
    return { ...(toCamelCase(data) as HttpFailure), status };
  }

  if (!request) return envelope(600, `unexpected error: ${failure.message}`);

  const status = request.status ?? 0;
  if (status !== 0) {
    apiPorts.checkNetwork();
    if (apiPorts.isOnline()) apiPorts.showSystemIssue();
  }
  if (config.provider.name === 's3' && config.useRetry) {
    return sent.send({ ...config, useRetry: false, headers: multipart });
  }
  return envelope(status, t('common:text_error_message'));
}
