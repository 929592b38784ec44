// Where devices leave shards of their wallets' keys. Bodies and answers travel encrypted.
import {
  constants,
  createCipheriv,
  createDecipheriv,
  createPublicKey,
  generateKeyPair,
  type KeyObject,
  privateDecrypt,
  publicEncrypt,
  randomBytes,
} from 'node:crypto';
import { promisify } from 'node:util';

import { type StoredShards, shardsOf } from '../../chain/shards.ts';
import { activate, mainProfile } from '../../chain/wallets.ts';
import { body, type Call, me, refuse, routes } from '../../http.ts';

interface Envelope {
  k: string;
  iv: string;
  cpk: string;
  at: string;
  data: string;
}
interface Selection {
  encrypted?: Record<string, { toRetrieve?: boolean }>;
  hashed?: Record<string, { toRetrieve?: boolean }>;
}
interface Stored {
  user?: { localAddress?: string };
  wallet?: {
    sm?: { serverShard?: string };
    encrypted?: { recoveryCode?: string; recoveryShard?: string };
    hashed?: { recoveryCode?: string; password?: string };
  };
}

type Keys = { publicKey: KeyObject; privateKey: KeyObject };
let keys: Promise<Keys> | undefined;
const ownKeys = () => (keys ??= promisify(generateKeyPair)('rsa', { modulusLength: 2048 }) as Promise<Keys>);

const padding = { padding: constants.RSA_PKCS1_OAEP_PADDING, oaepHash: 'sha256' };
const bytes = (text?: string) => Buffer.from(text ?? '', 'base64');

/** Reads a body, and remembers for whom the answer has to be encrypted. */
async function open<Body>(c: Call): Promise<{ sent: Body; clientKey: KeyObject }> {
  const { k, iv, cpk, at, data } = await body<Envelope>(c);
  const { privateKey } = await ownKeys();
  try {
    const key = privateDecrypt({ key: privateKey, ...padding }, bytes(k));
    const decipher = createDecipheriv('aes-256-gcm', key, bytes(iv), { authTagLength: 16 });
    decipher.setAuthTag(bytes(at));
    const text = Buffer.concat([decipher.update(bytes(data)), decipher.final()]).toString();
    // It is text that holds JSON, written as JSON itself.
    return {
      sent: JSON.parse(JSON.parse(text) as string) as Body,
      clientKey: createPublicKey(String(bytes(cpk))),
    };
  } catch {
    return refuse(400, 'api.validation_error');
  }
}

function seal(c: Call, clientKey: KeyObject, answer: object) {
  const [key, iv] = [randomBytes(32), randomBytes(16)];
  const cipher = createCipheriv('aes-256-gcm', key, iv);
  const data = Buffer.concat([cipher.update(JSON.stringify(answer)), cipher.final()]);
  const k = publicEncrypt({ key: clientKey, ...padding }, Buffer.from(key.toString('base64')));
  const envelope = { k, iv, at: cipher.getAuthTag(), data };
  return c.json(
    Object.fromEntries(Object.entries(envelope).map(([name, part]) => [name, part.toString('base64')])),
  );
}

export const signers = routes();

signers.get('/platform/puk', async (c) => {
  const { publicKey } = await ownKeys();
  return c.text(Buffer.from(publicKey.export({ type: 'spki', format: 'pem' })).toString('base64'));
});

signers.post('/signers', async (c) => {
  const { sent, clientKey } = await open<Selection>(c);
  const kept = await shardsOf(c.env.state, me(c));
  const { encrypted = {}, hashed = {} } = sent;
  return seal(c, clientKey, {
    serverShard: encrypted.serverShard?.toRetrieve && kept.serverShard,
    encryptedRecoveryShare: encrypted.recoveryShare?.toRetrieve && kept.encryptedRecoveryShare,
    encryptedRecoveryCode: encrypted.recoveryCode?.toRetrieve && kept.encryptedRecoveryCode,
    hashedRecoveryCode: hashed.recoveryCode?.toRetrieve && kept.hashedRecoveryCode,
    hashedPassword: hashed.password?.toRetrieve && kept.hashedPassword,
  } satisfies Record<keyof StoredShards, unknown>);
});

/** Nonces of stores that were done: whoever got no answer sends the same again. */
const done = new Set<string>();

signers.put('/signers', async (c) => {
  const { sent, clientKey } = await open<Stored>(c);
  const { state } = c.env;
  const nonce = c.req.header('x-session-nonce');
  if (!nonce) refuse(400, 'api.validation_error');
  if (done.has(nonce)) return seal(c, clientKey, {});

  const { user, wallet: { sm, encrypted, hashed } = {} } = sent;
  const { id, hasWallet } = mainProfile(state, me(c));
  // A wallet gets its key once. Afterwards only its password changes.
  if (Boolean(hasWallet) === Boolean(user?.localAddress)) refuse(400, 'api.validation_error');
  const changes: StoredShards = {
    serverShard: sm?.serverShard,
    encryptedRecoveryShare: encrypted?.recoveryShard,
    encryptedRecoveryCode: encrypted?.recoveryCode,
    hashedRecoveryCode: hashed?.recoveryCode,
    hashedPassword: hashed?.password,
  };
  const given = Object.fromEntries(Object.entries(changes).filter(([, value]) => value !== undefined));
  state.shards.set(id, { ...(await shardsOf(state, me(c))), ...given });
  if (user?.localAddress) await activate(state, me(c), user.localAddress);
  done.add(nonce);
  return seal(c, clientKey, {});
});
