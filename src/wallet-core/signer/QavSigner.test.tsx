import { verifyMessage } from 'ethers';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { deviceEntryOf } from '../../../backend/chain/shards.ts';
import { recoveryKey, walletPassword } from '../../../backend/world/people.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { compare } from '../../platform/bcrypt';
import { walletCrypto } from '../../platform/walletCrypto';
import { currentSession } from '../../store/session/authController';
import { deviceShards } from './deviceShards';
import { createQavSigner, sealOf } from './QavSigner';
import { shardCipher } from './shards';

vi.mock('../../platform/bcrypt', { spy: true });

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
});
afterEach(() => backend.faults.clear());
afterAll(() => backend.stop());

const refreshSession = vi.fn<() => Promise<string>>(() => Promise.resolve(currentSession()!.idToken));

async function openSigner(email: string) {
  const userId = await signInAs(email);
  deviceShards.remove(userId);
  const signer = createQavSigner({
    url: `${backend.url}/v1/wallet`,
    maxRetries: 3,
    retryDelay: 10,
    requestTimeout: 3000,
    refreshSession,
  });
  signer.startSession(currentSession()!.idToken);
  return { signer, userId };
}

/** As on another device, whose own shard is kept apart from this one's. */
async function elsewhere(userId: string, act: () => Promise<void>) {
  const here = deviceShards.get(userId);
  deviceShards.remove(userId);
  await act();
  if (here) deviceShards.set(userId, here);
  else deviceShards.remove(userId);
}

test('a new wallet opens with its password alone, signs, and shows its recovery key', async () => {
  const { signer, userId } = await openSigner('ann@example.com');
  const code = signer.generateRecoveryCode();
  expect(code).toMatch(/^[@#$%&*?!][\w@#$%&*?!]{31}$/);
  await signer.init('Secret-1', code);
  const { address, status } = await signer.getWalletInfo();
  expect([status, await signer.getAddress()]).toEqual(['activated', null]);

  await expect(signer.login({ userId, password: 'Secret-2' })).rejects.toMatchObject({
    id: 'invalid_password_error',
  });
  await signer.login({ userId, password: 'Secret-1' });
  expect(await signer.getAddress()).toBe(address);
  expect(verifyMessage('Thanks', await signer.signMessage('Thanks'))).toBe(address);
  expect(await signer.retrieveRecoveryCode('Secret-1')).toBe(code);
  await signer.logout();
  await expect(signer.signMessage('Thanks')).rejects.toThrow('locked');
  await expect(signer.init('Secret-1', code)).rejects.toMatchObject({
    id: 'wallet_has_been_initialized_error',
  });

  // The service learns neither the password nor the recovery key, nor two shards that it could read.
  const kept = JSON.stringify(backend.state.shards.get(userId));
  for (const secret of ['Secret-1', code]) expect(kept).not.toContain(secret);
  expect(kept.match(/"\d-[\da-f]+"/g)).toHaveLength(1);
}, 60_000);

test('other devices get back in with the recovery key after the password has changed', async () => {
  const { signer, userId } = await openSigner('grace@example.com');
  const { address } = await signer.getWalletInfo();
  await expect(signer.login({ userId, password: walletPassword })).rejects.toMatchObject({
    id: 'missing_device_shard_error',
  });
  const setUp = (recoveryCode: string, password: string) =>
    signer.setupForNewDevice({ userId, recoveryCode, password });
  await expect(setUp('#wrong', 'wrong')).rejects.toMatchObject({ id: 'invalid_recovery_code_error' });
  await expect(setUp(recoveryKey, 'wrong')).rejects.toMatchObject({ id: 'invalid_password_error' });
  await setUp(recoveryKey, walletPassword);
  await expect(setUp(recoveryKey, walletPassword)).rejects.toThrow('No setup required.');

  await elsewhere(userId, async () => {
    await setUp(recoveryKey, walletPassword);
    await signer.changePassword(walletPassword, 'Changed-1');
  });
  await expect(signer.login({ userId, password: 'Changed-1' })).rejects.toMatchObject({
    id: 'missing_device_shard_error',
  });
  await setUp(recoveryKey, 'Changed-1');
  await signer.login({ userId, password: 'Changed-1' });
  expect(await signer.getAddress()).toBe(address);

  // Whoever forgot the password sets another with the recovery key.
  await expect(signer.resetPassword('#wrong')).rejects.toMatchObject({ id: 'invalid_recovery_code_error' });
  await (
    await signer.resetPassword(recoveryKey)
  )('Changed-2');
  await signer.login({ userId, password: 'Changed-2' });
  expect(await signer.getAddress()).toBe(address);
}, 60_000);

test('a device compares a password with its hash once, and its own shard proves it from then on', async () => {
  const { signer, userId } = await openSigner('uma@example.com');
  const logIn = (password: string) => signer.login({ userId, password });
  const refused = { id: 'invalid_password_error' };
  deviceShards.set(userId, await deviceEntryOf(userId));
  await logIn(walletPassword);
  vi.mocked(compare).mockClear();
  await logIn(walletPassword);
  await expect(logIn('wrong')).rejects.toMatchObject(refused);
  await expect(signer.changePassword('wrong', 'Changed-1')).rejects.toMatchObject(refused);
  await expect(signer.retrieveRecoveryCode('wrong')).rejects.toMatchObject(refused);
  expect(compare).not.toHaveBeenCalled();

  // A shard that somebody else has put here, with a password of their own, makes up another key.
  const entry = await shardCipher(walletCrypto).encryptShard('1-abc', 'own');
  deviceShards.set(userId, entry);
  deviceShards.setSeal(userId, sealOf(entry, backend.state.shards.get(userId)!.hashedPassword));
  await expect(logIn('own')).rejects.toMatchObject(refused);
}, 60_000);

test('a wallet counts as made when only the answer was lost, and not when nothing arrived', async () => {
  const { signer, userId } = await openSigner('olga@example.com');
  backend.faults.set('PUT /v1/wallet/signers', { status: 500 });
  await expect(signer.init('Secret-1', '#code')).rejects.toMatchObject({ id: 'internal_server_error' });
  expect(deviceShards.has(userId)).toBe(false);
  backend.faults.set('PUT /v1/wallet/signers', { isAnswerLost: true });
  await signer.init('Secret-1', '#code');
  backend.faults.clear();
  await signer.login({ userId, password: 'Secret-1' });
  expect(await signer.getAddress()).toBe((await signer.getWalletInfo()).address);
}, 60_000);

test('a new password opens the wallet also when the app heard nothing more since it was sent', async () => {
  const { signer, userId } = await openSigner('vera@example.com');
  await signer.setupForNewDevice({ userId, recoveryCode: recoveryKey, password: walletPassword });
  const { fetch } = globalThis;
  let isGone = false;
  globalThis.fetch = async (url, init) => {
    const answer = isGone ? undefined : await fetch(url, init);
    isGone ||= init?.method === 'PUT';
    if (isGone || !answer) throw new Error('The connection is gone');
    return answer;
  };
  try {
    await expect(signer.changePassword(walletPassword, 'Changed-1')).rejects.toBeInstanceOf(Error);
  } finally {
    globalThis.fetch = fetch;
  }
  await expect(signer.login({ userId, password: walletPassword })).rejects.toMatchObject({
    id: 'invalid_password_error',
  });
  await signer.login({ userId, password: 'Changed-1' });
  expect(await signer.getAddress()).toBe((await signer.getWalletInfo()).address);
}, 60_000);

test('a session that has run out is renewed, and the same call goes on in its name', async () => {
  const { signer } = await openSigner('ann@example.com');
  signer.startSession('an old token');
  refreshSession.mockClear();
  const before = backend.requests('/v1/wallet').length;
  expect(await signer.getWalletInfo()).toMatchObject({ userId: currentSession()!.userId });
  expect(refreshSession).toHaveBeenCalledOnce();
  const [first, second] = backend.requests('/v1/wallet').slice(before);
  const nonceOf = (request?: { headers: Headers }) => request?.headers.get('x-session-nonce');
  expect(nonceOf(first)).toMatch(/^f_[\da-f]{32}$/);
  expect(nonceOf(second)).toBe(nonceOf(first));
});
