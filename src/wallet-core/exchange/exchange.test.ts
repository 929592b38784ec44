import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { openAccount } from '../../../test/wallet';
import { apiPorts } from '../../api/ports';
import { walletChain } from '../account/constants';
import type { TransactionReceiptEvent } from '../account/receiptEvents';
import type { WalletPlatformConfig } from '../records';
import { PoolHelper, UniswapAdapter, UniswapHelper } from './exchange';

let backend: Awaited<ReturnType<typeof startBackend>>;
let uma: Awaited<ReturnType<typeof openAccount>>;
let config: WalletPlatformConfig;
const sessionBefore = apiPorts.session;
beforeAll(async () => {
  backend = await startBackend();
  uma = await openAccount(backend, 'uma@example.com');
  config = await uma.client.getConfigs();
});
afterAll(async () => {
  uma.account.disconnect();
  apiPorts.session = sessionBefore;
  await backend.stop();
});

const balances = async () =>
  (await uma.client.getWallet()).balances.map(({ balance }) => Number(balance)) as [number, number];

async function open() {
  const { balances: held, smartAccountAddress: recipient } = await uma.client.getWallet();
  const [token, dollar] = held.map(({ address }) => address) as [string, string];
  const options = {
    providerUrl: walletChain().rpcUrls.default.http[0]!,
    factoryAddress: config.uniswapFactoryAddress,
    quoterV2Address: config.uniswapQuoterV2Address,
    routerAddress: config.uniswapRouterAddress,
    ethWrappedAddress: config.ethWrappedAddress,
  };
  const helper = new UniswapHelper(options);
  const pool = new PoolHelper(await helper.constructPool(await helper.computePoolAddress(token, dollar)));
  const tokens = [pool.token0(), pool.token1()];
  const deadline = Math.floor(Date.now() / 1000) + 1200;
  return {
    pool,
    adapter: new UniswapAdapter(options),
    tokenOf: (address: string) => tokens.find((one) => one.address === address)!,
    token,
    terms: { deadline, recipient, slippage: '50' },
  };
}

async function swap(calldata: string) {
  const hash = await uma.account.buildAndSendUserOperation({ calldata });
  const { outcome } = await new Promise<TransactionReceiptEvent>((resolve) => {
    uma.account.onReceipt(hash, resolve);
  });
  expect(outcome).toBe('success');
}

test('swaps in both directions for what was quoted', async () => {
  const { pool, adapter, token, tokenOf, terms } = await open();
  expect(Number(pool.token0Price()) * Number(pool.token1Price())).toBeCloseTo(1, 9);
  const before = await balances();
  const route = { pools: [pool.pool], amount: '100', token: tokenOf(token) };
  const sale = await adapter.swapSingleExactAmountIn(route, terms, {});
  await swap(sale.calldata);
  expect((await balances())[1] - before[1]).toBeCloseTo(Number(sale.amountOut), 5);

  const purchase = { pools: [pool.pool], amount: '50', token: tokenOf(token) };
  const { calldata, amountInMax } = await adapter.swapSingleExactAmountOut(purchase, terms, {});
  const middle = await balances();
  await swap(calldata);
  const paid = middle[1] - (await balances())[1];
  expect(paid).toBeGreaterThan(50 * 0.06);
  expect(paid).toBeLessThanOrEqual(Number(amountInMax));
});

test('a quote that the price has left behind costs nothing', async () => {
  const { pool, adapter, token, tokenOf, terms } = await open();
  const route = { pools: [pool.pool], amount: '100', token: tokenOf(token) };
  const { calldata } = await adapter.swapSingleExactAmountIn(route, terms, {});
  await (await backend.chain.open()).trade(50_000);
  const before = await balances();
  await expect(uma.account.buildAndSendUserOperation({ calldata })).rejects.toThrow('Too little received');
  expect(await balances()).toEqual(before);
});
