import { scryptAsync } from '@noble/hashes/scrypt.js';

import type { WalletCrypto } from './walletCryptoTypes';

/** Browsers have no scrypt of their own, but run this in a moment. */
export const walletCrypto: WalletCrypto = {
  subtle: crypto.subtle,
  randomBytes: (length) => crypto.getRandomValues(new Uint8Array(length)),
  scrypt: (secret, salt, { N, r, p }, dkLen) => scryptAsync(secret, salt, { N, r, p, dkLen }),
};

const systems = [
  [/android/i, 'android'],
  [/iphone|ipad/i, 'ios'],
  [/mac os/i, 'mac'],
  [/windows/i, 'win'],
] as const;

export const walletHost = {
  platform: 'web',
  os: systems.find(([pattern]) => pattern.test(globalThis.navigator?.userAgent ?? ''))?.[1] ?? 'unknown',
  applicationId: undefined as string | undefined,
};
