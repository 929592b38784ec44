import type { UniswapAdapter, UniswapHelper } from '../../wallet-core/exchange/exchange';
import { walletClient } from './walletSession';

interface UniswapKit {
  adapter: UniswapAdapter;
  helper: UniswapHelper;
}

async function open(): Promise<UniswapKit> {
  const [exchange, { walletChain }, configs] = await Promise.all([
    import('../../wallet-core/exchange/exchange'),
    import('../../wallet-core/account/constants'),
    walletClient().getConfigs(),
  ]);
  const addresses = {
    providerUrl: walletChain().rpcUrls.default.http[0]!,
    factoryAddress: configs.uniswapFactoryAddress,
    quoterV2Address: configs.uniswapQuoterV2Address,
    routerAddress: configs.uniswapRouterAddress,
    ethWrappedAddress: configs.ethWrappedAddress,
  };
  const { platformToken } = configs;
  return {
    adapter: new exchange.UniswapAdapter(addresses),
    helper: new exchange.UniswapHelper({ ...addresses, platformToken }),
  };
}

let kit: Promise<UniswapKit> | undefined;

/** The exchange, the same one for all members. After a failure the next one who asks tries again. */
export function getUniswap() {
  kit ??= open().catch((failure: unknown) => {
    kit = undefined;
    throw failure;
  });
  return kit;
}
