import { apiProviders } from '../../api/providers';
import { getEnv } from '../../config/env';
import { createQavSmartAccountClient } from '../../wallet-core/account/QavSmartAccountClient';
import { createWalletHttpClient } from '../../wallet-core/account/walletHttpClient';

export const walletEndpoint = () => `${getEnv('ORVE_API')}/v1/wallet`;

/** The wallet service. It is asked for each member who comes, so nothing of the chain may be loaded for it. */
export const walletClient = () =>
  createQavSmartAccountClient({
    endpoint: walletEndpoint(),
    httpClient: createWalletHttpClient({
      provider: apiProviders.orveWallet,
      useRetry: true,
      useCamelCase: true,
    }),
  });
