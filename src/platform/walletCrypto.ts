import { applicationId } from 'expo-application';
import { getRandomValues } from 'expo-crypto';
import { Platform } from 'react-native';
import { scrypt, subtle } from 'react-native-quick-crypto';

import type { WalletCrypto } from './walletCryptoTypes';

/** Phones run no script fast enough for this, so their own code does it. */
export const walletCrypto: WalletCrypto = {
  subtle: subtle as unknown as SubtleCrypto,
  // Not `getRandomBytes`: in development builds that one can be guessed.
  randomBytes: (length) => getRandomValues(new Uint8Array(length)),
  scrypt: (secret, salt, options, length) =>
    new Promise((resolve, reject) => {
      scrypt(secret, salt, length, options, (error, key) =>
        key ? resolve(new Uint8Array(key)) : reject(error!),
      );
    }),
};

/** The system on which the wallet runs, for the wallet service. */
export const walletHost = {
  platform: 'mobile',
  os: Platform.OS as string,
  applicationId: applicationId ?? undefined,
};
