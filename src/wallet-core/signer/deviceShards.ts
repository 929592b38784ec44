import { keyValue } from '../../platform/keyValue';
import { walletCrypto } from '../../platform/walletCrypto';
import { toBytes, toHex } from './bytes';

/** One shard of the wallet's key stays on this device, encrypted with the wallet's password. It outlives sign-out. */
const keyOf = (userId: string) => `d-${userId}`;
/** Beside it stands of which hash its password is. Nobody can try passwords on that. */
const sealKeyOf = (userId: string) => `d-seal-${userId}`;

async function sealOf(userId: string, hashedPassword: string) {
  const sealed = toBytes(`${keyValue.get(keyOf(userId))} ${hashedPassword}`);
  return toHex(new Uint8Array(await walletCrypto.subtle.digest('SHA-256', sealed)));
}

export const deviceShards = {
  has: (userId?: string) => Boolean(userId && keyValue.get(keyOf(userId))),
  get: (userId: string) => keyValue.get(keyOf(userId)),
  set: (userId: string, shard: string) => keyValue.set(keyOf(userId), shard),
  remove: (userId: string) => {
    keyValue.remove(keyOf(userId));
    keyValue.remove(sealKeyOf(userId));
  },
  /** Notes that the shard opens with the password of this hash. */
  seal: async (userId: string, hashedPassword: string) =>
    keyValue.set(sealKeyOf(userId), await sealOf(userId, hashedPassword)),
  /** False as well when nobody has noted it. */
  isSealedFor: async (userId: string, hashedPassword = '') =>
    keyValue.get(sealKeyOf(userId)) === (await sealOf(userId, hashedPassword)),
};
