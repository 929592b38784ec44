import type { ContentActor } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { forgetIfGone } from '../../../store/content/carryOutOn';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { lookUpPayment, pay, tellFailure, tryOut } from '../../../store/wallet/paying';
import { type PaymentResult, readPayment } from '../../../store/wallet/readPayment';
import type { Callbacks } from '../../../store/wallet/unlocking';
import { showWalletFailure } from '../../../store/wallet/walletFailure';
import { getAuthSigner, getSmartAccount } from '../../../store/wallet/walletSession';
import { getPaymentService } from './paymentService';

const general = 'common:text_error_message';

/** What a gift leaves on the chain beside the tokens. The platform counts it by this record, in this order. */
interface DonationMessageRecord {
  senderId: string;
  useCase: 'content.donation';
  objectId: string;
  message: string;
}

/** What was found out for one gift, and goes with its author. */
const unchecked = {
  estimateTransactionFee: {} as { amount?: string; gasFee?: string },
  /** What was checked last: a form that differs has to be checked again. */
  prevStateInfo: {} as { amount?: string; message?: string },
  /** Of exactly the gift that was checked. */
  calldata: '',
};

const initialState = {
  /** While the author's wallet and the fee are looked up. */
  loadingCheckInfo: false,
  recipientInfo: {} as Pick<ContentActor, 'fullname' | 'avatar' | 'username'> & {
    userId?: string;
    /** Of the wallet, once it is checked. */
    address?: string;
  },
  ...unchecked,
  isFetchingDataTransaction: false,
  donateState: {
    /** Of the mined transaction. */
    hash: '',
    /** Of the member's own operation: see `followOperation`. */
    opHash: undefined as string | undefined,
    loadingSendToken: false,
    dataResult: {} as Partial<PaymentResult>,
  },
  contentData: { contentIdToDonate: '' },
};

export type DonationState = typeof initialState;
interface Gift {
  creatorUserId?: string;
  senderId?: string;
  /** Decimal text in whole tokens, without separators. */
  amount: string;
  message: string;
  contentId?: string;
}
interface DonateCreatorStore extends DonationState {
  actions: {
    /** Another author never inherits what was found out for this one. */
    setRecipientInfo: (actor: ContentActor) => void;
    setContentIdToDonate: (contentId: string) => void;
    /** When the form closes. */
    resetDataDonate: () => void;
    /** Finds the author's wallet and tries the gift out for its fee. */
    estimateTransactionDonate: (gift: Gift & Callbacks) => Promise<void>;
    /** Sends the gift that was checked. `onNext` runs once it is accepted, with the operation to be followed. */
    donateWithMessage: (sending?: {
      /** Of a gift that the store may have left meanwhile. */
      calldata?: string;
      onNext?: (opHash: string) => void;
      onError?: () => void;
    }) => Promise<void>;
    /** What the result screen tells of a mined gift. */
    getDataTransactionDonate: (
      mined: Pick<Callbacks, 'onSuccess' | 'onError'> & { transactionHash: string },
    ) => Promise<void>;
  };
  reset: () => void;
}

const donateCreatorStore = (
  set: Set<DonateCreatorStore>,
  get: Get<DonateCreatorStore>,
): DonateCreatorStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const write = (changes: Partial<DonationState['donateState']>, label: string) =>
    set((draft) => void Object.assign(draft.donateState, changes), label);
  /** The gift that the store holds now. A form that closes, or opens for something else, begins another. */
  let held = {};
  const begin = (changes: Partial<DonationState>, label: string) => {
    held = {};
    for (const key of ['check', 'result']) requests.drop(key);
    const { contentData, recipientInfo, ...empty } = initialState;
    put({ ...empty, ...changes }, label);
  };

  async function check({ senderId = '', amount, message, contentId = '' }: Gift) {
    const record: DonationMessageRecord = {
      senderId,
      useCase: 'content.donation',
      objectId: contentId,
      message,
    };
    await getAuthSigner();
    const [service, account, { data }] = await Promise.all([
      getPaymentService(),
      getSmartAccount(),
      streamApi.getWalletByContentId(contentId),
    ]);
    const { smartAccountAddress } = (data ?? {}) as { smartAccountAddress?: string };
    const { address, decimal } = account.getConfigs().platformToken;
    const { calldata } = await service.transferERC20Message({
      amount,
      to: smartAccountAddress,
      token: { address, decimals: decimal },
      msg: JSON.stringify(record),
    });
    const gasFee = (await tryOut((open) => open.buildAndSendUserOperation({ calldata }, true))) ?? '0';
    return { address: smartAccountAddress, gasFee, calldata };
  }

  return {
    ...initialState,
    actions: {
      setRecipientInfo: ({ fullname, avatar, id: userId, username }) => {
        const { recipientInfo: before } = get();
        if (before.userId !== userId) begin({ recipientInfo: {} }, 'setRecipientInfo');
        set((draft) => {
          Object.assign(draft.recipientInfo, { fullname, avatar, userId, username });
        }, 'setRecipientInfo');
      },
      setContentIdToDonate: (contentIdToDonate) => {
        const { contentData, recipientInfo } = get();
        if (contentData.contentIdToDonate === contentIdToDonate) return;
        const { address: _, ...author } = recipientInfo;
        begin({ recipientInfo: author, contentData: { contentIdToDonate } }, 'setContentIdToDonate');
      },
      // The way back to the content is still needed.
      resetDataDonate: () => begin({ recipientInfo: {} }, 'resetDataDonate'),
      estimateTransactionDonate: async ({ onStart, onSuccess, onError, ...gift }) => {
        const { creatorUserId, senderId, amount, message, contentId } = gift;
        if (!creatorUserId || !senderId || !amount || !contentId) return;
        onStart?.();
        put({ loadingCheckInfo: true }, 'estimateTransactionDonate Start');
        await requests.send({
          key: 'check',
          ask: () => check(gift),
          take: ({ address, gasFee, calldata }) => {
            set((draft) => {
              draft.loadingCheckInfo = false;
              draft.recipientInfo.address = address;
              draft.estimateTransactionFee = { amount, gasFee };
              draft.prevStateInfo = { amount, message };
              draft.calldata = calldata;
            }, 'estimateTransactionDonate Success');
            onSuccess?.();
          },
          fail: (failure) => {
            put({ loadingCheckInfo: false }, 'estimateTransactionDonate Fail');
            tellFailure(failure);
            forgetIfGone(contentId, failure);
            onError?.(failure);
          },
        });
      },
      donateWithMessage: async ({ calldata = get().calldata, onNext, onError } = {}) => {
        // Its form may have closed while the wallet was opened.
        const gift = calldata === get().calldata ? held : undefined;
        if (!calldata || (gift && get().donateState.loadingSendToken)) {
          showWalletFailure(undefined, general);
          onError?.();
          return;
        }
        const isHeld = () => gift === held;
        // The result of an earlier gift from the same form would be taken for this one's.
        if (gift) write({ ...initialState.donateState, loadingSendToken: true }, 'donateWithMessage Start');
        await pay({
          send: (account) => account.buildAndSendUserOperation({ calldata }),
          onAccepted: (opHash) => {
            if (isHeld()) write({ opHash }, 'donateWithMessage still in progress');
            onNext?.(opHash);
          },
          onFail: (failure) => {
            if (isHeld()) write({ loadingSendToken: false }, 'donateWithMessage Fail');
            showWalletFailure(failure, general);
            onError?.();
          },
        });
      },
      getDataTransactionDonate: async ({ transactionHash, ...callbacks }) => {
        const { donateState, recipientInfo, estimateTransactionFee: estimated } = get();
        const { address: addressTo = '' } = recipientInfo;
        if (!transactionHash) {
          write({ loadingSendToken: false }, 'getDataTransactionDonate Skipped'); // nothing is known of it yet
          return;
        }
        await lookUpPayment({
          ...callbacks,
          requests,
          known: { ...donateState, ...get() },
          read: () => readPayment({ addressTo, transactionHash, estimated }),
          start: () => put({ isFetchingDataTransaction: true }, 'getDataTransactionDonate Start'),
          end: (dataResult) => {
            put({ isFetchingDataTransaction: false });
            write(
              { loadingSendToken: false, ...(dataResult && { hash: transactionHash, dataResult }) },
              `getDataTransactionDonate ${dataResult ? 'Success' : 'Fail'}`,
            );
          },
        });
      },
    },
    reset: () => {
      begin({}, 'reset');
      resetStore(initialState, set);
    },
  };
};

/** One gift to an author, from its form to its result. */
export const useDonateCreatorStore = ofMember('donateCreatorStore', createStore(donateCreatorStore));

/**
 * Whether a gift has to be checked before it may be confirmed: it never was, or amount or message have changed since.
 * The message counts too: it goes on the chain, and costs.
 */
export function getStateBottomButtom(
  { recipientInfo, estimateTransactionFee, prevStateInfo: checked }: DonationState,
  amount: string,
  message: string,
) {
  const isChecked = recipientInfo.address !== undefined || Object.keys(estimateTransactionFee).length > 0;
  return !isChecked || amount.replaceAll(',', '') !== checked.amount || message !== checked.message;
}
