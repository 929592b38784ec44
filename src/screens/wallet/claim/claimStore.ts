import { captureExceptionWithSentry } from '../../../platform/crashReporting';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { showWalletFailure } from '../../../store/wallet/walletFailure';
import { refreshHistory } from '../../../store/wallet/walletPortfolioStore';
import { walletClient } from '../../../store/wallet/walletSession';
import { useWalletStore } from '../../../store/wallet/walletStore';
import { timeOut } from '../../../utils/timeOut';
import type { ClaimRecord } from '../../../wallet-core/records';
import { isClaimed } from './claimRules';

/** Milliseconds until the claimed tokens are in the wallet. */
const settling = 1000;

const initialState = {
  /** The newest first. */
  claimHistory: { data: [] as ClaimRecord[], isLoading: true, isError: false },
  claim: { isLoading: false, isError: false, isSuccess: false },
};

type State = typeof initialState;
interface ClaimStore extends State {
  actions: { getClaimHistory: () => Promise<void>; claim: () => Promise<void> };
  reset: () => void;
}

const readHistory = () =>
  walletClient().getClaimHistory({ startTime: useWalletStore.getState().wallet.data.createdAt });

/**
 * Resolves with the history that has the day's tokens. Whoever is refused, or hears nothing, may have them all the same:
 * by a try before, or on another device.
 */
async function claimOnce(earlier: ClaimRecord[]) {
  try {
    return [await walletClient().claim(), ...earlier];
  } catch (failure) {
    const history = await readHistory().catch(() => []);
    const [latest] = history;
    if (!latest || !isClaimed(latest) || latest.createdAt === earlier[0]?.createdAt) throw failure;
    return history;
  }
}

const claimStore = (set: Set<ClaimStore>, get: Get<ClaimStore>): ClaimStore => {
  const put = putInto(set);
  const requests = latestRequest();
  /** Goes on when its page closes. */
  let claiming: Promise<unknown> | undefined;
  return {
    ...initialState,
    actions: {
      getClaimHistory: () => {
        const write = (changes: Partial<State['claimHistory']>, step: string) =>
          set((draft) => void Object.assign(draft.claimHistory, changes), `getClaimHistory ${step}`);
        write({ isLoading: true, isError: false }, 'Start');
        return requests.send({
          key: 'history',
          ask: async () => {
            await claiming?.catch(() => undefined);
            return readHistory();
          },
          take: (data) => write({ data, isLoading: false }, 'Success'),
          fail: (failure) => {
            write({ isLoading: false, isError: true }, 'Fail');
            showWalletFailure(failure);
            captureExceptionWithSentry(failure);
          },
        });
      },
      /** Asks for the free tokens of the day. */
      claim: () => {
        const earlier = get().claimHistory.data;
        put({ claim: { isLoading: true, isError: false, isSuccess: false } }, 'claim Start');
        return requests.send({
          key: 'claim',
          ask: async () => {
            const claimed = claimOnce(earlier);
            claiming = claimed;
            const data = await claimed;
            await timeOut(settling);
            void refreshHistory();
            await useWalletStore.getState().actions.getWalletDetail();
            return data;
          },
          take: (data) => {
            requests.drop('history'); // an older answer lacks this claim
            put(
              {
                claimHistory: { data, isLoading: false, isError: false },
                claim: { isLoading: false, isError: false, isSuccess: true },
              },
              'claim Success',
            );
          },
          fail: (failure) => {
            put({ claim: { isLoading: false, isError: true, isSuccess: false } }, 'claim Fail');
            captureExceptionWithSentry(failure);
          },
        });
      },
    },
    reset: () => {
      for (const key of ['history', 'claim']) requests.drop(key);
      resetStore(initialState, set);
    },
  };
};

/** The free tokens of each day. */
export const useClaimStore = ofMember('claimStore', createStore(claimStore));
