import { formatEther } from 'ethers';
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';

import { walletOf } from '../../../backend/chain/wallets.ts';
import { recoveryKey, walletPassword } from '../../../backend/world/people.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useClaimStore } from '../../screens/wallet/claim/claimStore';
import { useSendTokenStore } from '../../screens/wallet/sendTokenStore';
import { deviceShards } from '../../wallet-core/signer/deviceShards';
import { useModalStore } from '../modalStore';
import { emptyStore } from '../ofMember';
import { useNftsStore } from './nftsStore';
import { useRedeemTokenStore } from './redeemTokenStore';
import { useWalletPortfolioStore } from './walletPortfolioStore';
import { followOperation, walletClient } from './walletSession';
import { useWalletStore } from './walletStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
const wallet = () => useWalletStore.getState();

/** Signs somebody in who has a wallet, and brings its key to this device. */
async function openWallet(email: string) {
  const userId = await signInAs(email);
  deviceShards.remove(userId);
  await wallet().actions.loadWallet();
  await wallet().actions.loginWallet({ password: walletPassword, encryptionKey: recoveryKey });
  await wallet().actions.loginWallet({ password: walletPassword });
}

beforeAll(async () => {
  backend = await startBackend();
  await openWallet('grace@example.com');
}, 60_000);
afterEach(() => backend.faults.clear());
afterAll(() => backend.stop());

test('a payment tells its fee and whom it goes to, is followed, and stands in the history', async () => {
  const store = useSendTokenStore;
  const { getConfigs } = await import('./walletSession').then(({ getSmartAccount }) => getSmartAccount());
  const uma = [...backend.state.members.values()].find(({ username }) => username.startsWith('uma'))!;
  const { smartAccountAddress: addressTo } = (await walletOf(backend.state, uma))!;
  await store.getState().actions.estimateTransactionFee({ addressTo, amount: '100.7' });
  await vi.waitFor(() => expect(store.getState().loadingCheckInfo).toBe(false), 10_000);
  expect(store.getState().recipientInfo).toMatchObject({ fullname: uma.fullname, address: addressTo });
  expect(Number(store.getState().estimateTransactionFee.gasFee)).toBeGreaterThan(0);

  const event = await new Promise<Parameters<Parameters<typeof followOperation>[1]>[0]>((resolve) => {
    void store.getState().actions.sendToken({
      addressTo,
      amount: '100.7',
      onNext: (opHash) => followOperation(opHash, resolve),
    });
  });
  expect(event.outcome).toBe('success');
  const { transactionHash } = event.data!;
  const onSuccess = vi.fn<() => void>();
  const tell = () => store.getState().actions.getDataTransaction({ addressTo, transactionHash, onSuccess });
  await Promise.all([tell(), tell()]);
  expect(onSuccess).toHaveBeenCalledOnce();
  const { hash, loadingSendToken, dataResult } = store.getState().sendTokenState;
  expect([hash, loadingSendToken, dataResult.amount]).toEqual([transactionHash, false, '100.7']);
  expect(dataResult.totalAmount).toMatch(/^101\.\d+$/);

  const history = useWalletPortfolioStore;
  await history.getState().actions.getTransactions(true);
  const [first] = history.getState().transactions.data;
  expect(first).toMatchObject({ hash: transactionHash, type: 'send', recipient: { address: addressTo } });
  const fees = getConfigs().paymasterAddress;
  const { length } = history.getState().transactions.data;
  await Promise.all([
    history.getState().actions.getTransactions(),
    history.getState().actions.getTransactions(),
  ]);
  const { data, canLoadMore } = history.getState().transactions;
  expect([data.length > length, canLoadMore]).toEqual([true, true]);
  expect(data.filter(({ recipient }) => recipient.address === fees)).toEqual([]);

  backend.faults.once('GET /v1/wallet/transactions/:token', { status: 500 });
  await history.getState().actions.getTransactions();
  expect(history.getState().transactions).toMatchObject({ isLoading: false, hasFailed: true });
  expect(history.getState().transactions.data).toHaveLength(data.length);

  do await history.getState().actions.getTransactions();
  while (history.getState().transactions.canLoadMore);
  backend.faults.once('GET /v1/wallet/transactions/:token', { status: 500 });
  await history.getState().actions.getTransactions(true);
  await history.getState().actions.getTransactions(); // below a whole history only its refresh is tried again
  expect(backend.requests('/wallet/transactions/').at(-1)?.query).toContain('page=1&');
}, 60_000);

test('a payment waits for one that was sent with another profile, or before the app was opened anew', async () => {
  const friends = [`0x${'ab'.repeat(20)}`, `0x${'cd'.repeat(20)}`] as const;
  const accepted = (addressTo: string) =>
    new Promise<string>((resolve, reject) => {
      const { sendToken } = useSendTokenStore.getState().actions;
      void sendToken({
        addressTo,
        amount: '7',
        onNext: resolve,
        onError: () => reject(new Error('refused')),
      });
    });
  await openWallet('grace@example.com');
  backend.chain.faults.delay = 3000;
  await accepted(friends[0]);
  delete backend.chain.faults.delay;
  emptyStore('walletSession');
  await wallet().actions.loginWallet({ password: walletPassword });
  await accepted(friends[1]);
  const { token } = await backend.chain.open();
  const held = await Promise.all(friends.map((address) => token.read('balanceOf', address)));
  expect(held.map((units) => formatEther(units as bigint))).toEqual(['7.0', '7.0']);
}, 60_000);

test('the free tokens of a day come once', async () => {
  const store = useClaimStore;
  await store.getState().actions.getClaimHistory();
  const before = store.getState().claimHistory.data.length;
  await store.getState().actions.claim();
  expect(store.getState()).toMatchObject({ claim: { isLoading: false, isSuccess: true } });
  expect(store.getState().claimHistory.data).toHaveLength(before + 1);
  await store.getState().actions.claim();
  expect(store.getState()).toMatchObject({ claim: { isLoading: false, isError: true, isSuccess: false } });
  expect(store.getState().claimHistory.data).toHaveLength(before + 1);
}, 30_000);

test('NFTs come by kind, and an abandoned list leaves nothing behind', async () => {
  await signInAs('uma@example.com');
  const { actions } = useNftsStore.getState();
  await actions.getSectionNFTs({ type: 'ONFT', entity: 'USERNAME' });
  const [hash] = useNftsStore.getState().sectionNFTs.ONFT.USERNAME!;
  expect(useNftsStore.getState().dataNFTs[hash!]).toMatchObject({ type: 'ounft' });
  const left = actions.getAllNFTs({ type: 'ONFT', entity: 'USERNAME' });
  actions.clearAllNFTsState();
  await actions.getAllNFTs({ type: 'ONFT', entity: 'PERSONAL_NAME' });
  await left;
  const { hashs } = useNftsStore.getState().allNFTs;
  expect(hashs.map((one) => useNftsStore.getState().dataNFTs[one]!.type)).toEqual(['opnft']);
}, 30_000);

test('an address that another member has receives no redemption', async () => {
  const { smartAccountAddress } = wallet().wallet.data;
  await signInAs('uma@example.com');
  const { checkReceiveAddress } = useRedeemTokenStore.getState().actions;
  await checkReceiveAddress({ publicAddress: smartAccountAddress! });
  expect(useRedeemTokenStore.getState().checkAddressState).toMatchObject({ loading: false, canUse: false });
  const publicAddress = `0x${'12'.repeat(20)}`;
  await checkReceiveAddress({ publicAddress });
  expect(useRedeemTokenStore.getState().checkAddressState).toMatchObject({ arbAddress: publicAddress });
  await checkReceiveAddress({ publicAddress: '0x1' });
  expect(useRedeemTokenStore.getState().checkAddressState.canUse).toBe(false);
  expect(useModalStore.getState().toast?.content).toBe('Invalid address');
}, 30_000);

test('free tokens that were claimed on another device are no error', async () => {
  await signInAs('vera@example.com');
  const { actions } = useClaimStore.getState();
  await actions.getClaimHistory();
  const before = useClaimStore.getState().claimHistory.data.length;
  await walletClient().claim(); // the other device
  await actions.claim();
  expect(useClaimStore.getState().claim).toMatchObject({ isError: false, isSuccess: true });
  expect(useClaimStore.getState().claimHistory.data).toHaveLength(before + 1);
}, 30_000);

test('free tokens that were given are no error, though the answer was lost', async () => {
  const uma = backend.state.members.get(await signInAs('uma@example.com'))!;
  const { actions } = useClaimStore.getState();
  await actions.getClaimHistory();
  const before = useClaimStore.getState().claimHistory.data.length;
  const { claims } = (await walletOf(backend.state, uma))!;
  const earlier = new Date(backend.state.now() - 180_000).toISOString();
  claims.unshift({ claimedBalance: 10_000, createdAt: earlier, dayStreak: 1 }); // on another device, the day before
  backend.faults.set('POST /v1/wallet/faucet/claim', { drop: true });
  await actions.claim();
  expect(useClaimStore.getState().claim).toMatchObject({ isError: true, isSuccess: false });
  backend.faults.clear();
  await walletClient().claim(); // nobody hears of it
  backend.faults.set('POST /v1/wallet/faucet/claim', { drop: true });
  await actions.claim();
  expect(useClaimStore.getState().claim).toMatchObject({ isError: false, isSuccess: true });
  expect(useClaimStore.getState().claimHistory.data).toHaveLength(before + 2);
}, 30_000);
