import { afterAll, expect, test } from 'vitest';

import { start } from './server.ts';
import { signedInAs } from '../test/client.ts';

const backend = await start();
afterAll(backend.stop);
const as = (name: string) => signedInAs(backend, `${name}@example.com`);

test('members without a wallet need no chain', async () => {
  const ann = await as('ann');
  expect(await ann.get('/v1/wallet/')).toMatchObject({ status: 'not_activated', smartAccountAddress: '' });
  expect(await ann.get('/v1/wallet/platform/config')).toMatchObject({ platformToken: { decimal: 18 } });
  expect(backend.chain.isOpen()).toBe(false);
});

test('both profiles of a member have one wallet, and others see only its name', async () => {
  const [grace, wes] = await Promise.all([as('grace'), as('wes')]);
  const wallet = (await grace.get('/v1/wallet/')) as unknown as Record<string, string>;
  expect(wallet).toMatchObject({ status: 'activated', balances: [{ symbol: 'TVM' }, { balance: '200' }] });
  const who = await wes.get(`/v1/wallet/${wallet.smartAccountAddress}/user`);
  expect(who.data).toMatchObject({ fullname: 'Grace Okafor' });
  const stranger = await wes.get(`/v1/wallet/0x${'1'.repeat(40)}/user`);
  expect(stranger).toEqual({ status: 200, data: {} });
});
