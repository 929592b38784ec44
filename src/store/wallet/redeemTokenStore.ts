import { sameMember } from '../../api/memberSession';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { TrackingEventChain } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { ValidationError } from '../../wallet-core/account/errors';
import type { RedemptionOnChain } from '../../wallet-core/account/QavSmartAccount';
import type { TransactionReceiptEvent } from '../../wallet-core/account/receiptEvents';
import type { RedemptionInfo } from '../../wallet-core/records';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { pay } from './paying';
import type { Callbacks } from './unlocking';
import { MessageAddressUsed, MessageSignToConfirm, UnlockState } from './walletConstants';
import { refusalOf, showWalletFailure } from './walletFailure';
import { getAuthSigner, getSmartAccount, walletClient } from './walletSession';

/** The rate is confirmed. */
const agreed: unknown[] = [UnlockState.IN_QUEUED, UnlockState.IN_QUEUED_ERROR, UnlockState.CONFIRMED_RATE];

const initialState = {
  redemptionInfo: {} as RedemptionInfo,
  /** After a confirmation `isProcessing` stays, until its screen closes. */
  confirmRateState: { isProcessing: false, isError: false },
  loadingGetRedemption: false,
  refreshingGetRedemption: false,
  redemptionOnChain: {} as Partial<RedemptionOnChain>,
  /** An accepted release stays `loading` until its end is known; `isPending` when nobody could say in time. */
  redeemTokenState: {
    loading: false,
    isError: false,
    isRedeemed: false,
    isRedeemedSuccess: false,
    isPending: false,
  },
  checkAddressState: { loading: false, arbAddress: '', canUse: false },
};

type State = typeof initialState;
interface Redemption extends Pick<Callbacks, 'onSuccess'> {
  redemptionAddress?: string;
  isRefresh?: boolean;
  onError?: () => void;
}
interface RedeemTokenStore extends State {
  actions: {
    getRedemptionInfo: (callbacks?: Callbacks) => Promise<void>;
    /** Reads the contract that releases the tokens. */
    getRedemption: (redemption?: Redemption) => Promise<void>;
    /** Signs for the rate with the wallet, which has to be open, and says where the tokens go. */
    confirmRedemptionRate: (
      confirmation: Pick<Callbacks, 'onSuccess' | 'onError'> & { publicAddress: string },
    ) => Promise<void>;
    /** Releases what is due. `onSuccess` gets the operation to be followed. */
    redeemVoucherToken: (release: {
      redemptionAddress?: string;
      onSuccess?: (opHash: string) => void;
      onError?: () => void;
    }) => Promise<void>;
    /** `onSuccess` hears whether the address is taken. */
    checkReceiveAddress: (
      check: Pick<Callbacks<boolean>, 'onSuccess' | 'onError'> & { publicAddress: string },
    ) => Promise<void>;
    resetConfirmRateState: () => void;
    resetRedeemTokenState: () => void;
    setLoadingRedeemToken: (loading: boolean) => void;
    /** Keeps what the chain said of a release. */
    endRedeeming: (outcome: TransactionReceiptEvent['outcome']) => void;
    /** Also drops a check that still runs: an address that was given up receives nothing. */
    resetCheckAddressState: () => void;
  };
  reset: () => void;
}

const redeemTokenStore = (set: Set<RedeemTokenStore>, get: Get<RedeemTokenStore>): RedeemTokenStore => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      getRedemptionInfo: ({ onStart, onSuccess, onError } = {}) => {
        onStart?.();
        return requests.send({
          key: 'info',
          ask: () => walletClient().getRedemptionInfo(),
          take: (redemptionInfo) => {
            put({ redemptionInfo }, 'getRedemptionInfo Success');
            onSuccess?.();
          },
          fail: (failure) => {
            onError?.(failure);
            captureExceptionWithSentry(failure);
          },
        });
      },
      getRedemption: async ({ redemptionAddress, isRefresh = false, onSuccess, onError } = {}) => {
        if (!redemptionAddress || get().loadingGetRedemption) return;
        const flags = (loadingGetRedemption: boolean, refreshingGetRedemption: boolean) => ({
          loadingGetRedemption,
          refreshingGetRedemption,
        });
        put(flags(!isRefresh, isRefresh), 'getRedemption Start');
        await requests.send({
          key: 'chain',
          ask: async () => (await getSmartAccount()).getRedemption({ redemptionAddress }),
          take: (redemptionOnChain) => {
            put({ ...flags(false, false), redemptionOnChain }, 'getRedemption Success');
            onSuccess?.();
          },
          fail: (failure) => {
            onError?.();
            put(flags(false, false), 'getRedemption Fail');
            const issue = failure instanceof ValidationError ? failure.issues[0]?.message : undefined;
            showWalletFailure(failure, issue ?? 'common:text_error_message');
            captureExceptionWithSentry(failure);
          },
        });
      },
      confirmRedemptionRate: async ({ publicAddress, onSuccess, onError }) => {
        const isSame = sameMember();
        put({ confirmRateState: { isProcessing: true, isError: false } }, 'confirmRedemptionRate Start');
        try {
          const signature = await (await getAuthSigner()).signMessage(MessageSignToConfirm);
          try {
            await walletClient().confirmRedemptionRate({ signature, publicAddress });
          } catch (failure) {
            await get().actions.getRedemptionInfo(); // only the answer may have been lost
            if (!agreed.includes(get().redemptionInfo?.state)) throw failure;
          }
          if (!isSame()) return;
          onSuccess?.();
          put({ confirmRateState: { isProcessing: true, isError: false } }, 'confirmRedemptionRate Success');
          trackEvent({ event: TrackingEventChain.UNLOCK_CONFIRM, sendWithUserId: true });
        } catch (failure) {
          if (!isSame()) return;
          put({ confirmRateState: { isProcessing: false, isError: true } }, 'confirmRedemptionRate Fail');
          const isTaken = refusalOf(failure).message === MessageAddressUsed;
          showWalletFailure(failure, isTaken ? 'chain:token_swap:msg_address_exist' : undefined);
          onError?.(refusalOf(failure));
          captureExceptionWithSentry(failure);
        }
      },
      redeemVoucherToken: async ({ redemptionAddress, onSuccess, onError }) => {
        if (!redemptionAddress) return;
        const write = (changes: Partial<State['redeemTokenState']>, step: string) =>
          set((draft) => void Object.assign(draft.redeemTokenState, changes), `redeemVoucherToken ${step}`);
        write({ loading: true, isRedeemed: true, isPending: false }, 'Start');
        await pay({
          send: (account) => account.redeemVoucherToken({ redemptionAddress }),
          onAccepted: (opHash) => {
            write({ isError: false, isRedeemedSuccess: true }, 'Success');
            onSuccess?.(opHash);
            trackEvent({ event: TrackingEventChain.QAV_CLAIMED, sendWithUserId: true });
          },
          onFail: () => {
            write({ loading: false, isError: true, isRedeemedSuccess: false }, 'Fail');
            onError?.();
          },
        });
      },
      checkReceiveAddress: ({ publicAddress, onSuccess, onError }) => {
        put(
          { checkAddressState: { ...get().checkAddressState, loading: true } },
          'checkReceiveAddress Start',
        );
        const settle = (arbAddress: string, step: string) =>
          put(
            { checkAddressState: { loading: false, arbAddress, canUse: arbAddress !== '' } },
            `checkReceiveAddress ${step}`,
          );
        return requests.send({
          key: 'address',
          ask: () => walletClient().checkReceiveAddress({ publicAddress }),
          take: ({ exits }) => {
            settle(exits ? '' : publicAddress, `Success isExist: ${exits}`);
            onSuccess?.(exits);
          },
          fail: (failure) => {
            settle('', 'Fail');
            showWalletFailure(failure);
            onError?.(failure);
            captureExceptionWithSentry(failure);
          },
        });
      },
      resetConfirmRateState: () =>
        put({ confirmRateState: initialState.confirmRateState }, 'resetConfirmRateState'),
      resetRedeemTokenState: () =>
        put({ redeemTokenState: initialState.redeemTokenState }, 'resetRedeemTokenState'),
      setLoadingRedeemToken: (loading) =>
        set((draft) => void (draft.redeemTokenState.loading = loading), 'setLoadingRedeemToken'),
      endRedeeming: (outcome) => {
        const hasFailed = outcome === 'failed';
        const redeemTokenState = {
          loading: false,
          isError: hasFailed,
          isRedeemed: true,
          isRedeemedSuccess: !hasFailed,
          isPending: outcome === 'unknown',
        };
        put({ redeemTokenState }, `endRedeeming ${outcome}`);
      },
      resetCheckAddressState: () => {
        requests.drop('address');
        put({ checkAddressState: initialState.checkAddressState }, 'resetCheckAddressState');
      },
    },
    reset: () => {
      for (const key of ['info', 'chain', 'address']) requests.drop(key);
      resetStore(initialState, set);
    },
  };
};

/** How vouchers of outside wallets become tokens, week by week. */
export const useRedeemTokenStore = ofMember('redeemTokenStore', createStore(redeemTokenStore));
