/*
 * Turns calls to the wallet service into HTTP requests and their answers into typed records. The
 * endpoint methods only choose a path and what to send; `get` and `post` place that in the query
 * or the body, and `ask` adds the headers, sends it and passes the outcome to `handleResponse`,
 * which returns the data or throws. JSON-RPC replies have their own reader, because they can carry
 * an error despite a successful status. An instance holds only its endpoint and HTTP client, so
 * calls don't depend on each other's order.
 */
import { segment } from '../../api/path';
import type { HttpOutcome } from '../../api/request';
import type {
  ClaimRecord,
  PlatformToken,
  RedemptionInfo,
  WalletInfo,
  WalletNFT,
  WalletPlatformConfig,
  WalletTransaction,
} from '../records';
import { ValidationError, WalletAPIError } from './errors';
import { hasSucceeded, type Reply, type WalletHttpClient } from './walletHttpClient';

export interface RequestOptions {
  headers?: Record<string, string | undefined>;
}
type Params = Record<string, string | number | undefined>;

/** A part of a list. There is always a next page; behind the last entry it is empty. */
export interface Page<Entry> {
  list: Entry[];
  meta: { nextPage: number };
}

/** What a new NFT is asked for with. The service signs it. */
export interface SignedHandleRequest {
  /**
   * `requestHandle` passes this object, both times and the signature to the controller as they
   * came. The reservation is also looked up by a hash made from the data and both times, so
   * altering one of them would ask for a different hash.
   */
  data: {
    receiver: string;
    handle: string;
    name: string;
    price: string;
    beneficiaries: string[];
    collects: (string | number)[];
    commitDuration: string | number;
    isAuction: boolean;
  };
  validUntil: string | number;
  validAfter: string | number;
  signature: string;
}
export interface AuctionPayoutClaim {
  auctionId: string;
  amount: string;
  beneficiaries: string[];
  collects: (string | number)[];
  signature: string;
}

/** What a member learns of whoever owns an address. Nothing of strangers. */
export interface AddressOwner {
  fullname?: string;
  avatar?: string;
  username?: string;
}

export const getPlatformHeaders = () => ({
  'x-sdk-version': '1.0.0',
  'x-sdk-name': 'talvimo-wallet',
});

/** Addresses also come from a camera or a keyboard. */
function addressSegment(address: string) {
  // The whole text has to match: "0x" and exactly 40 hex digits in either case, so "0x12" and an
  // address followed by "/.." both fail. The checksum that mixed case can carry isn't verified.
  if (!/^0x[0-9a-f]{40}$/i.test(address)) throw new ValidationError('Invalid wallet address');
  return segment(address);
}

interface RpcBody {
  result?: unknown;
  error?: { code?: number; message?: string };
}

/** The wallet service. Every refusal is a `WalletAPIError`, and so is no answer. */
export class QavSmartAccountClient {
  private readonly endpoint: string;
  private readonly httpClient: WalletHttpClient;

  constructor({ endpoint, httpClient }: { endpoint: string; httpClient: WalletHttpClient }) {
    this.endpoint = endpoint;
    this.httpClient = httpClient;
  }

  getHttpClient() {
    return this.httpClient;
  }

  /**
   * Paths start with a slash and are appended to the endpoint as they are, so the endpoint is
   * given without one at its end.
   */
  getWallet = (options?: RequestOptions) => this.get<WalletInfo>('/', undefined, options);
  /**
   * `async` matters here: `addressSegment` throws at once, and this way the caller gets a rejected
   * promise instead of an exception outside its `catch`. The same holds for the other methods that
   * check or encode a path segment.
   */
  getUserInfo = async (address: string, options?: RequestOptions) =>
    this.get<{ data: AddressOwner }>(`/${addressSegment(address)}/user`, undefined, options);

  getTransactions = async (tokenAddress: string, params: Params, options?: RequestOptions) =>
    this.get<Page<WalletTransaction>>(`/transactions/${addressSegment(tokenAddress)}`, params, options);
  getHistories = (params: Params, options?: RequestOptions) => this.get('/histories', params, options);

  getClaimHistory = (params: { startTime?: string }, options?: RequestOptions) =>
    this.get<ClaimRecord[]>('/faucet/history', params, options);
  claim = (options?: RequestOptions) => this.post<ClaimRecord>('/faucet/claim', {}, options);

  getMyNFT = (
    params: { type: string; entity: string; page?: number; limit: number },
    options?: RequestOptions,
  ) => this.get<Page<WalletNFT>>('/nft', params, options);
  /** The NFT that proves a name. Without a `type` the wallet doesn't hold it. */
  getNFT = (type: string, value: string, options?: RequestOptions) =>
    this.post<Partial<WalletNFT>>('/nft', { type, value }, options);
  requestMintNFT = (request: object, options?: RequestOptions) =>
    this.post<SignedHandleRequest>('/handler/request', request, options);
  requestCollectPayoutNFT = ({ auctionId }: { auctionId: string | number }, options?: RequestOptions) =>
    this.post<AuctionPayoutClaim>('/handler/request/claim-auction', { auctionId }, options);
  checkMintNft = (params: Params, options?: RequestOptions) => this.get('/handler/check', params, options);
  getListCommitment = (params: Params, options?: RequestOptions) =>
    this.get('/nft-commitments', params, options);

  /**
   * The first argument is ignored; it only keeps `options` in second place, as in the methods that
   * take a request.
   */
  getRedemptionInfo = (_?: object, options?: RequestOptions) =>
    this.get<RedemptionInfo>('/redemptions/users', undefined, options);
  findChallengeRedemption = (request: { publicAddress: string }, options?: RequestOptions) =>
    this.post<{ signMessage?: string }>('/redemptions/users/find-challenge', request, options);
  addNewAddressRedemption = (
    request: { publicAddress: string; signature: string },
    options?: RequestOptions,
  ) => this.post('/redemptions/users/add-address', request, options);
  deleteAddressRedemption = (request: { publicAddress: string }, options?: RequestOptions) =>
    this.post('/redemptions/users/delete-address', request, options);
  confirmWalletRedemption = (_?: object, options?: RequestOptions) =>
    this.post('/redemptions/users/confirm-wallet', {}, options);
  /** `exits` is true when the address is taken. */
  checkReceiveAddress = (request: { publicAddress: string }, options?: RequestOptions) =>
    this.post<{ exits: boolean }>('/redemptions/users/check-receive-address', request, options);
  confirmRedemptionRate = (request: { signature: string; publicAddress: string }, options?: RequestOptions) =>
    this.post('/redemptions/users/confirm-rate', request, options);

  getAuctions = (params: Params, options?: RequestOptions) =>
    this.get('/marketplace/auction/list', params, options);
  getAuction = async (auctionId: string | number, options?: RequestOptions) =>
    this.get(`/marketplace/auction/${segment(auctionId)}`, undefined, options);
  getAuctionWinner = async (auctionId: string | number, options?: RequestOptions) =>
    this.get(`/marketplace/auction/${segment(auctionId)}/winner`, undefined, options);

  getPlatformToken = (options?: RequestOptions) =>
    this.get<PlatformToken>('/platform/token', undefined, options);
  getConfigs = (options?: RequestOptions) =>
    this.get<WalletPlatformConfig>('/platform/config', undefined, options);

  getWalletByUserId = async (userId: string, options?: RequestOptions) =>
    this.get(`/users/${segment(userId)}`, undefined, options);
  getUsersByAddresses = (addresses: string[], options?: RequestOptions) =>
    this.post('/users/get-by-addresses', { addresses }, options);

  /** The record of an answer that the service accepted. */
  handleResponse<Result>(outcome: HttpOutcome): Result {
    if (hasSucceeded(outcome)) return outcome.data as Result;
    // An outcome can be missing or come without a status, for instance when no answer arrived; the
    // message then says "unknown".
    const status = outcome && 'status' in outcome ? outcome.status : undefined;
    // `JSON.stringify` gives `undefined` for a missing outcome, hence the empty text. Everything
    // else in the outcome ends up in the message, so the HTTP client must not put request headers
    // or bodies into it.
    const message = `${JSON.stringify(outcome) ?? ''} with HTTP status code ${status ?? 'unknown'}`;
    throw new WalletAPIError(message, outcome?.data, outcome, outcome?.hasLostSession);
  }

  /** The result of a JSON-RPC answer. */
  handleJsonRPCResponse<Result>(reply: Reply): Result {
    const body = reply.data as RpcBody | undefined;
    // An error may also sit inside `result`: a 200 reply with `{ result: { error: { message: 'x' }
    // } }` throws "x". A `null` result has none and is returned as it is.
    const inner = (body?.result as RpcBody | null | undefined)?.error;
    const error = body?.error ?? inner;
    // Both conditions are needed: a 2xx status with an error throws, and so does a 500 without
    // one, as "HTTP status code 500". A 2xx reply without a body gives `undefined`.
    if (String(reply.status).startsWith('2') && !error) return body?.result as Result;
    throw new WalletAPIError(error?.message ?? `HTTP status code ${reply.status}`, body, reply);
  }

  private async ask<Result>(
    method: 'get' | 'post',
    path: string,
    sent: { params?: object; data?: object },
    options?: RequestOptions,
  ) {
    // The platform's headers are spread last, so a caller can add headers such as `Authorization`
    // but can't replace these two. Missing options spread to nothing.
    const headers = { ...options?.headers, ...getPlatformHeaders() };
    const url = this.endpoint + path;
    // `options` comes first for the same reason: method, URL, merged headers and the data or
    // parameters of the call win over equally named entries in it.
    return this.handleResponse<Result>(
      await this.httpClient.request({ ...options, ...sent, method, url, headers }),
    );
  }

  private get<Result = unknown>(path: string, params?: object, options?: RequestOptions) {
    return this.ask<Result>('get', path, { params }, options);
  }

  /**
   * `data` is required, so endpoints that need no input send an empty object.
   */
  private post<Result = unknown>(path: string, data: object, options?: RequestOptions) {
    return this.ask<Result>('post', path, { data }, options);
  }
}

export const createQavSmartAccountClient = (
  options: ConstructorParameters<typeof QavSmartAccountClient>[0],
) => new QavSmartAccountClient(options);
