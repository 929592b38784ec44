import { Platform } from 'react-native';

import { AppConfig } from '../config/appConfig';
import { ResponseCode } from '../config/responseCode';
import { toCamelCase, toSnakeCase } from '../utils/keyCase';
import { logExchange } from './log';
import { memberSignal, sameMember } from './memberSession';
import { apiPorts } from './ports';
import { recover } from './recover';
import { hearServiceTime } from './serviceClock';
import { exchange } from './transport';
import {
  type Answer,
  type ApiResponse,
  type ExchangeFailure,
  type HttpFailure,
  type HttpOutcome,
  type HttpSuccess,
  type RequestConfig,
  RequestFailure,
} from './types';

export type { ApiMeta, ApiResponse, HttpFailure, HttpOutcome, RequestConfig } from './types';
export { RequestFailure } from './types';
export { refreshTokenThenExecuteQueueRetry } from './sessionRefresh';

const defaultTimeout = 10_000;

/** The app's own services: they know the member and the language. */
const ownServices = new Set([
  'Orve',
  'OrveFeed',
  'OrveNotification',
  'OrveUpload',
  'OrveUser',
  'OrveReward',
  'OrveChat',
  'OrveAuth',
  'OrveUserEkyc',
]);

/** The signed-in member's token, sent as it is. */
export const getOrveIdToken = () => apiPorts.session()?.idToken;

export const getAppLanguage = () => apiPorts.language() || AppConfig.defaultLanguage;

function headersFor(
  { provider, headers }: RequestConfig,
  token: string | undefined,
): Record<string, string | undefined> | undefined {
  const common = {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    'x-platform': Platform.OS === 'android' ? 'ANDROID' : 'IOS',
  };
  const language = { 'x-lang': getAppLanguage() };
  if (ownServices.has(provider.name)) {
    return { ...common, ...language, ...headers, ...(token && { Authorization: token }) };
  }
  switch (provider.name) {
    case 'ekycImageUpload':
    case 's3':
      return { ...common, ...headers };
    case 'OrveMaintenance':
      return { ...headers };
    case 'wallet':
      return { ...language, ...headers, Authorization: token };
    default:
      return undefined;
  }
}

const isMultipart = ({ headers }: RequestConfig) =>
  headers?.['Content-Type']?.includes('multipart/form-data');

function inServiceCase(config: RequestConfig): Pick<RequestConfig, 'params' | 'data'> {
  const { params, data } = config;
  return config.useCamelCase || isMultipart(config)
    ? { params, data }
    : { params: toSnakeCase(params) as object | undefined, data: toSnakeCase(data) };
}

const isJson = ({ headers }: Answer) => String(headers['content-type']).includes('application/json');

function parsed(response: Answer) {
  if (typeof response.data !== 'string' || !response.data || !isJson(response))
    return response.data as unknown;
  try {
    return JSON.parse(response.data) as unknown;
  } catch {
    return response.data;
  }
}

interface SendOptions {
  /** Lets the record's own `Authorization` go out. */
  skipStoredToken?: boolean;
  /** Sent again after a refresh: a second refusal is the caller's. */
  resent?: boolean;
}

async function send<Result>(
  config: RequestConfig<Result>,
  { skipStoredToken, resent }: SendOptions = {},
): Promise<HttpOutcome<Result>> {
  const session = apiPorts.session();
  const isWallet = config.provider.name === 'wallet'; // always speaks for the signed-in member
  const headers = headersFor(config, skipStoredToken && !isWallet ? undefined : session?.idToken);
  if (!headers) return undefined;
  // What a member was reading ends with them; what they wrote still reaches the service.
  const isReading = !skipStoredToken && session && (config.method ?? 'get') === 'get';
  const sentAt = Date.now();
  try {
    const response = await exchange({
      method: config.method ?? 'get',
      url: config.url,
      ...inServiceCase(config),
      headers,
      timeout: config.timeout || defaultTimeout,
      signal: config.signal ?? (isReading ? memberSignal() : undefined),
      onUploadProgress: config.onUploadProgress,
      withCredentials: config.provider.name === 'Orve', // the platform's cookies
    });
    if (ownServices.has(config.provider.name)) hearServiceTime(response.headers.date as string, sentAt);
    const body = parsed(response);
    const { status } = response;
    if (!body || !isJson(response)) return { status, headers: response.headers, data: body as never };
    logExchange(config, status, body);
    return { status, headers: response.headers, data: toCamelCase(body) as ApiResponse<Result> };
  } catch (error) {
    const { message, response, request } = error as ExchangeFailure;
    const failure = new RequestFailure(message, {
      config,
      response: response && { status: response.status, data: parsed(response) },
      request,
    });
    return recover(failure, { sentBy: session, sentToken: headers.Authorization, resent, send });
  }
}

/**
 * Sends a request. Resolves for refusals too: with the response when the service accepted, else with the
 * envelope that says what is wrong. Rejects only when the session could not be refreshed.
 */
export async function makeHttpRequest<Result>(
  config: RequestConfig<Result>,
  skipStoredToken = false,
): Promise<HttpOutcome<Result>> {
  const sentBy = skipStoredToken ? undefined : apiPorts.session();
  const isSame = sameMember();
  // What a member asked for is nobody's business once another one has signed in, or nobody: it counts as unanswered.
  const isLate = () => sentBy && !isSame();
  const unanswered: HttpFailure = {
    code: ResponseCode.Common.SYSTEM_ISSUE,
    data: null,
    hasLostSession: true,
  };
  try {
    const outcome = await send(config, { skipStoredToken });
    return isLate() ? unanswered : outcome;
  } catch (failure) {
    if (isLate()) return unanswered;
    throw failure;
  }
}

/** A network that wants a sign-in of its own, or a proxy, answers with a page and a good status. */
const isPage = (body: unknown) => typeof body === 'string' && body !== '';

export const hasSucceeded = <Result>(
  outcome: HttpOutcome<Result>,
): outcome is HttpSuccess<ApiResponse<Result>> =>
  outcome !== undefined && 'headers' in outcome && !isPage(outcome.data);

/**
 * Sends past the handling of refusals that concern the whole app. Resolves with the answer, rejects with the
 * envelope that says what is wrong. A `token` that is not stored yet goes out in place of the session's.
 */
export async function sendQuietly<Result>(
  config: RequestConfig<Result>,
  token?: string,
): Promise<ApiResponse<Result>> {
  const isForToken = token !== undefined;
  const request = isForToken ? { ...config, headers: { ...config.headers, Authorization: token } } : config;
  const outcome = await makeHttpRequest(request, isForToken);
  if (hasSucceeded(outcome)) return outcome.data;
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  throw outcome;
}

/** For clients of their own, such as the wallet's: makes the same outcome of a failure. */
export const handleResponseError = (failure: RequestFailure) =>
  recover(failure, {
    sentBy: apiPorts.session(),
    sentToken: failure.config.headers?.Authorization,
    send,
  });

interface Refusal {
  enableMaintenance?: boolean;
  accessToken?: string;
  authentication?: { accessToken?: string };
}

/** Refusals that concern the whole app. */
function actOn({ code, data }: HttpFailure) {
  const { enableMaintenance = false, accessToken, authentication } = (data ?? {}) as Refusal;
  switch (code) {
    case ResponseCode.Common.MAINTENANCE:
      return apiPorts.setMaintenance(enableMaintenance);
    case ResponseCode.Common.UNSUPPORTED_VERSION:
      return apiPorts.showUpdateRequired();
    case ResponseCode.Auth.IN_DELETION_PROCESSING:
      // With tokens it answers a sign-in, which may still save the account.
      if (!accessToken && !authentication?.accessToken) apiPorts.signOut();
      return;
    case ResponseCode.Auth.SESSION_TIME_OUT:
      return apiPorts.signOut();
  }
}

/** Sends what an endpoint describes. Resolves with the envelope, rejects with the one that says what is wrong. */
export async function withHttpRequestPromise<Arguments extends unknown[], Result>(
  endpoint: (...values: Arguments) => RequestConfig<Result>,
  ...values: Arguments
): Promise<ApiResponse<Result>> {
  const config = endpoint(...values);
  const outcome = await makeHttpRequest(config);
  if (outcome && hasSucceeded(outcome)) {
    const { data: body } = outcome;
    if (body?.data || body?.code === ResponseCode.Common.SUCCESS || (config.responseWithoutCode && body)) {
      return body;
    }
  } else if (outcome) {
    actOn(outcome);
  }
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  throw outcome;
}
