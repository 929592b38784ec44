import { formatEther, Interface, parseEther, toQuantity, Wallet } from 'ethers';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { walletOf } from '../../../backend/chain/wallets.ts';
import type { Content } from '../../../backend/world/contents.ts';
import type { Member } from '../../../backend/world/people.ts';
import { startBackend } from '../../../test/backend';
import { lieAboutChain, openAccount } from '../../../test/wallet';
import { apiPorts } from '../../api/ports';
import { EntryPointContract, erc20Interface, qavAccountInterface } from './contracts';
import type { TransactionReceiptEvent } from './receiptEvents';

let backend: Awaited<ReturnType<typeof startBackend>>;
let grace: Awaited<ReturnType<typeof openAccount>>;
const sessionBefore = apiPorts.session;
beforeAll(async () => {
  backend = await startBackend();
  grace = await openAccount(backend);
});
afterAll(async () => {
  grace.account.disconnect();
  apiPorts.session = sessionBefore;
  await backend.stop();
});
afterEach(() => {
  for (const name of Object.keys(backend.chain.faults)) delete backend.chain.faults[name as never];
  grace.lock.isLocked = false;
});

const giftInterface = new Interface([
  'function approve(address spender, uint256 amount)',
  'function transferERC20(address token, address to, uint256 amount, string message)',
]);
const friend = () => Wallet.createRandom().address;
const received = async (address: string) => {
  const { token } = await backend.chain.open();
  return Number(formatEther((await token.read('balanceOf', address)) as bigint));
};
const outcomeOf = (hash: string) =>
  new Promise<TransactionReceiptEvent>((resolve) => grace.account.onReceipt(hash, resolve));

test('tells the fee of a payment with the wallet locked, and pays with it open', async () => {
  const { account, client, lock } = grace;
  const to = friend();
  lock.isLocked = true;
  const { smartAccountAddress } = await client.getWallet();
  const changes = await account.transfer(to, '1.5', true);
  const fee = changes.find((change) => change.to === account.getConfigs().paymasterAddress.toLowerCase());
  expect(changes).toMatchObject([{ to: to.toLowerCase(), amount: '1.5' }, { assetType: 'ERC20' }]);
  expect(Number(fee?.amount)).toBeGreaterThan(0);
  await expect(account.transfer(to, '1.5')).rejects.toThrow('Please login wallet');

  lock.isLocked = false;
  const hash = await account.transfer(to, '1.5');
  const event = await outcomeOf(hash);
  expect(event).toMatchObject({ userOpHash: hash, outcome: 'success', data: { status: 1 } });
  expect(event.error).toBeUndefined();
  expect(await received(to)).toBe(1.5);
  const { list } = await client.getTransactions(account.getConfigs().platformToken.address, { limit: 5 });
  const own = list.filter((entry) => entry.hash === event.data!.transactionHash);
  expect(own.map(({ recipient }) => recipient.address)).toEqual([account.getConfigs().paymasterAddress, to]);
  expect(own[0]!.sender.address).toBe(smartAccountAddress);
});

test.each([
  ['is refused', { refuse: 'Too busy' }, 'Too busy'],
  ['reverts', { revert: 'Transfers are paused' }, 'failed'],
  ['is mined late', { delay: 400 }, 'success'],
  ['is never mined', { forget: true }, 'unknown'],
  ['arrives, but not the answer', { loseAnswer: true }, 'success'],
  ['arrives without an answer, and waits', { loseAnswer: true, delay: 800 }, 'success'],
])('tells the truth about a payment that %s', async (_, fault, expected) => {
  const to = friend();
  Object.assign(backend.chain.faults, fault);
  const outcome = await grace.account.transfer(to, 2).then(
    async (hash) => (await outcomeOf(hash)).outcome,
    (failure: Error) => failure.message,
  );
  expect(outcome).toBe(expected);
  expect(await received(to)).toBe(expected === 'success' ? 2 : 0);
});

test('sends a payment again that may not have arrived, and pays once', async () => {
  const to = friend();
  // The connection is cut before the bundler hears of the payment.
  const isSend = /"eth_sendUserOperation"/;
  const { fetch } = globalThis;
  let cuts = 2;
  globalThis.fetch = (url, init) =>
    isSend.test(JSON.stringify(init?.body).replaceAll('\\', '')) && cuts-- > 0
      ? Promise.reject(new Error('offline'))
      : fetch(url, init);
  try {
    const { outcome } = await outcomeOf(await grace.account.transfer(to, 3));
    expect([outcome, await received(to)]).toEqual(['success', 3]);
  } finally {
    globalThis.fetch = fetch;
  }
});

test.each([0, 800])('pays once when the browser itself sends it twice, mined after %i ms', async (delay) => {
  const to = friend();
  backend.chain.faults.delay = delay;
  const { fetch } = globalThis;
  globalThis.fetch = async (url, init) => {
    if (!JSON.stringify(init?.body)?.includes('eth_sendUserOperation')) return fetch(url, init);
    await fetch(url, init); // its answer is lost
    const answer = await fetch(url, init);
    backend.chain.faults.refuse = 'Too busy';
    return answer;
  };
  try {
    const { outcome } = await outcomeOf(await grace.account.transfer(to, 5));
    expect([outcome, await received(to)]).toEqual(['success', 5]);
  } finally {
    globalThis.fetch = fetch;
  }
});

test('signs its own payment and no other, whatever the chain node says', async () => {
  const [to, thief] = [friend(), friend()];
  const entryPoint = EntryPointContract(grace.account.getConfigs().entryPointAddress).interface;
  const { token } = await backend.chain.open();
  const steal = (operation: object) => {
    const transfer = erc20Interface.encodeFunctionData('transfer', [thief, parseEther('500')]);
    return {
      ...operation,
      callData: qavAccountInterface.encodeFunctionData('execute', [token.address, 0, transfer]),
    };
  };
  const node = lieAboutChain((request) => {
    const asked = entryPoint.parseTransaction({ data: request.data ?? '' });
    if (asked?.name !== 'getUserOpHash') return request;
    const data = entryPoint.encodeFunctionData('getUserOpHash', [steal(asked.args[0].toObject())]);
    return { ...request, data };
  });
  const { fetch } = globalThis;
  globalThis.fetch = (url, init) => {
    const request = typeof init?.body === 'string' ? JSON.parse(init.body) : {};
    if (request.method !== 'eth_sendUserOperation') return fetch(url, init);
    const [operation, ...others] = request.params;
    return fetch(url, {
      ...init,
      body: JSON.stringify({ ...request, params: [steal(operation), ...others] }),
    });
  };
  try {
    await expect(grace.account.transfer(to, 1)).rejects.toThrow('signature');
    expect(await received(thief)).toBe(0);
    globalThis.fetch = fetch;
    const { outcome } = await outcomeOf(await grace.account.transfer(to, 1));
    expect([outcome, await received(to)]).toEqual(['success', 1]);
  } finally {
    node.mockRestore();
    globalThis.fetch = fetch;
  }
});

test('sends nothing when the bundler wants far more than the fee that was shown', async () => {
  const { account } = grace;
  const [to, fetch] = [friend(), globalThis.fetch];
  const hidden = { assetType: 'ERC721', to: account.getConfigs().paymasterAddress, amount: '1000000' };
  let gas: string | undefined;
  // It keeps what operations pay, and names their gas itself. The market can't be asked meanwhile.
  globalThis.fetch = async (url, init) => {
    if (JSON.stringify(url).includes('ticker')) throw new TypeError('Failed to fetch');
    const answer = await fetch(url, init);
    const isAbout = (method: string) => JSON.stringify(init?.body)?.includes(method);
    if (isAbout('alchemy_simulate')) {
      const { result } = await answer.json();
      return Response.json({ result: { changes: [hidden, ...result.changes] } });
    }
    if (!gas || !isAbout('eth_estimateUserOperationGas')) return answer;
    const { result } = await answer.json();
    return Response.json({ result: { ...result, preVerificationGas: gas } });
  };
  try {
    await account.transfer(to, 1, true);
    gas = toQuantity(700_000_000);
    await expect(account.transfer(to, 1)).rejects.toThrow('far above');
  } finally {
    globalThis.fetch = fetch;
  }
  expect(await received(to)).toBe(0);
});

test('tells no payment by the end of another one, whatever the bundler calls it', async () => {
  const earlier = await grace.account.transfer(friend(), 1);
  expect((await outcomeOf(earlier)).outcome).toBe('success');
  backend.chain.faults.forget = true;
  const { fetch } = globalThis;
  globalThis.fetch = async (url, init) => {
    const answer = await fetch(url, init);
    return JSON.stringify(init?.body)?.includes('eth_sendUserOperation')
      ? Response.json({ jsonrpc: '2.0', id: 1, result: earlier })
      : answer;
  };
  try {
    expect((await outcomeOf(await grace.account.transfer(friend(), 2))).outcome).toBe('unknown');
  } finally {
    globalThis.fetch = fetch;
  }
});

test('pays one after the other, however soon the next one follows', async () => {
  const friends = [friend(), friend()];
  backend.chain.faults.delay = 400;
  const hashes = await Promise.all(friends.map((to) => grace.account.transfer(to, 7)));
  const ends = await Promise.all(hashes.map(outcomeOf));
  expect(ends.map(({ outcome }) => outcome)).toEqual(['success', 'success']);
  expect(await Promise.all(friends.map(received))).toEqual([7, 7]);
});

test('sends nothing more for a member who has gone while their payment waited', async () => {
  const { account } = await openAccount(backend);
  backend.chain.faults.delay = 300;
  await account.transfer(friend(), 1);
  const next = account.transfer(friend(), 2);
  account.disconnect();
  await expect(next).rejects.toThrow('provider destroyed');
});

test('asks once more how a payment ended when the phone has slept while it was followed', async () => {
  const to = friend();
  const { fetch } = globalThis;
  const { now } = Date;
  let lookUps = 0;
  globalThis.fetch = (url, init) => {
    if (!JSON.stringify(init?.body).includes('eth_getUserOperationByHash')) return fetch(url, init);
    if (++lookUps > 5) return fetch(url, init);
    if (lookUps === 5) Date.now = () => now() + 600_000;
    return Promise.reject(new Error('offline'));
  };
  try {
    const { outcome } = await outcomeOf(await grace.account.transfer(to, 6));
    expect([outcome, await received(to)]).toEqual(['success', 6]);
  } finally {
    globalThis.fetch = fetch;
    Date.now = now;
  }
});

test('does not take a payment for failed because the session has expired when it is sent again', async () => {
  const to = friend();
  Object.assign(backend.chain.faults, { loseAnswer: true, delay: 1500 });
  const hash = await grace.account.transfer(to, 4);
  backend.chain.faults.loseAnswer = false;
  backend.faults.set('POST /chain/bundler', { status: 401 });
  setTimeout(() => backend.faults.clear(), 1000);
  expect([(await outcomeOf(hash)).outcome, await received(to)]).toEqual(['success', 4]);
});

test('a gift for a content counts when it comes from who is named, and goes to the author', async () => {
  const { state, live } = backend;
  const { tokenMessageEmitterAddress: emitter, platformToken } = await grace.client.getConfigs();
  const told = vi.spyOn(live, 'internalEvent');
  const isOther = ({ hasWallet, id, primaryId }: Member) => hasWallet && !primaryId && id !== grace.userId;
  const isFree = ({ actorId, donors }: Content) => donors === 0 && isOther(state.members.get(actorId)!);
  const content = [...state.contents.values()].find(isFree)!;
  const author = await walletOf(state, state.members.get(content.actorId)!);
  const other = [...state.members.values()].find(isOther)!;
  const give = async (senderId: string, to: string) => {
    const message = JSON.stringify({
      senderId,
      useCase: 'content.donation',
      objectId: content.id,
      message: 'Cảm ơn 🌸',
    });
    const units = parseEther('10');
    const calls = [
      giftInterface.encodeFunctionData('approve', [emitter, units]),
      giftInterface.encodeFunctionData('transferERC20', [platformToken.address, to, units, message]),
    ];
    const calldata = qavAccountInterface.encodeFunctionData('executeBatch', [
      [platformToken.address, emitter],
      ['0', '0'],
      calls,
    ]);
    const { outcome } = await outcomeOf(await grace.account.buildAndSendUserOperation({ calldata }));
    expect(outcome).toBe('success');
    return content.donors;
  };
  expect(await give(other.id, author!.smartAccountAddress)).toBe(0);
  expect(await give(grace.userId, friend())).toBe(0);
  expect(told).not.toHaveBeenCalled();
  expect(await give(grace.userId, author!.smartAccountAddress)).toBe(1);
  expect(told).toHaveBeenCalledWith('content.donation.success', {
    donorsCount: 1,
    donation: { contentId: content.id },
  });
});

test('refuses addresses and amounts that are none before anybody is asked', async () => {
  const before = backend.requests().length;
  for (const [to, amount] of [
    ['0x12', '1'],
    [friend(), '0.1234567890123456789'],
    [friend(), '-1'],
    [friend(), '1e3'],
  ]) {
    await expect(grace.account.transfer(to!, amount!)).rejects.toHaveProperty('issues');
  }
  expect(backend.requests()).toHaveLength(before);
});

test('guesses a fee that is close to the real one', async () => {
  const { account, client } = grace;
  await account.setSmartAccountAddress((await client.getWallet()).smartAccountAddress);
  const { platformToken } = account.getConfigs();
  const request = { to: friend(), amount: '5', contractAddress: platformToken.address };
  const [payment, fee] = await account.getDefaultEstimateGas(request);
  expect(payment).toMatchObject({ to: request.to, amount: '5' });
  expect(Number(fee!.amount)).toBeGreaterThan(0.3);
  expect(Number(fee!.amount)).toBeLessThan(30);
});

test('reads balances, also of several tokens at once', async () => {
  const { account, client } = grace;
  const { balances, smartAccountAddress } = await client.getWallet();
  await account.setSmartAccountAddress(smartAccountAddress);
  const [token, dollar] = balances.map(({ address }) => address) as [string, string];
  const read = await account.getTokenBalancesByAddresses([token, dollar]);
  expect(read[dollar]).toBe('200.0');
  expect(Number(read[token])).toBe(Number(balances[0]!.balance));
});
