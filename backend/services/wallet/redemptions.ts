// Members prove outside wallets with their vouchers, agree to a rate, and are paid week by week by a contract.
import { randomUUID } from 'node:crypto';

import type { Redemption, Wallet } from '../../chain/wallets.ts';
import { body, type Call, routes } from '../../http.ts';
import { held, refuseWith } from './records.ts';

const mostVouchers = 3;
const rateMessage = 'Sign this message to confirm the redemption rate';

/** The address in a request's body, written as the chain does. */
async function read(c: Call) {
  const { getAddress, isAddress } = await import('ethers');
  const { publicAddress, signature } = await body<{ publicAddress: string; signature: string }>(c);
  if (!isAddress(publicAddress)) return refuseWith('Invalid address');
  return { address: getAddress(publicAddress), signature };
}

async function requireSigned(text = '', signature = '', address: string) {
  const { verifyMessage } = await import('ethers');
  try {
    if (text && verifyMessage(text, signature) === address) return;
  } catch {
    // no signature at all
  }
  refuseWith('Invalid signature');
}

function requireState({ redemption }: Wallet, state: Redemption['state']) {
  if (redemption.state !== state) refuseWith(`The redemption is not in the state ${state}`);
}

const totalOf = ({ vouchers }: Redemption) => vouchers.reduce((sum, { balance }) => sum + balance, 0);

/** Whether another member receives tokens there. */
const isTaken = (c: Call, address: string, wallet: Wallet) =>
  [...c.env.state.wallets.values()].some(
    (other) => other !== wallet && [other.smartAccountAddress, other.receiver].includes(address),
  );

export const redemptions = routes();
redemptions.get('/', async (c) => {
  const { redemption } = (await held(c)).wallet;
  return c.json({ ...redemption, totalAmount: totalOf(redemption) });
});
redemptions.post('/find-challenge', async (c) => {
  const { wallet } = await held(c);
  const { address } = await read(c);
  const signMessage = `Link the wallet ${address} for the redemption: ${randomUUID()}`;
  wallet.challenges.set(address, signMessage);
  return c.json({ signMessage });
});
redemptions.post('/add-address', async (c) => {
  const { wallet } = await held(c);
  const { address, signature } = await read(c);
  requireState(wallet, 'updating_wallet');
  await requireSigned(wallet.challenges.get(address), signature, address);
  const linked = [...c.env.state.wallets.values()].flatMap(({ redemption }) => redemption.vouchers);
  if (linked.some((voucher) => voucher.address === address)) refuseWith('Voucher adress is already in use');
  if (wallet.redemption.vouchers.length === mostVouchers) refuseWith('No more wallets can be linked');
  wallet.redemption.vouchers.push({ address, balance: 10_000 });
  return c.json({});
});
redemptions.post('/delete-address', async (c) => {
  const { wallet } = await held(c);
  const { address } = await read(c);
  requireState(wallet, 'updating_wallet');
  wallet.redemption.vouchers = wallet.redemption.vouchers.filter((voucher) => voucher.address !== address);
  return c.json({});
});
redemptions.post('/confirm-wallet', async (c) => {
  const { wallet } = await held(c);
  requireState(wallet, 'updating_wallet');
  wallet.redemption.state = 'confirmed_wallet'; // the platform's approval then makes it 'completed'
  return c.json({});
});
redemptions.post('/check-receive-address', async (c) => {
  const { wallet } = await held(c);
  const { address } = await read(c);
  return c.json({ exits: isTaken(c, address, wallet) });
});
redemptions.post('/confirm-rate', async (c) => {
  const { wallet, ...chain } = await held(c);
  const { address, signature } = await read(c);
  requireState(wallet, 'completed');
  await requireSigned(rateMessage, signature, wallet.address);
  if (isTaken(c, address, wallet)) refuseWith('address is already in use');
  wallet.redemption.state = 'in_queued';
  wallet.receiver = address;
  await chain.vest(wallet); // the first release is due at once
  return c.json({});
});
