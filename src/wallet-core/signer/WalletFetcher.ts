import { walletCrypto, walletHost } from '../../platform/walletCrypto';
import type { WalletInfo } from '../records';
import { toHex } from './bytes';
import { UnauthorizedError } from './errors';
import { type SecureRequestOptions, secureRequestWithRetry } from './secureRequest';

export interface SignerOptions {
  /** The wallet service, without a slash at its end. */
  url: string;
  maxRetries?: number;
  /** Milliseconds, as the next one. */
  retryDelay?: number;
  requestTimeout?: number;
  /** The id token. Whatever is sent next carries it. */
  accessToken?: string;
  /** Renews the session after a refusal, and resolves with its id token. */
  refreshSession: () => Promise<string>;
}

export const DEFAULT_SIGNER_CONFIG = { MAX_RETRIES: 1, REQUEST_TIMEOUT: 3000, RETRY_DELAY: 500 };
const X_SESSION_NONCE = 'x-session-nonce';
const paths = { wallet: '/', signer: '/signers', publicKey: '/platform/puk' };

interface Wanted {
  toRetrieve: true;
}
/** What `query` asks for. */
export interface SignerSelection {
  encrypted?: { serverShard?: Wanted; recoveryShare?: Wanted; recoveryCode?: Wanted };
  hashed?: { recoveryCode?: Wanted; password?: Wanted };
}
/** What the service keeps for a member. It can read the server's shard alone. */
export interface SignerData {
  serverShard?: string;
  encryptedRecoveryShare?: string;
  encryptedRecoveryCode?: string;
  hashedRecoveryCode?: string;
  hashedPassword?: string;
}
export interface StoredSigner {
  user?: { localAddress: string };
  wallet: {
    sm?: { serverShard: string };
    encrypted: { recoveryCode: string; recoveryShard?: string };
    hashed: { recoveryCode?: string; password: string };
  };
}

export function getSecureHeaders(accessToken = ''): Record<string, string> {
  const { platform, os, applicationId } = walletHost;
  return {
    Authorization: accessToken,
    'x-sdk-platform': platform,
    'x-sdk-version': '1.0.0',
    'x-sdk-os': os,
    'x-sdk-name': 'talvimo-wallet',
    ...(applicationId && { 'x-bundle-id': applicationId }),
  };
}

/** Speaks with the part of the wallet service that keeps shards and hashes. */
export class WalletFetcher {
  private readonly options: SignerOptions;

  constructor(options: SignerOptions) {
    this.options = options;
  }

  /** The key that `query` and `store` encrypt with. */
  async getServerPublicKey() {
    return (await this.send(paths.publicKey, { method: 'GET' })).text();
  }

  async getWalletInfo() {
    return (await this.send(paths.wallet, { method: 'GET' })).json<WalletInfo>();
  }

  /** Only what was asked for. */
  async query(selection: SignerSelection, { serverPublicKey }: { serverPublicKey: string }) {
    const answer = await this.sendSecurely('POST', selection, serverPublicKey);
    const data = await answer.json<SignerData>();
    const { encrypted = {}, hashed = {} } = selection;
    return {
      serverShard: encrypted.serverShard && data.serverShard,
      encryptedRecoveryShare: encrypted.recoveryShare && data.encryptedRecoveryShare,
      encryptedRecoveryCode: encrypted.recoveryCode && data.encryptedRecoveryCode,
      hashedRecoveryCode: hashed.recoveryCode && data.hashedRecoveryCode,
      hashedPassword: hashed.password && data.hashedPassword,
    } satisfies SignerData;
  }

  async store(signer: StoredSigner, { serverPublicKey }: { serverPublicKey: string }) {
    return (await this.sendSecurely('PUT', signer, serverPublicKey)).json<unknown>();
  }

  private sendSecurely(method: 'POST' | 'PUT', record: object, pubKey: string) {
    return this.send(paths.signer, { method, secure: true, pubKey, body: JSON.stringify(record) });
  }

  private send(path: string, request: SecureRequestOptions) {
    const { url, maxRetries, retryDelay, requestTimeout } = this.options;
    return secureRequestWithRetry(
      url + path,
      {
        ...request,
        // By this the service knows the attempts of one call, and does it once.
        headers: { [X_SESSION_NONCE]: `f_${toHex(walletCrypto.randomBytes(16))}` },
        maxRetries: maxRetries || DEFAULT_SIGNER_CONFIG.MAX_RETRIES,
        retryDelay: retryDelay || DEFAULT_SIGNER_CONFIG.RETRY_DELAY,
        requestTimeout: requestTimeout || DEFAULT_SIGNER_CONFIG.REQUEST_TIMEOUT,
        getHeadersOverrider: () => getSecureHeaders(this.options.accessToken),
      },
      (answer) => this.renewSession(answer),
    );
  }

  private async renewSession({ status }: Response) {
    if (status !== 401) return;
    try {
      this.options.accessToken = await this.options.refreshSession();
    } catch {
      // the next attempt is refused as well
    }
    throw new UnauthorizedError();
  }
}
