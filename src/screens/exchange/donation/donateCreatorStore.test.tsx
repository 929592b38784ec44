import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Content } from '../../../../backend/world/contents.ts';
import { recoveryKey, walletPassword } from '../../../../backend/world/people.ts';
import { startBackend } from '../../../../test/backend';
import { signInAs } from '../../../../test/member';
import { usePostsStore } from '../../../store/content/postsStore';
import { followOperation } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import type { TransactionReceiptEvent } from '../../../wallet-core/account/receiptEvents';
import { deviceShards } from '../../../wallet-core/signer/deviceShards';
import { getStateBottomButtom, useDonateCreatorStore as useStore } from './donateCreatorStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let senderId: string;
let contents: [Content, Content];
const store = () => useStore.getState();
const authorOf = ({ actorId }: Content) => backend.state.members.get(actorId)!;

beforeAll(async () => {
  backend = await startBackend();
  senderId = await signInAs('grace@example.com');
  deviceShards.remove(senderId);
  const { actions } = useWalletStore.getState();
  await actions.loadWallet();
  await actions.loginWallet({ password: walletPassword, encryptionKey: recoveryKey });
  await actions.loginWallet({ password: walletPassword });
  const { groups } = backend.state;
  const open = [...backend.state.contents.values()].filter(
    ({ isDonationEnabled, actorId, donors, groupIds }) =>
      isDonationEnabled && actorId !== senderId && !donors && groups.get(groupIds[0]!)?.members.has(senderId),
  );
  contents = [open[0]!, open.find(({ actorId }) => actorId !== open[0]!.actorId)!];
  contents[1].groupIds = contents[0].groupIds;
}, 60_000);
beforeEach(() => store().reset());
afterEach(() => {
  for (const name of Object.keys(backend.chain.faults)) delete backend.chain.faults[name as never];
  backend.faults.clear();
});
afterAll(() => backend.stop());

/** What the form does when it opens, and what it asks for. */
function open(content: Content) {
  const { id, fullname, username } = authorOf(content);
  store().actions.setRecipientInfo({ id, fullname, username });
  store().actions.setContentIdToDonate(content.id);
  return (amount: string, message: string, onSuccess?: () => void) =>
    store().actions.estimateTransactionDonate({
      creatorUserId: id,
      senderId,
      amount,
      message,
      contentId: content.id,
      onSuccess,
    });
}
const send = (calldata?: string) =>
  new Promise<TransactionReceiptEvent>((resolve, reject) => {
    void store().actions.donateWithMessage({
      calldata,
      onNext: (opHash) => followOperation(opHash, resolve),
      onError: () => reject(new Error('refused')),
    });
  });

test('a gift is checked, sent and found again, and counts for its content', async () => {
  const [content] = contents;
  await open(content)('12.5', 'Cảm ơn “bạn” 🌸');
  const { recipientInfo, estimateTransactionFee, loadingCheckInfo } = store();
  expect(recipientInfo).toMatchObject({ userId: content.actorId, address: expect.stringMatching(/^0x/) });
  expect([estimateTransactionFee.amount, loadingCheckInfo]).toEqual(['12.5', false]);
  expect(Number(estimateTransactionFee.gasFee)).toBeGreaterThan(0);

  const { data, outcome } = await send();
  expect(outcome).toBe('success');
  const { transactionHash } = data!;
  await Promise.all([1, 2].map(() => store().actions.getDataTransactionDonate({ transactionHash })));
  const { hash, dataResult, loadingSendToken } = store().donateState;
  expect([hash, dataResult.amount, loadingSendToken]).toEqual([transactionHash, '12.5', false]);
  await vi.waitFor(() => expect(content.donors).toBe(1));
}, 60_000);

test('nothing that was found out for one author serves another', async () => {
  const [first, second] = contents;
  const onSuccess = vi.fn<() => void>();
  const late = open(first)('10', 'Thanks', onSuccess);
  const check = open(second);
  await late;
  expect(onSuccess).not.toHaveBeenCalled();
  expect([store().calldata, store().recipientInfo.address, store().loadingCheckInfo]).toEqual([
    '',
    undefined,
    false,
  ]);
  await check('10', 'Thanks');
  expect(getStateBottomButtom(store(), '10', 'Thanks')).toBe(false);
  open(first);
  expect(store().recipientInfo.userId).toBe(first.actorId);
  expect(store().calldata).toBe('');
  expect(getStateBottomButtom(store(), '10', 'Thanks')).toBe(true);
}, 60_000);

test('a gift whose form was left while it was sent leaves the next one alone', async () => {
  const [first, second] = contents;
  await open(first)('10', '');
  const sent = send();
  store().actions.resetDataDonate();
  open(second);
  expect((await sent).outcome).toBe('success');
  expect(store().donateState).toMatchObject({ loadingSendToken: false, opHash: undefined });

  // Left even earlier, while the wallet was opened.
  await open(first)('10', '');
  const { calldata } = store();
  await open(second)('10', '');
  expect((await send(calldata)).outcome).toBe('success');
  expect(store().donateState).toMatchObject({ loadingSendToken: false, opHash: undefined });
}, 60_000);

test('a refused gift can be sent again as it was checked', async () => {
  await open(contents[0])('10', '');
  backend.chain.faults.refuse = 'Too busy';
  await expect(send()).rejects.toThrow('refused');
  expect(store().donateState.loadingSendToken).toBe(false);
  backend.chain.faults.refuse = undefined;
  expect((await send()).outcome).toBe('success');
}, 60_000);

test('a content that was deleted before it was given something leaves the screens', async () => {
  const { id, actorId } = contents[0];
  const posts = () => usePostsStore.getState().posts;
  usePostsStore
    .getState()
    .actions.addToPosts({ data: { id, type: 'POST', actor: { id: actorId } } as never });
  backend.state.contents.delete(id);
  await open(contents[0])('10', '');
  backend.state.contents.set(id, contents[0]);
  expect(posts()[id]?.deleted).toBe(true);
});

test.each([
  ['1,000.5', 'Hi', false],
  ['1,000.5', 'Hi ', true],
  ['1,000', 'Hi', true],
])('after 1000.5 and “Hi” were checked, %s and “%s” need it: %s', (amount, message, expected) => {
  const prevStateInfo = { amount: '1000.5', message: 'Hi' };
  const estimateTransactionFee = { amount: '1000.5', gasFee: '1' };
  expect(getStateBottomButtom({ ...store(), prevStateInfo, estimateTransactionFee }, amount, message)).toBe(
    expected,
  );
});
