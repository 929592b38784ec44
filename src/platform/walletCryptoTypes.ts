/** The device's own cryptography. */
export interface WalletCrypto {
  subtle: SubtleCrypto;
  randomBytes: (length: number) => Uint8Array;
  scrypt: (
    secret: Uint8Array,
    salt: Uint8Array,
    options: { N: number; r: number; p: number; maxmem: number },
    length: number,
  ) => Promise<Uint8Array>;
}
