import { sameMember } from '../../api/memberSession';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import type { AddressOwner } from '../../wallet-core/account/QavSmartAccountClient';
import { isSameAddress } from '../../wallet-core/records';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { getTokenAddress } from './tokenAddress';
import type { Callbacks } from './unlocking';
import { AssetTypeGasItem } from './walletConstants';
import { showWalletFailure } from './walletFailure';
import { getAuthSigner, getSmartAccount, walletClient } from './walletSession';
import { useWalletStore } from './walletStore';

const general = 'common:text_error_message';
const noError = { isError: false, message: '' };
const failed = { isError: true, message: general };

interface TransferResult {
  gasFee: string;
  tokenName: string;
  /** Seconds since 1970; empty while the history doesn't know it. */
  createdAt: number | '';
}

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
    dataResult: {} as Partial<TransferResult>,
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

  async function resultOf(addressTo: string, transactionHash: string): Promise<TransferResult> {
    const { gasFee } = get().estimateTransactionFee;
    const token = await getTokenAddress();
    const { list } = await walletClient().getTransactions(token, { page: 1, limit: 5 });
    const entryTo = (address: string) =>
      list.find(
        ({ hash, recipient }) => hash === transactionHash && isSameAddress(recipient.address, address),
      );
    const fee = entryTo(token);
    return {
      gasFee: fee?.amount ?? gasFee ?? '0',
      createdAt: entryTo(addressTo)?.createdAt ?? fee?.createdAt ?? '',
      tokenName: fee?.token.symbol ?? useWalletStore.getState().wallet.data.balances?.[0]?.symbol ?? '',
    };
  }

  return {
    ...initialState,
    actions: {
      estimateTransactionFeeNFT: ({ addressTo, contractAddress, tokenId }) => {
        put({ loadingCheckInfo: true }, 'estimateTransactionFeeNFT Start');
        return requests.send({
          key: 'check',
          ask: async () => {
            await getAuthSigner();
            const account = await getSmartAccount();
            const changes = await account.transferNFT({ to: addressTo, contractAddress, tokenId }, true);
            const { paymasterAddress } = account.getConfigs();
            const fee = changes.find(
              ({ to, assetType }) =>
                isSameAddress(to, paymasterAddress) && isSameAddress(assetType, AssetTypeGasItem),
            );
            return fee?.amount ?? '0';
          },
          take: (gasFee) => {
            put(
              { estimateTransactionFee: { gasFee }, errorEstimateFee: noError },
              'estimateTransactionFeeNFT Success',
            );
            void get().actions.getRecipientInfoNFT(addressTo); // which ends the loading
            trackEvent({ event: TrackingEventChain.NFT_SEND_INFO_CHECKED });
          },
          fail: (failure) => {
            put({ loadingCheckInfo: false, errorEstimateFee: failed }, 'estimateTransactionFeeNFT Fail');
            showWalletFailure(failure, general);
            captureExceptionWithSentry(failure);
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
            showWalletFailure(failure, general);
            captureExceptionWithSentry(failure);
          },
        });
      },
      sendNFT: async ({ addressTo, contractAddress, tokenId, nftType, nftName, onNext, onError }) => {
        const isSame = sameMember();
        write({ loadingSendNFT: true, opHash: '' }, 'sendNFT Start');
        try {
          await getAuthSigner();
          const account = await getSmartAccount();
          const opHash = await account.transferNFT({ to: addressTo, contractAddress, tokenId });
          if (!isSame()) return;
          write({ opHash }, 'sendNFT still in progress');
          onNext?.(opHash);
          trackEvent({
            event: TrackingEventChain.NFT_SENT,
            properties: { nft_type: nftType, nft_name: nftName, nft_length: 1 },
            sendWithUserId: true,
          });
        } catch (failure) {
          if (!isSame()) return;
          write({ loadingSendNFT: false }, 'sendNFT Fail');
          showWalletFailure(failure);
          captureExceptionWithSentry(failure);
          onError?.();
        }
      },
      getDataTransactionNFT: async ({ addressTo, transactionHash, onSuccess, onError }) => {
        const { isFetchingDataTransaction, sendNFTState } = get();
        if (isFetchingDataTransaction || Object.keys(sendNFTState.dataResult).length) return;
        put({ isFetchingDataTransaction: true }, 'getDataTransactionNFT Start');
        await requests.send({
          key: 'result',
          ask: () => resultOf(addressTo, transactionHash),
          take: (dataResult) => {
            put({ isFetchingDataTransaction: false });
            write(
              { loadingSendNFT: false, hash: transactionHash, dataResult },
              'getDataTransactionNFT Success',
            );
            onSuccess?.();
          },
          fail: (failure) => {
            put({ isFetchingDataTransaction: false });
            write({ loadingSendNFT: false, hash: transactionHash }, 'getDataTransactionNFT Fail');
            showWalletFailure(failure, general);
            captureExceptionWithSentry(failure);
            onError?.(failure);
          },
        });
      },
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
