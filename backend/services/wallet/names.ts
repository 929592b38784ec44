import type { Kind } from '../../chain/kinds.ts';
import { walletOf } from '../../chain/wallets.ts';
import { type Call, me } from '../../http.ts';

/** Whether the member's wallet holds the NFT of a name. */
export async function holdsName(c: Call, kind: Kind, name: string) {
  const wallet = await walletOf(c.env.state, me(c));
  if (!wallet) return false;
  return (await (await c.env.chain.open()).holderOf(kind, name)) === wallet.smartAccountAddress;
}
