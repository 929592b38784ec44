import { afterAll, expect, test } from 'vitest';

import { signedInAs } from '../test/client.ts';
import { start } from './server.ts';

const backend = await start();
afterAll(backend.stop);
const as = (name: string) => signedInAs(backend, `${name}@example.com`);

test('members without a wallet need no chain', async () => {
  const ann = await as('ann');
  expect(await ann.get('/v1/wallet/')).toMatchObject({ status: 'not_activated', smartAccountAddress: '' });
  expect(await ann.get('/v1/wallet/platform/config')).toMatchObject({ platformToken: { decimal: 18 } });
  expect(backend.chain.isOpen()).toBe(false);
  await backend.chain.open(); // for the tests below
}, 60_000);

test('both profiles of a member have one wallet, and others see only its name', async () => {
  const [grace, wes] = await Promise.all([as('grace'), as('wes')]);
  const wallet = (await grace.get('/v1/wallet/')) as unknown as Record<string, string>;
  expect(wallet).toMatchObject({ status: 'activated', balances: [{ symbol: 'TVM' }, { balance: '200' }] });
  const who = await wes.get(`/v1/wallet/${wallet.smartAccountAddress}/user`);
  expect(who.data).toMatchObject({ fullname: 'Grace Okafor' });
  const stranger = await wes.get(`/v1/wallet/0x${'1'.repeat(40)}/user`);
  expect(stranger).toEqual({ status: 200, data: {} });
});

test('the gifts that a content shows are on the chain', async () => {
  const { accounts, contents, members, gifts } = backend.state;
  const { to: actorId, gift } = gifts.find(({ to }) => !members.get(to)!.primaryId)!;
  const { objectId } = gift!;
  const { donors } = contents.get(objectId)!;
  const author = await signedInAs(backend, accounts.get(members.get(actorId)!.accountId)!.email);
  const { data } = await author.get(`/v1/content/contents/${objectId}/donation/history?limit=50`);
  const given = gifts.filter((one) => one.gift?.objectId === objectId);
  expect(data.list).toHaveLength(donors);
  expect(Number(data.meta.metadata.totalAmount)).toBe(given.reduce((sum, { amount }) => sum + amount, 0));
  const wallet = (await author.get('/v1/wallet/')) as unknown as { smartAccountAddress: string };
  const creator = await author.get(`/v1/content/contents/${objectId}/donation/creator`);
  expect(creator.data).toEqual({ smartAccountAddress: wallet.smartAccountAddress });
});

test('a history has pages, and an empty one behind the last', async () => {
  const grace = await as('grace');
  const { balances } = (await grace.get('/v1/wallet/')) as unknown as { balances: { address: string }[] };
  const page = async (number: number) =>
    (await grace.get(
      `/v1/wallet/transactions/${balances[0]!.address}?page=${number}&limit=25`,
    )) as unknown as {
      list: { createdAt: number; amount: string }[];
      meta: object;
    };
  const pages = await Promise.all([1, 2, 3, 4].map(page));
  const all = pages.flatMap(({ list }) => list);
  expect(all.length).toBeGreaterThanOrEqual(60);
  expect(all).toEqual(all.toSorted((a, b) => b.createdAt - a.createdAt));
  expect(pages[3]).toEqual({ status: 200, list: [], meta: { nextPage: 5 } });
});

test('names come in pages, and belong to whoever holds them on the chain', async () => {
  const [uma, wes] = await Promise.all([as('uma'), as('wes')]);
  const list = async (one: typeof uma, query: string) => {
    const answer = await one.get(`/v1/wallet/nft?limit=20&${query}`);
    return (answer as unknown as { list: { value: string; type: string }[] }).list;
  };
  const names = (page: number) => list(uma, `type=ENFT&entity=PERSONAL_NAME&page=${page}`);
  const pages = await Promise.all([1, 2, 3, 4].map(names));
  expect(pages.map(({ length }) => length)).toEqual([20, 20, 5, 0]);
  expect(await list(uma, 'type=ONFT&entity=USERNAME')).toMatchObject([
    { value: 'uma.castell', type: 'ounft' },
  ]);
  expect(await list(wes, 'type=ONFT&entity=USERNAME')).toEqual([]);
  const [ofCommunity] = await list(await as('vera'), 'type=ONFT&entity=COMMUNITY_NAME');
  expect(ofCommunity).toMatchObject({
    value: 'Paper Moon Stage',
    idOfCommunity: expect.any(String) as string,
  });
});

test('the price follows those who trade', async () => {
  const wes = await as('wes');
  const token = async () => {
    const { balances } = (await wes.get('/v1/wallet/')) as unknown as {
      balances: { balance: string; usdPrice: number }[];
    };
    return balances[0]!;
  };
  expect(await token()).toMatchObject({ balance: '120', usdPrice: 0.068 });
  const { trade } = await backend.chain.open();
  await trade(50_000);
  expect((await token()).usdPrice).toBeLessThan(0.065);
  await trade(-100_000);
  expect((await token()).usdPrice).toBeGreaterThan(0.07);
});
