import { type Wallet, walletOf } from '../../chain/wallets.ts';
import { type Call, me, number, refuse } from '../../http.ts';

/** Refused as the wallet service does: callers show the message as it is, or know it by heart. */
export const refuseWith = (message: string, status: 400 | 404 = 400) =>
  refuse(status, 'wallet.refused', { message });

/** The chain and the wallet of the member who asks. */
export async function held(c: Call) {
  const wallet: Wallet =
    (await walletOf(c.env.state, me(c))) ?? refuseWith('The wallet is not activated', 404);
  return { ...(await c.env.chain.open()), wallet };
}

/** A page of a list whose entries are read one by one. There is always a next page; the last one is empty. */
export async function page(c: Call, list: (() => Promise<unknown>)[]) {
  const [at, size] = [number(c, 'page', 1, Infinity) || 1, number(c, 'limit', 25) || 25];
  const shown = list.slice((at - 1) * size, at * size);
  return c.json({ list: await Promise.all(shown.map((read) => read())), meta: { nextPage: at + 1 } });
}
