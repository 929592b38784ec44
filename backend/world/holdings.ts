// What the wallets of the seeded people hold when the chain begins.
import type { Kind } from '../chain/kinds.ts';
import type { Release } from '../chain/ledger.ts';
import type { Redemption } from '../chain/wallets.ts';

export interface Holding {
  tokens?: number;
  dollars?: number;
  /** Names, by the kind of NFT that stands for them. */
  nfts?: Partial<Record<Kind, string[]>>;
}

interface Beginning extends Holding {
  /** The NFTs of the member's own username and name are there, too. */
  ownsNames?: boolean;
  /** How far the redemption is, and what the next release is like. */
  redemption?: [state: Redemption['state'], release?: Release];
}

const places = ['harbour', 'meadow', 'lantern', 'river', 'orchard', 'summit', 'garden', 'island', 'valley'];
const names = ['quiet', 'golden', 'early', 'wild', 'paper'].flatMap((word) =>
  places.map((place) => `${word}.${place}`),
);

/** By username. */
export const holdings: Record<string, Beginning> = {
  'grace.okafor': {
    tokens: 5000,
    dollars: 200,
    nfts: { ounft: ['okafor.ceramics'] }, // of her second profile
    redemption: ['updating_wallet'],
  },
  'uma.castell': {
    tokens: 2500,
    dollars: 40,
    ownsNames: true,
    nfts: { ocnft: ['Castell Garden'], bunft: names.slice(0, 20), bpnft: names },
    redemption: ['confirmed_rate', 'due'],
  },
  'vera.lund': {
    tokens: 150,
    ownsNames: true,
    nfts: { ocnft: ['Paper Moon Stage'] },
    redemption: ['completed'],
  },
  'wes.adair': { tokens: 120, redemption: ['confirmed_wallet'] },
};
