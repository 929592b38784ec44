// What the wallets of the seeded people hold when the chain begins.
import type { Kind } from '../chain/kinds.ts';
import type { Member } from './people.ts';

interface Holding {
  tokens?: number;
  dollars?: number;
  nfts?: (member: Member) => Partial<Record<Kind, string[]>>;
}

const ownNames = ({ username, fullname }: Member) => ({ ounft: [username], opnft: [fullname] });

/** By username. */
export const holdings: Record<string, Holding> = {
  'grace.okafor': { tokens: 5000, dollars: 200 },
  'uma.castell': { tokens: 2500, dollars: 40, nfts: ownNames },
  'vera.lund': { tokens: 150, nfts: ownNames },
  'wes.adair': { tokens: 120 },
};
