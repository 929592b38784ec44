// Whose wallet is whose. A wallet belongs to a member's main profile; its address says nothing about the chain's
// state, so all of this works while the chain is not running.
import { createECDH, createHash } from 'node:crypto';
import { setImmediate } from 'node:timers/promises';

import type { Member, State } from '../state.ts';
import { addresses } from './addresses.ts';
import { word } from './encode.ts';

export interface Claim {
  claimedBalance: number;
  createdAt: string;
  dayStreak: number;
}

export interface Redemption {
  /** Missing until the member is registered. */
  state?:
    | 'updating_wallet'
    | 'confirmed_wallet'
    | 'completed'
    | 'in_queued'
    | 'in_queued_error'
    | 'confirmed_rate';
  vouchers: { address: string; balance: number }[];
  /** Percent of the vouchers that are released each week. */
  rate: number;
  totalMedal: number;
  redemptionAddress?: string;
}

export interface Wallet {
  userId: string;
  /** Of the key that the member's shards make up. */
  address: string;
  /** The account that this key signs for. */
  smartAccountAddress: string;
  createdAt: number;
  /** The newest first. */
  claims: Claim[];
  redemption: Redemption;
  /** Where the released tokens go. */
  receiver?: string;
  /** Texts that prove an outside wallet, by its address. */
  challenges: Map<string, string>;
  /** For new NFTs, by kind and name. */
  requests: Map<string, object>;
}

type World = Pick<State, 'members' | 'wallets' | 'now'>;

/** The key of a wallet that the world begins with. Its owner's shards make up the same one. */
export const ownerKeyOf = (memberId: string) =>
  `0x${createHash('sha256').update(`wallet of ${memberId}`).digest('hex')}`;

/** As `computeAddress` of ethers, ten times faster: lookups go through all wallets. */
async function addressOf(key: string) {
  const { getAddress, keccak256 } = await import('ethers');
  const curve = createECDH('secp256k1');
  curve.setPrivateKey(key.slice(2), 'hex');
  return getAddress(`0x${keccak256(curve.getPublicKey().subarray(1)).slice(26)}`);
}

/** The member whom a profile's wallet belongs to. */
export const mainProfile = ({ members }: Pick<State, 'members'>, { id, primaryId }: Member) =>
  members.get(primaryId ?? id)!;

/** Of the clones that the factory makes, by which their addresses differ from those of others. */
let cloneHash: string | undefined;

/** The account's address, as the factory works it out: that of a clone, made by the factory for this owner. */
async function accountOf(owner: string) {
  const { getAddress, getCreateAddress, keccak256 } = await import('ethers');
  const implementation = () => getCreateAddress({ from: addresses.factory, nonce: 1 }).slice(2);
  cloneHash ??= keccak256(
    `0x3d602d80600a3d3981f3363d3d373d3d3d363d73${implementation()}5af43d82803e903d91602b57fd5bf3`,
  );
  const salt = keccak256(`0x${word(owner)}${word(0)}`);
  const made = keccak256(`0xff${addresses.factory.slice(2)}${salt.slice(2)}${cloneHash.slice(2)}`);
  return getAddress(`0x${made.slice(26)}`);
}

async function create({ wallets }: World, { id, isVerified }: Member, address: string, createdAt: number) {
  const smartAccountAddress = await accountOf(address);
  const wallet: Wallet = {
    userId: id,
    address,
    smartAccountAddress,
    createdAt,
    claims: [],
    redemption: { state: isVerified ? 'updating_wallet' : undefined, vouchers: [], rate: 3, totalMedal: 2 },
    challenges: new Map(),
    requests: new Map(),
  };
  if (!wallets.has(id)) wallets.set(id, wallet);
  return wallets.get(id)!;
}

/** Opens the wallet of a member who has just stored the shards of a key. Once it is open, its address stays. */
export async function activate(state: World, member: Member, address: string) {
  const owner = mainProfile(state, member);
  const wallet = await create(state, owner, address, state.now());
  owner.hasWallet = true;
  return wallet;
}

/** A member's wallet, if there is one. Those that the world begins with are made when somebody first asks. */
export async function walletOf(state: World, member: Member): Promise<Wallet | undefined> {
  const owner = mainProfile(state, member);
  const known = state.wallets.get(owner.id);
  if (known || !owner.hasWallet) return known;
  return create(state, owner, await addressOf(ownerKeyOf(owner.id)), owner.createdAt + 86_400_000);
}

/** Whose account lies at an address. */
export async function ownerOf(state: World, address: string) {
  const { members, wallets } = state;
  const unseen = [...members.values()].filter(({ id, hasWallet, primaryId }) => {
    return hasWallet && !primaryId && !wallets.has(id);
  });
  for (const member of unseen) {
    await walletOf(state, member);
    await setImmediate(); // a key takes its time: others are answered meanwhile
  }
  const wanted = address.toLowerCase();
  const found = [...wallets.values()].find((one) => one.smartAccountAddress.toLowerCase() === wanted);
  return found && members.get(found.userId);
}
