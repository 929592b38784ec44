// The steps that all payments share: tokens, NFTs, gifts, swaps and releases. Each store keeps its own form and result.
import { sameMember } from '../../api/memberSession';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import type { QavSmartAccount } from '../../wallet-core/account/QavSmartAccount';
import type { AssetChange } from '../../wallet-core/account/UserOperationPipeline';
import { createStore, resetStore, type Set } from '../createStore';
import type { latestRequest } from '../latestRequest';
import { showAlert } from '../modalStore';
import { ofMember } from '../ofMember';
import type { PaymentResult } from './readPayment';
import type { Callbacks } from './unlocking';
import { showWalletFailure } from './walletFailure';
import { getAuthSigner, getSmartAccount } from './walletSession';

const general = 'common:text_error_message';

interface Queue {
  /** What was sent last waits for the payment before: an account pays one after the other. */
  isWaiting: boolean;
  reset: () => void;
}
const initialState = { isWaiting: false };
const queue = (set: Set<Queue>): Queue => ({ ...initialState, reset: () => resetStore(initialState, set) });
export const usePaymentQueue = ofMember('paymentQueue', createStore(queue));

let awaited: Promise<unknown> | undefined;
function tellOfWaiting({ awaitedEnd }: QavSmartAccount) {
  const setWaiting = (isWaiting: boolean) =>
    usePaymentQueue.setState((state) => void (state.isWaiting = isWaiting), `isWaiting ${isWaiting}`);
  awaited = awaitedEnd;
  setWaiting(Boolean(awaitedEnd));
  void awaitedEnd?.then(() => {
    if (awaited === awaitedEnd) setWaiting(false);
  });
}

async function openAccount() {
  await getAuthSigner();
  return getSmartAccount();
}

/** What a payment would cost beside its amount, in platform tokens. Nothing is sent. */
export async function tryOut(run: (account: QavSmartAccount) => Promise<AssetChange[]>) {
  const account = await openAccount();
  return account.feeOf(await run(account));
}

/** What a form or a result page could not find out. */
export function tellFailure(failure: unknown) {
  showWalletFailure(failure, general);
  captureExceptionWithSentry(failure);
}

interface Payment {
  send: (account: QavSmartAccount) => Promise<string>;
  /** Once it is accepted, with the operation to be followed. */
  onAccepted: (opHash: string) => void;
  onFail: (failure: unknown) => void;
}

/** For who has gone, such as to another profile, and takes it for sent. A toast would give way to that of the switch. */
const tellUnsent = () =>
  showAlert({
    useV45: true,
    title: 'chain:text_transaction_fail',
    content: 'chain:text_transaction_fail_detail_2',
    confirmLabel: 'common:text_got_it',
  });

/** Sends from the open wallet. A member who has gone meanwhile only hears that nothing was sent. */
export async function pay({ send, onAccepted, onFail }: Payment) {
  const isSame = sameMember();
  try {
    const account = await openAccount();
    await account.recallSent();
    tellOfWaiting(account);
    const opHash = await send(account);
    if (isSame()) onAccepted(opHash);
  } catch (failure) {
    if (!isSame()) return tellUnsent();
    onFail(failure);
    captureExceptionWithSentry(failure);
  }
}

interface LookUp extends Pick<Callbacks, 'onSuccess' | 'onError'> {
  /** The store's own: whoever clears a result drops what is still on its way. */
  requests: ReturnType<typeof latestRequest>;
  /** What the store knows already is not asked for again. */
  known: { isFetchingDataTransaction: boolean; dataResult: object };
  read: () => Promise<PaymentResult>;
  start: () => void;
  /** Without a result it could not be read. */
  end: (dataResult?: PaymentResult) => void;
}

/** Gets what the result page tells of a mined payment. */
export async function lookUpPayment({ requests, known, read, start, end, onSuccess, onError }: LookUp) {
  if (known.isFetchingDataTransaction || Object.keys(known.dataResult).length) return;
  start();
  await requests.send({
    key: 'result',
    ask: read,
    take: (dataResult) => {
      end(dataResult);
      onSuccess?.();
    },
    fail: (failure) => {
      end();
      tellFailure(failure);
      onError?.(failure);
    },
  });
}
