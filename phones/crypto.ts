// The phones' own cryptography, which scripts there would be too slow for: Node has the same.
import {
  constants,
  createCipheriv,
  createDecipheriv,
  createPrivateKey,
  createPublicKey,
  generateKeyPair,
  type KeyObject,
  privateDecrypt,
  publicEncrypt,
  scrypt,
} from 'node:crypto';
import { promisify } from 'node:util';

import type { Module } from './native.ts';

type Bytes = ArrayBuffer | Uint8Array;
interface CipherArguments {
  isCipher: boolean;
  cipherType: string;
  cipherKey: Bytes;
  iv: Bytes;
  authTagLen?: number;
}

const read = (bytes: Bytes) => Buffer.from(new Uint8Array(bytes));
const der = (key: KeyObject) =>
  key.export(key.type === 'public' ? { type: 'spki', format: 'der' } : { type: 'pkcs8', format: 'der' });

const [secret, publicKind] = [0, 1]; // as the phones' module counts kinds of keys

/** Each call makes one object of its kind, as the phones' modules do. */
export function cryptoObjects({
  ArrayBuffer,
}: {
  ArrayBuffer: ArrayBufferConstructor;
}): Record<string, () => Module> {
  /** Scripts know the buffers of their own runtime only. */
  const give = (bytes: Uint8Array) => {
    const buffer = new ArrayBuffer(bytes.length);
    new Uint8Array(buffer).set(bytes);
    return buffer;
  };

  function KeyObjectHandle() {
    let bytes: Buffer;
    let key: KeyObject | undefined;
    return {
      get key() {
        return key;
      },
      init(kind: number, data: Bytes) {
        bytes = read(data);
        if (kind === secret) return true;
        const options = { key: bytes, format: 'der' } as const;
        key =
          kind === publicKind
            ? createPublicKey({ ...options, type: 'spki' })
            : createPrivateKey({ ...options, type: 'pkcs8' });
        return true;
      },
      exportKey: () => give(key ? der(key) : bytes),
      getAsymmetricKeyType: () => key!.asymmetricKeyType,
      getSymmetricKeySize: () => bytes.length,
      keyDetail: () => ({ modulusLength: 2048, publicExponent: 65_537 }),
    };
  }

  function RsaKeyPair() {
    let pair: { publicKey: KeyObject; privateKey: KeyObject };
    return {
      setModulusLength() {},
      setPublicExponent() {},
      setHashAlgorithm() {},
      async generateKeyPair() {
        pair = await promisify(generateKeyPair)('rsa', { modulusLength: 2048 });
      },
      getPublicKey: () => give(der(pair.publicKey)),
      getPrivateKey: () => give(der(pair.privateKey)),
    };
  }

  const padding = { padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' };
  const RsaCipher = () => ({
    encrypt: ({ key }: { key: KeyObject }, data: Bytes) =>
      give(publicEncrypt({ key, ...padding }, read(data))),
    decrypt: ({ key }: { key: KeyObject }, data: Bytes) =>
      give(privateDecrypt({ key, ...padding }, read(data))),
  });

  function createCipher({ isCipher, cipherType, cipherKey, iv, authTagLen }: CipherArguments) {
    const create = (isCipher ? createCipheriv : createDecipheriv) as typeof createCipheriv;
    const options = { authTagLength: authTagLen };
    const cipher = create(cipherType as 'aes-256-gcm', read(cipherKey), read(iv), options);
    return {
      update: (data: Bytes) => give(cipher.update(read(data))),
      final: () => give(cipher.final()),
      getAuthTag: () => give(cipher.getAuthTag()),
      setAuthTag(tag: Bytes) {
        (cipher as unknown as { setAuthTag: (tag: Buffer) => void }).setAuthTag(read(tag));
      },
    };
  }

  const derive = promisify<Buffer, Buffer, number, object, Buffer>(scrypt);
  const Scrypt = () => ({
    deriveKey: async (
      password: Bytes,
      salt: Bytes,
      N: number,
      r: number,
      p: number,
      maxmem: number,
      length: number,
    ) => give(await derive(read(password), read(salt), length, { N, r, p, maxmem })),
  });

  const Utils = () => ({
    stringToBuffer: (text: string, encoding: BufferEncoding) => give(Buffer.from(text, encoding)),
    bufferToString: (bytes: Bytes, encoding: BufferEncoding) => read(bytes).toString(encoding),
  });

  return { KeyObjectHandle, RsaKeyPair, RsaCipher, CipherFactory: () => ({ createCipher }), Scrypt, Utils };
}
