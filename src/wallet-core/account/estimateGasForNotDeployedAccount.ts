import { type Provider } from 'ethers';

import { exchange } from '../../api/transport';
import { getEnv } from '../../config/env';
import { ETH_UNIT } from './constants';
import { WalletError } from './errors';
import type { AssetChange } from './UserOperationPipeline';

interface Transfer {
  from: string;
  to: string;
  /** Whole tokens. */
  amount: string | number;
  contractAddress: string;
  /** Dollars for one token. */
  erTokenToUSD: number;
}

const convertNativeToToken = (native: number, tokenPrice: number, nativePrice: number) =>
  String((native * nativePrice) / tokenPrice);

async function readPrice(symbol: string) {
  const url = `${getEnv('PRICE_TICKER_URL')}/api/v3/ticker/price`;
  const { data } = await exchange({ method: 'get', url, params: { symbol }, headers: {}, timeout: 10_000 });
  const price = Number((JSON.parse(String(data)) as { price?: string }).price);
  if (!(price > 0)) throw new WalletError(`There is no price for ${symbol}`);
  return price;
}

/** Guesses a payment's fee without asking the bundler: the payment and its fee, as a dry run would tell them. */
export async function estimateGasForNotDeployedAccount(
  provider: Provider,
  { from, to, amount, contractAddress, erTokenToUSD }: Transfer,
  gas: Record<'preVerificationGas' | 'verificationGas' | 'callGasLimit', string>,
  symbol = 'ETHUSDT',
): Promise<AssetChange[]> {
  const [{ maxFeePerGas, maxPriorityFeePerGas }, block, nativePrice] = await Promise.all([
    provider.getFeeData(),
    provider.getBlock('latest'),
    readPrice(symbol),
  ]);
  const highest = Number(maxPriorityFeePerGas ?? 0n) + Number(block?.baseFeePerGas ?? 0n);
  const gasPrice = Math.min(Number(maxFeePerGas ?? highest), highest);
  const units = Object.values(gas).reduce((sum, one) => sum + Number(one), 0);
  const fee = convertNativeToToken(gasPrice * units * ETH_UNIT, erTokenToUSD, nativePrice);
  const common = {
    assetType: 'ERC20',
    changeType: 'TRANSFER',
    from,
    contractAddress,
    symbol: 'TQAV',
  } as const;
  return [
    { ...common, to, amount: String(amount) },
    { ...common, to: contractAddress, amount: fee },
  ];
}
