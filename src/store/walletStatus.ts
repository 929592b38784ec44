import { methodsOf } from '../api/endpoints';
import { apiProviders } from '../api/providers';
import { withHttpRequestPromise } from '../api/request';
import { getEnv } from '../config/env';

export const WALLET_STATUS = { ACTIVE: 'activated', INACTIVE: 'not_activated' } as const;
type WalletStatus = (typeof WALLET_STATUS)[keyof typeof WALLET_STATUS];

const { get } = methodsOf(apiProviders.orveWallet, { useRetry: true, responseWithoutCode: true });

/** Whether the member's wallet can take tokens. The wallet service answers a bare record. */
export async function getWalletStatus() {
  const wallet = await withHttpRequestPromise(() => get(`${getEnv('ORVE_API')}/v1/wallet`));
  return (wallet as { status?: WalletStatus }).status;
}
