import { connectionOptionsOf } from '../records';
import { TransferringAccount } from './TransferringAccount';
import type { AccountOptions } from './UserOperationPipeline';

/** The member's account. This module brings the chain's library with it, so load it with `import()`. */
export class QavSmartAccount extends TransferringAccount {}

/** An account that is connected with the platform's contracts, as the wallet service names them. */
export async function createQavSmartAccount(idToken: string, options: AccountOptions) {
  const config = await options.client.getConfigs({ headers: { Authorization: idToken } });
  return new QavSmartAccount(options).connect(connectionOptionsOf(config));
}
