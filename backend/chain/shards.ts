// What the wallet service keeps of a member's key: a shard it can read, one it can't, and hashes.
import { createHash, scrypt, webcrypto } from 'node:crypto';
import { promisify } from 'node:util';

import { hash } from 'bcryptjs';

import { shardCipher, splitKey } from '../../src/wallet-core/signer/shards.ts';
import type { Member, State } from '../state.ts';
import { walletPassword, recoveryKey } from '../world/people.ts';
import { mainProfile, ownerKeyOf } from './wallets.ts';

export interface StoredShards {
  serverShard?: string;
  encryptedRecoveryShare?: string;
  encryptedRecoveryCode?: string;
  hashedRecoveryCode?: string;
  hashedPassword?: string;
}

const derive = promisify<Uint8Array, Uint8Array, number, object, Buffer>(scrypt);
const { encryptShard } = shardCipher({
  subtle: webcrypto.subtle as SubtleCrypto,
  randomBytes: (length) => webcrypto.getRandomValues(new Uint8Array(length)),
  scrypt: (secret, salt, options, length) => derive(secret, salt, length, options),
});

function split(memberId: string) {
  const slope = createHash('sha256').update(`line of ${memberId}`).digest('hex');
  return splitKey(BigInt(ownerKeyOf(memberId)), BigInt(`0x${slope}`));
}

/** What the device keeps on which such a wallet was made. */
export const deviceEntryOf = (memberId: string) => encryptShard(split(memberId)[0]!, walletPassword);

/** The shards of a wallet that the world begins with: as if its owner had made it on a device that is lost. */
async function firstShards(memberId: string): Promise<StoredShards> {
  const [, serverShard, recoveryShard] = split(memberId);
  const [encryptedRecoveryShare, encryptedRecoveryCode, hashedRecoveryCode, hashedPassword] =
    await Promise.all([
      encryptShard(recoveryShard, recoveryKey),
      encryptShard(recoveryKey, walletPassword),
      hash(recoveryKey, 10),
      hash(walletPassword, 10),
    ]);
  return { serverShard, encryptedRecoveryShare, encryptedRecoveryCode, hashedRecoveryCode, hashedPassword };
}

export async function shardsOf(state: State, member: Member): Promise<StoredShards> {
  const { id, hasWallet } = mainProfile(state, member);
  const known = state.shards.get(id);
  if (known || !hasWallet) return known ?? {};
  const made = await firstShards(id);
  if (!state.shards.has(id)) state.shards.set(id, made);
  return state.shards.get(id)!;
}
