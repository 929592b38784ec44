import { keccak_256 } from '@noble/hashes/sha3.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** Capital letters in an address are its checksum, which finds most slips. */
function withChecksum(digits: string) {
  const hash = bytesToHex(keccak_256(utf8ToBytes(digits)));
  return digits.replace(/[a-f]/g, (letter, place: number) =>
    hash[place]! >= '8' ? letter.toUpperCase() : letter,
  );
}

/** Whether something can be sent there. The same rule as the wallet's account has, without its code. */
export function validateAddress(address: string | undefined) {
  const digits = /^0x([\da-f]{40})$/i.exec(address ?? '')?.[1];
  if (!digits) return false;
  const isMixed = /[a-f]/.test(digits) && /[A-F]/.test(digits);
  return !isMixed || digits === withChecksum(digits.toLowerCase());
}
