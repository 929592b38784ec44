import { createStore, type Get, putInto, resetStore, type Set } from '../../store/createStore';
import { latestRequest } from '../../store/latestRequest';
import { ofMember } from '../../store/ofMember';
import { lookUpPayment, pay, tellFailure, tryOut } from '../../store/wallet/paying';
import { type PaymentResult, readPayment } from '../../store/wallet/readPayment';
import type { Callbacks } from '../../store/wallet/unlocking';
import { showWalletFailure } from '../../store/wallet/walletFailure';
import { walletClient } from '../../store/wallet/walletSession';
import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { AddressOwner } from '../../wallet-core/account/QavSmartAccountClient';

const general = 'common:text_error_message';
const noError = { isError: false, message: '' };

const initialState = {
  /** While the fee is worked out, and then the recipient looked up. */
  loadingCheckInfo: false,
  errorCheckInfo: noError,
  errorEstimateFee: noError,
  /** Without a name it is an address outside the platform. */
  recipientInfo: {} as AddressOwner & { address?: string },
  estimateTransactionFee: {} as { amount?: string; gasFee?: string },
  /** What was checked last: a form that differs has to be checked again. */
  prevStateInfo: {} as { addressTo?: string; amount?: string },
  isFetchingDataTransaction: false,
  sendTokenState: {
    /** Of the mined transaction. */
    hash: '',
    /** Of the member's own operation: see `followOperation`. */
    opHash: undefined as string | undefined,
    loadingSendToken: false,
    dataResult: {} as Partial<PaymentResult>,
  },
  addressScanQRCode: '',
};

type State = typeof initialState;
interface Payment {
  addressTo: string;
  amount: string;
}
interface SendTokenStore extends State {
  actions: {
    getRecipientInfo: (address: string) => Promise<void>;
    /** Tries the payment out for its fee, then looks the recipient up. */
    estimateTransactionFee: (payment: Payment) => Promise<void>;
    /** Pays. `onNext` runs once it is accepted, with the operation to be followed. */
    sendToken: (
      payment: Payment & { onNext?: (opHash: string) => void; onError?: () => void },
    ) => Promise<void>;
    /** What the result screen tells of a mined payment. */
    getDataTransaction: (
      mined: Pick<Callbacks, 'onSuccess' | 'onError'> & { addressTo: string; transactionHash: string },
    ) => Promise<void>;
    setLoadingSendToken: (isLoading: boolean) => void;
    clearDataResultTransaction: () => void;
    setAddressScanQRCode: (address: string) => void;
  };
  reset: () => void;
}

const sendTokenStore = (set: Set<SendTokenStore>, get: Get<SendTokenStore>): SendTokenStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const write = (changes: Partial<State['sendTokenState']>, label: string) =>
    set((draft) => void Object.assign(draft.sendTokenState, changes), label);
  const failed = { isError: true, message: general };

  return {
    ...initialState,
    actions: {
      getRecipientInfo: (address) => {
        put({ loadingCheckInfo: true }, 'getRecipientInfo Start');
        return requests.send({
          key: 'check',
          ask: () => walletClient().getUserInfo(address),
          take: ({ data }) =>
            set((draft) => {
              draft.loadingCheckInfo = false;
              draft.recipientInfo = { ...data, address };
              draft.prevStateInfo.addressTo = address;
              draft.errorCheckInfo = noError;
            }, 'getRecipientInfo Success'),
          fail: (failure) => {
            put({ loadingCheckInfo: false, errorCheckInfo: failed }, 'getRecipientInfo Fail');
            tellFailure(failure);
          },
        });
      },
      estimateTransactionFee: ({ addressTo, amount }) => {
        put({ loadingCheckInfo: true }, 'estimateTransactionFee Start');
        return requests.send({
          key: 'check',
          ask: () => tryOut((account) => account.transfer(addressTo, amount, true)),
          take: (gasFee = '0') => {
            set((draft) => {
              draft.estimateTransactionFee = { amount, gasFee };
              draft.prevStateInfo.amount = amount;
              draft.errorEstimateFee = noError;
            }, 'estimateTransactionFee Success');
            void get().actions.getRecipientInfo(addressTo); // which ends the loading
          },
          fail: (failure) => {
            put({ loadingCheckInfo: false, errorEstimateFee: failed }, 'estimateTransactionFee Fail');
            tellFailure(failure);
          },
        });
      },
      sendToken: ({ addressTo, amount, onNext, onError }) => {
        write({ loadingSendToken: true, opHash: undefined }, 'sendToken Start');
        return pay({
          send: (account) => account.transfer(addressTo, amount),
          onAccepted: (opHash) => {
            write({ opHash }, 'sendToken still in progress');
            onNext?.(opHash);
            trackEvent({ event: TrackingEventChain.TRANSACTION_SENT });
          },
          onFail: (failure) => {
            write({ loadingSendToken: false }, 'sendToken Fail');
            showWalletFailure(failure);
            onError?.();
          },
        });
      },
      getDataTransaction: ({ addressTo, transactionHash, ...callbacks }) =>
        lookUpPayment({
          ...callbacks,
          requests,
          known: { ...get().sendTokenState, ...get() },
          read: () => readPayment({ addressTo, transactionHash, estimated: get().estimateTransactionFee }),
          start: () => put({ isFetchingDataTransaction: true }, 'getDataTransaction Start'),
          end: (dataResult) => {
            put({ isFetchingDataTransaction: false });
            write(
              { loadingSendToken: false, ...(dataResult && { hash: transactionHash, dataResult }) },
              `getDataTransaction ${dataResult ? 'Success' : 'Fail'}`,
            );
          },
        }),
      setLoadingSendToken: (loadingSendToken) => write({ loadingSendToken }, 'setLoadingSendToken'),
      clearDataResultTransaction: () => {
        requests.drop('result');
        put({ isFetchingDataTransaction: false });
        write({ hash: '', loadingSendToken: false, dataResult: {} }, 'clearDataResultTransaction');
      },
      setAddressScanQRCode: (addressScanQRCode) =>
        put({ addressScanQRCode }, 'setAddressScanQRCode SendToken'),
    },
    reset: () => {
      for (const key of ['check', 'result']) requests.drop(key);
      resetStore(initialState, set);
    },
  };
};

/** One payment, from its form to its result. */
export const useSendTokenStore = ofMember('sendTokenStore', createStore(sendTokenStore));
