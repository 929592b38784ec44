// What happened on the chain before today.
import { parseEther, parseUnits } from 'ethers';

import type { Member, State } from '../state.ts';
import { holdings } from '../world/holdings.ts';
import type { Chain } from './contracts.ts';
import type { Kind } from './kinds.ts';
import { walletOf } from './wallets.ts';

const day = 86_400;

/** In seconds. */
export const firstDay = ({ startedFrom }: State) => Math.floor(startedFrom / 1000) - 60 * day;

/** Gives members what they begin with. */
export async function fill({ token, dollar, collections, transactAll }: Chain, state: State) {
  const byName = new Map<string, Member>([...state.members.values()].map((one) => [one.username, one]));
  const steps = [];
  for (const [username, { tokens = 0, dollars = 0, nfts }] of Object.entries(holdings)) {
    const member = byName.get(username)!;
    const { smartAccountAddress: account } = (await walletOf(state, member))!;
    steps.push(token.call('mint', account, parseEther(String(tokens))));
    steps.push(dollar.call('mint', account, parseUnits(String(dollars), 6)));
    for (const [kind, names] of Object.entries(nfts?.(member) ?? {})) {
      const collection = collections[kind as Kind];
      steps.push(...names.map((name) => collection.call('mint', account, name, parseEther('100'))));
    }
  }
  await transactAll(steps);
}
