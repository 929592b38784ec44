import { keyValue } from '../../platform/keyValue';

/** One shard of the wallet's key stays on this device, encrypted with the wallet's password. It outlives sign-out. */
const keyOf = (userId: string) => `d-${userId}`;

export const deviceShards = {
  has: (userId?: string) => Boolean(userId && keyValue.get(keyOf(userId))),
  get: (userId: string) => keyValue.get(keyOf(userId)),
  set: (userId: string, shard: string) => keyValue.set(keyOf(userId), shard),
  remove: (userId: string) => keyValue.remove(keyOf(userId)),
};
