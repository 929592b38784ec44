import { keyValue } from '../../platform/keyValue';

const keyOf = (account: string) => `sent-${account.toLowerCase()}`;

/** What an account has sent last from this device, while that is on its way. It outlives the app's run. */
export const sentOperations = {
  get: (account: string) => {
    const [userOpHash = '', giveUpAt] = keyValue.get(keyOf(account))?.split(' ') ?? [];
    return Number(giveUpAt) > Date.now() ? { userOpHash, giveUpAt: Number(giveUpAt) } : undefined;
  },
  /** `giveUpAt`, in milliseconds since 1970, is when its end counts as unknown. */
  set: (account: string, userOpHash: string, giveUpAt: number) =>
    keyValue.set(keyOf(account), `${userOpHash} ${giveUpAt}`),
  remove: (account: string) => keyValue.remove(keyOf(account)),
};
