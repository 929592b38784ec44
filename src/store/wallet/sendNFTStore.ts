import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { AddressOwner } from '../../wallet-core/account/QavSmartAccountClient';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { lookUpPayment, pay, tellFailure, tryOut } from './paying';
import { type PaymentResult, readPayment } from './readPayment';
import type { Callbacks } from './unlocking';
import { showWalletFailure } from './walletFailure';
import { walletClient } from './walletSession';

const general = 'common:text_error_message';
const noError = { isError: false, message: '' };
const failed = { isError: true, message: general };

const initialState = {
  /** While the fee is worked out, and then the recipient looked up. */
  loadingCheckInfo: false,
  errorCheckInfo: noError,
  errorEstimateFee: noError,
  /** Without a name it is an address outside the platform. */
  recipientInfo: {} as AddressOwner & { address?: string },
  estimateTransactionFee: {} as { gasFee?: string },
  /** Whom the last check was for: another address has to be checked again. */
  prevStateInfo: {} as { addressTo?: string },
  isFetchingDataTransaction: false,
  sendNFTState: {
    /** Of the mined transaction. */
    hash: '',
    /** Of the member's own operation: see `followOperation`. */
    opHash: '',
    loadingSendNFT: false,
    dataResult: {} as Partial<PaymentResult>,
  },
  addressScanQRCode: '',
};

type State = typeof initialState;
interface Transfer {
  addressTo: string;
  contractAddress: string;
  tokenId: string;
}
interface SendNFTStore extends State {
  actions: {
    /** Tries the transfer out for its fee, then looks the recipient up. */
    estimateTransactionFeeNFT: (transfer: Transfer) => Promise<void>;
    getRecipientInfoNFT: (address: string) => Promise<void>;
    /** `onNext` runs once it is accepted, with the operation to be followed. */
    sendNFT: (
      transfer: Transfer & {
        nftType: string;
        nftName: string;
        onNext?: (opHash: string) => void;
        onError?: () => void;
      },
    ) => Promise<void>;
    /** What the result screen tells of a mined transfer. */
    getDataTransactionNFT: (
      mined: Pick<Callbacks, 'onSuccess' | 'onError'> & { addressTo: string; transactionHash: string },
    ) => Promise<void>;
    clearDataResultTransaction: () => void;
    setAddressScanQRCode: (address: string) => void;
  };
  reset: () => void;
}

const sendNFTStore = (set: Set<SendNFTStore>, get: Get<SendNFTStore>): SendNFTStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const write = (changes: Partial<State['sendNFTState']>, label: string) =>
    set((draft) => void Object.assign(draft.sendNFTState, changes), label);

  return {
    ...initialState,
    actions: {
      estimateTransactionFeeNFT: ({ addressTo, contractAddress, tokenId }) => {
        put({ loadingCheckInfo: true }, 'estimateTransactionFeeNFT Start');
        return requests.send({
          key: 'check',
          ask: () =>
            tryOut((account) => account.transferNFT({ to: addressTo, contractAddress, tokenId }, true)),
          take: (gasFee = '0') => {
            put(
              { estimateTransactionFee: { gasFee }, errorEstimateFee: noError },
              'estimateTransactionFeeNFT Success',
            );
            void get().actions.getRecipientInfoNFT(addressTo); // which ends the loading
            trackEvent({ event: TrackingEventChain.NFT_SEND_INFO_CHECKED });
          },
          fail: (failure) => {
            put({ loadingCheckInfo: false, errorEstimateFee: failed }, 'estimateTransactionFeeNFT Fail');
            tellFailure(failure);
          },
        });
      },
      getRecipientInfoNFT: (address) => {
        put({ loadingCheckInfo: true }, 'getRecipientInfoNFT Start');
        return requests.send({
          key: 'check',
          ask: () => walletClient().getUserInfo(address),
          take: ({ data }) =>
            put(
              {
                loadingCheckInfo: false,
                recipientInfo: { ...data, address },
                prevStateInfo: { addressTo: address },
                errorCheckInfo: noError,
              },
              'getRecipientInfoNFT Success',
            ),
          fail: (failure) => {
            put({ loadingCheckInfo: false, errorCheckInfo: failed }, 'getRecipientInfoNFT Fail');
            tellFailure(failure);
          },
        });
      },
      sendNFT: ({ addressTo, contractAddress, tokenId, nftType, nftName, onNext, onError }) => {
        write({ loadingSendNFT: true, opHash: '' }, 'sendNFT Start');
        return pay({
          send: (account) => account.transferNFT({ to: addressTo, contractAddress, tokenId }),
          onAccepted: (opHash) => {
            write({ opHash }, 'sendNFT still in progress');
            onNext?.(opHash);
            trackEvent({
              event: TrackingEventChain.NFT_SENT,
              properties: { nft_type: nftType, nft_name: nftName, nft_length: 1 },
              sendWithUserId: true,
            });
          },
          onFail: (failure) => {
            write({ loadingSendNFT: false }, 'sendNFT Fail');
            showWalletFailure(failure);
            onError?.();
          },
        });
      },
      getDataTransactionNFT: ({ addressTo, transactionHash, ...callbacks }) =>
        lookUpPayment({
          ...callbacks,
          requests,
          known: { ...get().sendNFTState, ...get() },
          read: () => readPayment({ addressTo, transactionHash, estimated: get().estimateTransactionFee }),
          start: () => put({ isFetchingDataTransaction: true }, 'getDataTransactionNFT Start'),
          end: (dataResult) => {
            put({ isFetchingDataTransaction: false });
            write(
              { loadingSendNFT: false, hash: transactionHash, ...(dataResult && { dataResult }) },
              `getDataTransactionNFT ${dataResult ? 'Success' : 'Fail'}`,
            );
          },
        }),
      clearDataResultTransaction: () => {
        requests.drop('result');
        put({ isFetchingDataTransaction: false });
        write({ hash: '', opHash: '', loadingSendNFT: false, dataResult: {} }, 'clearDataResultTransaction');
      },
      setAddressScanQRCode: (addressScanQRCode) => put({ addressScanQRCode }, 'setAddressScanQRCode SendNFT'),
    },
    reset: () => {
      for (const key of ['check', 'result']) requests.drop(key);
      resetStore(initialState, set);
    },
  };
};

/** The transfer of one NFT, from its form to its result. */
export const useSendNFTStore = ofMember('sendNFTStore', createStore(sendNFTStore));
