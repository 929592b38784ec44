import { definePorts } from '../../utils/ports';
import type { WalletNeed } from '../wallet/checkWallet';

/** What beginning and ending a session need of other features. Filled once, when the app starts. */
export const sessionPorts = definePorts('session', {
  /** The token under which the push service knows this device. */
  getPushToken: (): Promise<string | undefined> => Promise.resolve(undefined),
  deletePushToken: (): Promise<void> => Promise.resolve(),
  /** Remembers the device's push token, or that there is none. */
  savePushToken: (_token: string): Promise<void> => Promise.resolve(),
  /** Forgets the wallet's unlocked key and its smart account. */
  lockWallet: (): Promise<void> => Promise.resolve(),
  /** What a member has to do before the wallet serves them. */
  checkWallet: (): Promise<WalletNeed> => Promise.resolve('nothing'),
  /** Fetches the code of what members see. */
  loadMemberScreens: (): Promise<void> => Promise.resolve(),
  acceptInvitation: (_code: string) => {},
});
