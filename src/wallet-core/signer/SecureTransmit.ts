import { getEnv } from '../../config/env';
import { walletCrypto } from '../../platform/walletCrypto';
import { fromBase64, join, toBase64, toBytes, toHex, toText } from './bytes';

/** What goes over the line in place of a request's body, or an answer's. All are base64. */
export interface SecureEnvelope {
  /** The key of `data`, encrypted for whoever reads it. */
  k: string;
  iv: string;
  /** The sender's own key, for the answer. */
  cpk: string;
  /** Proves that `data` is as it was written. */
  at: string;
  data: string;
}

const rsa = { name: 'RSA-OAEP', hash: 'SHA-256' };
const tagLength = 16;

/** Encrypts what is sent to the wallet service's keeper of shards, and decrypts what it answers. */
export class SecureTransmit {
  private readonly crypto = walletCrypto;

  async encryptRequest(
    value: unknown,
    { clientPublicKey, serverPublicKey }: { clientPublicKey: CryptoKey; serverPublicKey: CryptoKey },
  ): Promise<SecureEnvelope> {
    const { subtle, randomBytes } = this.crypto;
    const [rawKey, iv] = [randomBytes(32), randomBytes(16)].map((bytes) => new Uint8Array(bytes)) as [
      Uint8Array<ArrayBuffer>,
      Uint8Array<ArrayBuffer>,
    ];
    const key = await subtle.importKey('raw', rawKey, 'AES-GCM', false, ['encrypt']);
    const plain = toBytes(JSON.stringify(value));
    const sealed = new Uint8Array(await subtle.encrypt({ name: 'AES-GCM', iv }, key, plain));
    return {
      k: toBase64(await subtle.encrypt(rsa, serverPublicKey, rawKey)),
      iv: toBase64(iv),
      cpk: toBase64(toBytes(await this._exportPublicKey(clientPublicKey))),
      at: toBase64(sealed.slice(-tagLength)),
      data: toBase64(sealed.slice(0, -tagLength)),
    };
  }

  async decryptResponse<Value>(envelope: Omit<SecureEnvelope, 'cpk'>, privateKey: CryptoKey): Promise<Value> {
    const { subtle } = this.crypto;
    const unwrapped = await subtle.decrypt(rsa, privateKey, fromBase64(envelope.k));
    // Unlike a request's, the key of an answer is wrapped as text.
    const key = await subtle.importKey('raw', fromBase64(toText(unwrapped)), 'AES-GCM', false, ['decrypt']);
    const sealed = join(fromBase64(envelope.data), fromBase64(envelope.at));
    const plain = await subtle.decrypt({ name: 'AES-GCM', iv: fromBase64(envelope.iv) }, key, sealed);
    return JSON.parse(toText(plain)) as Value;
  }

  /** For one request and its answer. */
  generateKeys() {
    const algorithm = { ...rsa, modulusLength: 2048, publicExponent: Uint8Array.of(1, 0, 1) };
    return this.crypto.subtle.generateKey(algorithm, true, ['encrypt', 'decrypt']);
  }

  /** Reads the service's key: the base64 of a PEM text. */
  async importPublicKeyPem(served: string) {
    const lines = toText(fromBase64(served)).split('\n');
    const der = fromBase64(lines.filter((line) => !line.startsWith('-----')).join(''));
    const known = getEnv('WALLET_KEY_FINGERPRINT');
    if (known) {
      const digest = toHex(new Uint8Array(await this.crypto.subtle.digest('SHA-256', der)));
      if (digest !== known.toLowerCase())
        throw new Error('The wallet service shows another key than it should');
    }
    return this.crypto.subtle.importKey('spki', der, rsa, false, ['encrypt']);
  }

  async _exportPublicKey(key: CryptoKey) {
    const text = toBase64((await this.crypto.subtle.exportKey('spki', key)) as ArrayBuffer);
    return ['-----BEGIN PUBLIC KEY-----', ...(text.match(/.{1,64}/g) ?? []), '-----END PUBLIC KEY-----'].join(
      '\n',
    );
  }
}

let shared: SecureTransmit | undefined;
export const getSecureTransmit = () => (shared ??= new SecureTransmit());
