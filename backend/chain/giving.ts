import { parseEther, parseUnits } from 'ethers';

import type { Holding } from '../world/holdings.ts';
import type { Chain } from './contracts.ts';
import type { Kind } from './kinds.ts';

/** The transactions that make an account hold something new. */
export function giving({ token, dollar, collections }: Chain, account: string, holding: Holding) {
  const { tokens = 0, dollars = 0, nfts = {} } = holding;
  return [
    ...(tokens ? [token.call('mint', account, parseEther(String(tokens)))] : []),
    ...(dollars ? [dollar.call('mint', account, parseUnits(String(dollars), 6))] : []),
    ...Object.entries(nfts).flatMap(([kind, names]) =>
      names.map((name) => collections[kind as Kind].call('mint', account, name, parseEther('100'))),
    ),
  ];
}
