import { sameMember } from '../../../api/memberSession';
import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import { createStore, putInto, resetStore, type Set } from '../../../store/createStore';
import { ofMember } from '../../../store/ofMember';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { ErrorMsgAddressUsed } from '../../../store/wallet/walletConstants';
import { refusalOf, showWalletFailure } from '../../../store/wallet/walletFailure';
import { walletClient } from '../../../store/wallet/walletSession';

const general = 'common:text_error_message';

const initialState = {
  /** What the outside wallet signs, to prove whose it is. */
  currentChallengeMsg: '',
  // These stay set after a success, until the caller has taken over.
  walletCurrentState: { addLoading: false },
  walletAddedState: { removeLoading: false, confirmLoading: false },
};

type State = typeof initialState;
interface Ends {
  onSuccess?: () => void;
  /** Looks up after a failure whether it is done all the same: only the answer may have been lost. */
  isDone?: () => Promise<boolean>;
}
interface ConnectMetamaskStore extends State {
  actions: {
    /** Resolves with the text, and with nothing after a failure. */
    findChallenge: (publicAddress: string) => Promise<string | undefined>;
    addWallet: (wallet: Ends & { publicAddress?: string; signature?: string }) => Promise<void>;
    removeWallet: (wallet: Ends & { publicAddress?: string }) => Promise<void>;
    /** Nothing can be added or removed afterwards. */
    confirmWallet: (callbacks?: Ends) => Promise<void>;
    setLoadingAddWallet: (isLoading: boolean) => void;
    setLoadingRemoveWallet: (isLoading: boolean) => void;
    setLoadingConfirmWallet: (isLoading: boolean) => void;
  };
  reset: () => void;
}

const connectMetamaskStore = (set: Set<ConnectMetamaskStore>): ConnectMetamaskStore => {
  const put = putInto(set);
  const setAdding = (isLoading: boolean, label = 'setLoadingAddWallet') =>
    set((draft) => void (draft.walletCurrentState.addLoading = isLoading), label);
  const setRemoving = (isLoading: boolean, label = 'setLoadingRemoveWallet') =>
    set((draft) => void (draft.walletAddedState.removeLoading = isLoading), label);
  const setConfirming = (isLoading: boolean, label = 'setLoadingConfirmWallet') =>
    set((draft) => void (draft.walletAddedState.confirmLoading = isLoading), label);

  async function change(
    name: string,
    setLoading: (isLoading: boolean, label: string) => void,
    ask: () => Promise<unknown>,
    { onSuccess, isDone }: Ends,
    textOf?: (failure: unknown) => string | undefined,
  ) {
    const isSame = sameMember();
    setLoading(true, `${name} Start`);
    try {
      await ask();
    } catch (failure) {
      const isDoneAnyway = isSame() && (await isDone?.());
      if (!isSame()) return;
      if (!isDoneAnyway) {
        setLoading(false, `${name} Fail`);
        showWalletFailure(failure, textOf?.(failure));
        captureExceptionWithSentry(failure);
        return;
      }
    }
    if (isSame()) onSuccess?.();
  }

  return {
    ...initialState,
    actions: {
      findChallenge: async (publicAddress) => {
        const isSame = sameMember();
        try {
          const { signMessage = '' } = await walletClient().findChallengeRedemption({ publicAddress });
          if (!isSame()) return undefined;
          put({ currentChallengeMsg: signMessage }, 'findChallenge Success');
          return signMessage;
        } catch (failure) {
          if (!isSame()) return undefined;
          showWalletFailure(failure, general);
          captureExceptionWithSentry(failure);
          return undefined;
        }
      },
      addWallet: async ({ publicAddress, signature, ...ends }) => {
        if (!publicAddress || !signature) return;
        await change(
          'addWallet',
          setAdding,
          () => walletClient().addNewAddressRedemption({ publicAddress, signature }),
          ends,
          (failure) =>
            refusalOf(failure).message === ErrorMsgAddressUsed
              ? 'chain:token_swap:msg_error_wallet_used'
              : undefined,
        );
      },
      removeWallet: async ({ publicAddress, onSuccess, isDone }) => {
        if (!publicAddress) return;
        const tell = () => {
          onSuccess?.();
          showToastSuccess(undefined, 'chain:token_swap:msg_remove_wallet_success');
        };
        const ask = () => walletClient().deleteAddressRedemption({ publicAddress });
        await change('removeWallet', setRemoving, ask, { onSuccess: tell, isDone }, () => general);
      },
      confirmWallet: (ends = {}) =>
        change('confirmWallets', setConfirming, () => walletClient().confirmWalletRedemption(), ends),
      setLoadingAddWallet: (isLoading) => setAdding(isLoading),
      setLoadingRemoveWallet: (isLoading) => setRemoving(isLoading),
      setLoadingConfirmWallet: (isLoading) => setConfirming(isLoading),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** Links the outside wallets whose vouchers are redeemed. */
export const useConnectMetamaskStore = ofMember('connectMetamaskStore', createStore(connectMetamaskStore));
