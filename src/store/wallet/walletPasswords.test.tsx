import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { recoveryKey, walletPassword } from '../../../backend/world/people.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { apiPorts } from '../../api/ports';
import { rootNavigation } from '../../navigation/navigation';
import { useActivateWalletStore } from '../../screens/wallet/activate/activateWalletStore';
import { useChangeWalletPassword } from '../../screens/wallet/security/changeWalletPasswordStore';
import { useForgotWalletPassword } from '../../screens/wallet/security/forgotWalletPasswordStore';
import { useRevealRecoveryKey } from '../../screens/wallet/security/revealRecoveryKeyStore';
import { deviceShards } from '../../wallet-core/signer/deviceShards';
import { useModalStore } from '../modalStore';
import { resetAllStores } from '../ofMember';
import { currentSession, useAuthController } from '../session/authController';
import { checkWallet } from './checkWallet';
import { getAuthSigner, getSmartAccount } from './walletSession';
import { useWalletStore } from './walletStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
const wallet = () => useWalletStore.getState();
beforeAll(async () => {
  backend = await startBackend();
});
afterEach(async () => {
  backend.faults.clear();
  await useAuthController.getState().actions.signOut();
});
afterAll(() => backend.stop());

test('a member activates a wallet, and its reward may fail', async () => {
  const userId = await signInAs('ann@example.com');
  deviceShards.remove(userId);
  expect(await checkWallet()).toBe('activation');
  await useActivateWalletStore.getState().actions.getRecoveryKey();
  const { recoveryKey: encryptionKey } = useActivateWalletStore.getState();
  backend.faults.set('POST /v1/mission/me/missions/activated-wallet', { status: 500 });
  const activation = { password: 'Secret-1', encryptionKey, isFromLuckyWheelWebview: true };
  await wallet().actions.activateWallet(activation);
  expect(wallet().activateWallet).toEqual({ loading: false, error: false, hasMade: true });
  await vi.waitFor(() => expect(wallet().clientConfigs.bundlerUrl).toBeTruthy());
  expect(await checkWallet()).toBe('nothing');

  // Another press makes no other wallet, and claims none.
  await wallet().actions.activateWallet(activation);
  expect(wallet().activateWallet).toEqual({ loading: false, error: false, hasMade: false });
}, 60_000);

test('a wallet opens on a new device, for all profiles, and is locked for whoever comes next', async () => {
  const userId = await signInAs('grace@example.com');
  deviceShards.remove(userId);
  expect(await checkWallet()).toBe('recovery');
  const [onSuccess, onError] = [vi.fn<() => void>(), vi.fn<(failure: unknown) => void>()];
  const login = (password: string, encryptionKey?: string) =>
    wallet().actions.loginWallet({ password, encryptionKey, onSuccess, onError });
  await login('wrong', recoveryKey);
  expect(onError).toHaveBeenCalledOnce();
  expect(useModalStore.getState().toast).toBeUndefined(); // the field says it
  await login(walletPassword, recoveryKey);
  await wallet().actions.getWalletDetail();
  expect(await checkWallet()).toBe('nothing');
  await login(walletPassword);
  expect(onSuccess).toHaveBeenCalledTimes(2);
  const account = await getSmartAccount();
  expect(await getSmartAccount()).toBe(account);
  expect(await account.signer.getAddress()).toBe(wallet().wallet.data.address);

  const { revealRecoveryKey } = useRevealRecoveryKey.getState().actions;
  await revealRecoveryKey({ password: walletPassword });
  expect(useRevealRecoveryKey.getState().recoveryKey).toBe(recoveryKey);
  const closed = revealRecoveryKey({ password: walletPassword });
  useRevealRecoveryKey.getState().reset();
  await closed;
  expect(useRevealRecoveryKey.getState().recoveryKey).toBe('');

  resetAllStores(); // as at a switch of profile
  expect(await account.signer.getAddress()).toBeNull();
  expect(wallet().wallet.data).toEqual({});
  expect(await checkWallet()).toBe('nothing'); // asked anew, with the device's shard still there
  const { idToken } = currentSession()!;
  expect(await getSmartAccount()).not.toBe(account);
  expect(currentSession()!.idToken).toBe(idToken); // the service knew at once who asks
}, 60_000);

test('a password that was changed on another device leads to the recovery key', async () => {
  const userId = await signInAs('uma@example.com');
  deviceShards.remove(userId);
  const login = (password: string, encryptionKey?: string) =>
    wallet().actions.loginWallet({ password, encryptionKey });
  await login(walletPassword, recoveryKey);
  const entry = deviceShards.get(userId)!;
  const { updateWalletPassword } = useChangeWalletPassword.getState().actions;
  await updateWalletPassword({ currentPassword: 'Secret-9', newPassword: 'Changed-1' });
  expect(useChangeWalletPassword.getState()).toMatchObject({ isChanged: false, error: 'Invalid password.' });
  await updateWalletPassword({ currentPassword: walletPassword, newPassword: 'Changed-1' });
  expect(useChangeWalletPassword.getState()).toMatchObject({ isChanged: true, isLoading: false });

  deviceShards.set(userId, entry); // what the other device still has
  const navigate = vi.spyOn(rootNavigation, 'navigate').mockReturnValue();
  await login('Changed-1');
  expect(navigate).toHaveBeenCalledExactlyOnceWith('login-with-recovery-key', { isForPayment: true });
  expect(await checkWallet()).toBe('recovery');
  navigate.mockRestore();
}, 60_000);

test('a password that was reset counts on this device, also for who has left its page', async () => {
  const userId = await signInAs('vera@example.com');
  deviceShards.remove(userId);
  expect(await checkWallet()).toBe('recovery');
  const { actions, reset } = useForgotWalletPassword.getState();
  await actions.resetWalletPasswordRecover({ recoveryKey });
  const saved = actions.resetWalletPassword({ newPassword: 'Changed-1' });
  reset();
  await saved;
  await vi.waitFor(async () => expect(await checkWallet()).toBe('nothing'));
}, 60_000);

test('what a member has left behind does not speak for the next one', async () => {
  const userId = await signInAs('grace@example.com');
  const left = await getAuthSigner();
  await useAuthController.getState().actions.signOut();
  await signInAs('uma@example.com');
  vi.spyOn(apiPorts, 'refreshSession').mockResolvedValue(currentSession()!);
  vi.spyOn(apiPorts, 'storeTokens').mockResolvedValue();
  // Signing out has ended the token that this still carries.
  const info = await left.getWalletInfo().catch(() => ({ userId }));
  vi.restoreAllMocks();
  expect(info.userId).toBe(userId);
});

test('a wallet service that is silent lets nobody pass, and says nothing of a wallet', async () => {
  await signInAs('ann@example.com');
  backend.faults.set('GET /v1/wallet', { drop: true });
  expect(await checkWallet()).toBe('unknown');
  expect(wallet().wallet).toMatchObject({ loading: false, error: true, data: {} });
});
