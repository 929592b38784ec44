import { id, parseEther, toBeHex, zeroPadValue } from 'ethers';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { lieAboutChain, openAccount } from '../../../test/wallet';
import { apiPorts } from '../../api/ports';
import { walletChain } from '../account/constants';
import { erc20Interface, qavAccountInterface } from '../account/contracts';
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
    platformToken: config.platformToken,
  };
  const helper = new UniswapHelper(options);
  const pair = [token, dollar] as const;
  const pool = new PoolHelper(await helper.constructPool(await helper.computePoolAddress(...pair), pair));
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

test('sells no more than was typed, whatever the chain node says of the tokens', async () => {
  const [poolPart, tokenPart] = ['token0', 'decimals'].map((name) => id(`${name}()`).slice(0, 10));
  let lies: Record<string, string> = { [tokenPart!]: toBeHex(20, 32) };
  const node = lieAboutChain((request) => lies[request.data ?? ''] ?? request);
  try {
    const { pool, adapter, token, tokenOf, terms } = await open();
    const route = { pools: [pool.pool], amount: '10', token: tokenOf(token) };
    const { calldata } = await adapter.swapSingleExactAmountIn(route, terms, {});
    const [, , [approval]] = qavAccountInterface.decodeFunctionData('executeBatch', calldata);
    expect(erc20Interface.decodeFunctionData('approve', approval)[1]).toBe(parseEther('10'));

    lies = { [poolPart!]: zeroPadValue(config.ethWrappedAddress, 32) };
    await expect(open()).rejects.toThrow('other tokens');
  } finally {
    node.mockRestore();
  }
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
