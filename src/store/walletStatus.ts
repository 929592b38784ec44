import { methodsOf } from '../api/endpoints';
import { apiProviders } from '../api/providers';
import { withHttpRequestPromise } from '../api/request';
import { getEnv } from '../config/env';

export const WALLET_STATUS = { ACTIVE: 'activated', INACTIVE: 'not_activated' } as const;
type WalletStatus = (typeof WALLET_STATUS)[keyof typeof WALLET_STATUS];

const address = () => `${getEnv('ORVE_API')}/v1/wallet`;
const { get, post } = methodsOf(apiProviders.orveWallet, { useRetry: true, responseWithoutCode: true });

/** Whether the member's wallet can take tokens. The wallet service answers a bare record. */
export async function getWalletStatus() {
  const wallet = await withHttpRequestPromise(() => get(address()));
  return (wallet as { status?: WalletStatus }).status;
}

/** Whether the member's wallet holds the NFT that proves a name. */
export async function ownsNFT(type: string, value: string) {
  const nft = await withHttpRequestPromise(() => post(`${address()}/nft`, { data: { type, value } }));
  return Boolean((nft as { type?: string } | undefined)?.type);
}
