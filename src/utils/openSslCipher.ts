import { cbc } from '@noble/ciphers/aes.js';
import { randomBytes } from '@noble/ciphers/utils.js';
import { md5 } from '@noble/hashes/legacy.js';

// The companion app reads and writes the same form, so it can't be a stronger one.
const mark = new TextEncoder().encode('Salted__');

const join = (...parts: Uint8Array[]) => {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    whole.set(part, offset);
    offset += part.length;
  }
  return whole;
};

/** 32 bytes of key and 16 of start value. */
function derive(passphrase: string, salt: Uint8Array) {
  const secret = join(new TextEncoder().encode(passphrase), salt);
  let block: Uint8Array = new Uint8Array();
  let derived: Uint8Array = new Uint8Array();
  while (derived.length < 48) {
    block = md5(join(block, secret));
    derived = join(derived, block);
  }
  return cbc(derived.subarray(0, 32), derived.subarray(32, 48));
}

export function encrypt(text: string, passphrase: string) {
  const salt = randomBytes(8);
  const sealed = derive(passphrase, salt).encrypt(new TextEncoder().encode(text));
  return btoa(Array.from(join(mark, salt, sealed), (byte) => String.fromCharCode(byte)).join(''));
}

/** Throws for a text that was sealed otherwise. */
export function decrypt(text: string, passphrase: string) {
  const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
  if (!mark.every((byte, place) => bytes[place] === byte)) throw new Error('Not a sealed text');
  const opened = derive(passphrase, bytes.subarray(8, 16)).decrypt(bytes.subarray(16));
  return new TextDecoder().decode(opened);
}
