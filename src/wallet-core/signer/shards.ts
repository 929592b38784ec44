// Splits the wallet's key into three shards of which any two make it up again, and encrypts what has to be stored. The
// local backend runs this module as well, so it names the file that it imports.
import type { WalletCrypto } from '../../platform/walletCryptoTypes';
import { fromBase64, join, toBase64, toBytes, toHex, toText } from './bytes.ts';

/** Of the curve whose points the chain's keys stand for. */
const order = 0xffff_ffff_ffff_ffff_ffff_ffff_ffff_fffe_baae_dce6_af48_a03b_bfd2_5e8c_d036_4141n;
const mod = (value: bigint) => ((value % order) + order) % order;

function inverse(value: bigint) {
  let [a, b, x, y] = [mod(value), order, 1n, 0n];
  while (b) {
    const quotient = a / b;
    [a, b, x, y] = [b, a - quotient * b, y, x - quotient * y];
  }
  return mod(x);
}

/** Any number below the order, but 0. Half as many bytes again make all of them equally likely. */
export const randomNumber = (randomBytes: WalletCrypto['randomBytes']) =>
  (BigInt(`0x${toHex(randomBytes(48))}`) % (order - 1n)) + 1n;

export const keyText = (key: bigint) => `0x${key.toString(16).padStart(64, '0')}`;

// The key is where a straight line crosses 0. One point of the line says nothing about it, two say all.
const shardText = (place: bigint, height: bigint) => `${place}-${height.toString(16)}`;
function pointOf(shard: string): [place: bigint, height: bigint] {
  const [place, height] = shard.split('-');
  if (!place || !height) throw new Error('Not a shard');
  return [BigInt(place), BigInt(`0x${height}`)];
}
function heightAt(place: bigint, shards: readonly [string, string]) {
  const [[x1, y1], [x2, y2]] = [pointOf(shards[0]), pointOf(shards[1])];
  return mod(y1 + (y2 - y1) * inverse(x2 - x1) * (place - x1));
}

/** The shards of the device, the server and the recovery. */
export const splitKey = (key: bigint, slope: bigint) =>
  [1n, 2n, 3n].map((place) => shardText(place, mod(key + slope * place))) as [string, string, string];

export const reconstructPrivateKey = (shards: readonly [string, string]) => keyText(heightAt(0n, shards));

/** A shard for another device. */
export const generateNewShard = (shards: readonly [string, string]) => shardText(1n, heightAt(1n, shards));

// 32 MB for each guess
const cost = { N: 2 ** 15, r: 8, p: 1, maxmem: 2 ** 26 };
const version = 1;
const [saltLength, ivLength] = [16, 12];

/** The password is another one, or the text is damaged. */
export class WrongPasswordError extends Error {}

/** Encrypts texts with a password. */
export function shardCipher({ subtle, randomBytes, scrypt }: WalletCrypto) {
  const keyFor = async (secret: string, salt: Uint8Array, usage: 'encrypt' | 'decrypt') => {
    const key = await scrypt(toBytes(secret.normalize('NFKC')), salt, cost, 32);
    return subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, [usage]);
  };
  return {
    encryptShard: async (text: string, secret: string) => {
      const [salt, iv] = [randomBytes(saltLength), randomBytes(ivLength) as Uint8Array<ArrayBuffer>];
      const key = await keyFor(secret, salt, 'encrypt');
      const sealed = await subtle.encrypt({ name: 'AES-GCM', iv }, key, toBytes(text));
      return toBase64(join(Uint8Array.of(version), salt, iv, new Uint8Array(sealed)));
    },
    decryptShard: async (sealed: string, secret: string) => {
      const bytes = fromBase64(sealed);
      if (bytes[0] !== version) throw new Error('Encrypted by a newer version');
      const salt = bytes.slice(1, 1 + saltLength);
      const iv = bytes.slice(1 + saltLength, 1 + saltLength + ivLength);
      const key = await keyFor(secret, salt, 'decrypt');
      // What fails before this says nothing about the password, such as too little memory for the key.
      const text = await subtle
        .decrypt({ name: 'AES-GCM', iv }, key, bytes.slice(1 + saltLength + ivLength))
        .catch(() => {
          throw new WrongPasswordError('Wrong password');
        });
      return toText(text);
    },
  };
}
