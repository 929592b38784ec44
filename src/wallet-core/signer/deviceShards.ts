import { keyValue } from '../../platform/keyValue';

/** One shard of the wallet's key stays on this device, encrypted with the wallet's password. It outlives sign-out. */
const keyOf = (userId: string) => `d-${userId}`;
/** Beside it stands a seal: of which hash its password is. */
const sealKeyOf = (userId: string) => `d-seal-${userId}`;
/** And, until the service has answered, the shard under a new password. */
const nextKeyOf = (userId: string) => `d-next-${userId}`;

export const deviceShards = {
  has: (userId?: string) => Boolean(userId && keyValue.get(keyOf(userId))),
  get: (userId: string) => keyValue.get(keyOf(userId)),
  set: (userId: string, shard: string) => keyValue.set(keyOf(userId), shard),
  getSeal: (userId: string) => keyValue.get(sealKeyOf(userId)),
  setSeal: (userId: string, seal: string) => keyValue.set(sealKeyOf(userId), seal),
  getNext: (userId: string) => keyValue.get(nextKeyOf(userId)),
  setNext: (userId: string, shard: string) => keyValue.set(nextKeyOf(userId), shard),
  removeNext: (userId: string) => keyValue.remove(nextKeyOf(userId)),
  remove: (userId: string) => {
    for (const key of [keyOf(userId), sealKeyOf(userId), nextKeyOf(userId)]) keyValue.remove(key);
  },
};
