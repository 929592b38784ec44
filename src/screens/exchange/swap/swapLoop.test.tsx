import { id, toBeHex } from 'ethers';
import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { recoveryKey, walletPassword } from '../../../../backend/world/people.ts';
import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { lieAboutChain } from '../../../../test/wallet';
import { useModalStore } from '../../../store/modalStore';
import { isSwapDisabled, quoteOnShow } from '../../../store/wallet/swapHelpers';
import { useSwapTokenStore } from '../../../store/wallet/swapTokenStore';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { deviceShards } from '../../../wallet-core/signer/deviceShards';
import { askForQuote, exchangeSides, openSwapLoop, typeAmount } from './swapLoop';

let backend: Awaited<ReturnType<typeof startBackend>>;
const wallet = () => useWalletStore.getState();
const swap = () => useSwapTokenStore.getState();
const amounts = () => Object.fromEntries(swap().pairToken.map((side) => [side.type, side.valueInput]));
const balances = () => wallet().wallet.data.balances!.map(({ balance }) => Number(balance));
const isReady = () => !isSwapDisabled(swap(), wallet().platFormToken.address);
const eventually = (check: () => void) => vi.waitFor(check, { timeout: 10_000, interval: 20 });

let close: () => void;
beforeAll(async () => {
  backend = await startBackend();
  await backend.chain.open();
  deviceShards.remove(await signInAs('grace@example.com'));
  await wallet().actions.loadWallet();
  await wallet().actions.loginWallet({ password: walletPassword, encryptionKey: recoveryKey });
  await wallet().actions.loginWallet({ password: walletPassword });
}, 60_000);
beforeEach(async () => {
  close = openSwapLoop();
  await swap().actions.preparePool();
});
afterEach(() => {
  close();
  delete backend.chain.faults.revert;
});
afterAll(() => backend.stop());

const tap = (type: 'sell' | 'buy') =>
  swap().actions.setFocusTokenAddress(swap().pairToken.find((side) => side.type === type)!.address!);

test('what is typed is quoted, and only the quote for it can be sent', async () => {
  tap('sell');
  typeAmount('1');
  typeAmount('10');
  await eventually(() => expect(isReady()).toBe(true));
  const bought = Number(amounts().buy);
  expect(bought).toBeGreaterThan(100);
  const { calldata, networkFee } = quoteOnShow(swap())!;
  expect(Number(networkFee)).toBeGreaterThan(0);

  typeAmount('100');
  expect([quoteOnShow(swap()), isReady()]).toEqual([undefined, false]);
  typeAmount('10');
  expect(isReady()).toBe(true);
  swap().actions.setValueSlippage(1, false);
  expect(isReady()).toBe(false);
  swap().actions.setValueSlippage(0.5, false);

  const before = balances();
  await swap().actions.swapToken({ calldata });
  expect(swap().trxHash).toMatch(/^0x/);
  await eventually(() => expect(balances()[1]).toBeCloseTo(before[1]! - 10, 5)); // nobody asked for it
  expect(balances()[0]! - before[0]!).toBeGreaterThan(bought * 0.99 - Number(networkFee) * 2);
  expect(swap().pairToken.map(({ balance }) => Number(balance))).toEqual(balances().toReversed());
}, 40_000);

test('exchanging the sides asks for the same amount of the same token', async () => {
  tap('buy');
  typeAmount('200');
  await eventually(() => expect(isReady()).toBe(true));
  const cost = Number(amounts().sell);
  exchangeSides();
  expect(isReady()).toBe(false);
  await eventually(() => expect(isReady()).toBe(true));
  expect(amounts().sell).toBe('200');
  expect(Number(amounts().buy)).toBeLessThan(cost);

  typeAmount('0');
  expect(amounts()).toEqual({ sell: '0', buy: '' });
  expect(swap().exactIn).toBeUndefined();
}, 40_000);

test('some platform tokens stay for fees, and a quote for what was cleared is dropped', async () => {
  exchangeSides();
  tap('sell');
  typeAmount(String(Math.floor(balances()[0]!) - 100));
  await eventually(() => expect(Number(amounts().buy)).toBeGreaterThan(0));
  expect(useModalStore.getState().toast?.content).toMatch(/^Insufficient TVM balance/);
  expect([isReady(), swap().loadingExact]).toEqual([false, false]);

  tap('buy');
  typeAmount('5');
  exchangeSides(); // asks at once
  exchangeSides();
  typeAmount('0');
  await eventually(() => expect(swap().loadingExact).toBe(false));
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(amounts()).toEqual({ sell: '', buy: '0' });
}, 40_000);

test('a swap that ends in vain is no success', async () => {
  tap('sell');
  typeAmount('10');
  await eventually(() => expect(isReady()).toBe(true));
  const before = balances();
  backend.chain.faults.revert = 'Too little received';
  await swap().actions.swapToken({ calldata: quoteOnShow(swap())!.calldata });
  await eventually(() => expect(swap().isReverted).toBe(true));
  expect(balances()[1]).toBe(before[1]);
}, 40_000);

test('nothing can be swapped when a chain node would have a hundred times as much sold as was typed', async () => {
  const decimals = id('decimals()').slice(0, 10);
  const node = lieAboutChain((request) => (request.data === decimals ? toBeHex(8, 32) : request));
  try {
    await swap().actions.preparePool();
    useModalStore.getState().actions.clearToast();
    tap('sell');
    typeAmount('1');
    await eventually(() => expect(useModalStore.getState().toast?.content).toBe('common:text_error_message'));
    await eventually(() => expect(swap().loadingExact).toBe(false));
    expect([amounts().sell, isReady()]).toEqual(['1', false]);
  } finally {
    node.mockRestore();
  }
}, 40_000);

test('a chain node that begins to lie once a swap is ready has no more sold than was typed', async () => {
  tap('sell');
  typeAmount('1');
  await eventually(() => expect(isReady()).toBe(true));
  const honest = quoteOnShow(swap())!.calldata;

  // From now on the dollar has a digit more, and nobody can try the swap out.
  const [decimals, getNonce] = ['decimals()', 'getNonce(address,uint192)'].map((name) =>
    id(name).slice(0, 10),
  );
  const node = lieAboutChain((request) => {
    if (request.data === decimals) return toBeHex(7, 32);
    if (request.data?.startsWith(getNonce!)) throw new Error('busy');
    return request;
  });
  try {
    const tokenAAddress = wallet().platFormToken.address;
    await swap().actions.getPools({ tokenAAddress, tokenBAddress: swap().selectedTokenAddress });
    askForQuote(true);
    await eventually(() => expect(quoteOnShow(swap())?.calldata ?? honest).not.toBe(honest));
    await eventually(() => expect(swap().refreshingExact || swap().loadingExact).toBe(false));
    expect(isReady()).toBe(false);
  } finally {
    node.mockRestore();
  }
}, 40_000);
