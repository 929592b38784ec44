import { AppConfig } from '../../config/appConfig';
import { captureExceptionWithSentry } from '../../platform/crashReporting';
import { isSameAddress, type WalletTransaction } from '../../wallet-core/records';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { getTokenAddress } from './tokenAddress';
import { TrxMethod, TrxStatus } from './walletConstants';
import { showWalletFailure } from './walletFailure';
import { walletClient } from './walletSession';

const initialTransactions = {
  data: [] as WalletTransaction[],
  /** At first too, so that what is to come shows its shape. */
  isLoading: true,
  isRefreshing: false,
  page: 1,
  canLoadMore: false,
  /** The last page could not be loaded: an empty list then says nothing. */
  hasFailed: false,
};
const initialState = {
  /** Amounts may be hidden from whoever looks over a member's shoulder. */
  isShowBalance: true,
  activeTab: 0,
  isLoadedToken: false,
  transactions: initialTransactions,
};

type State = typeof initialState;
interface WalletPortfolioStore extends State {
  actions: {
    toggleVisibility: () => void;
    setActiveTab: (index: number) => void;
    resetActiveTab: () => void;
    clearTransactions: () => void;
    setLoadedToken: (isLoaded: boolean) => void;
    /** Loads the next page, or with `isRefresh` the first one anew. `isQuiet`: nobody has asked. Never rejects. */
    getTransactions: (isRefresh?: boolean, isQuiet?: boolean) => Promise<void>;
  };
  reset: () => void;
}

/** Fees stand in the payment that they belong to. */
const isShown = ({ recipient, status, method }: WalletTransaction, token: string) =>
  !isSameAddress(recipient.address, token) || status === TrxStatus.FAIL || method === TrxMethod.CREATE_NFT;

/** One operation may move several things. */
const keyOf = ({ hash, type, recipient, token, amount }: WalletTransaction) =>
  [hash, type, recipient.address, token.symbol, amount].join(' ');

/** A page that holds nothing but fees would look like the end, so the one behind it comes along. */
async function readPage(first: number) {
  const token = await getTokenAddress();
  for (let page = first; ;) {
    const { list, meta } = await walletClient().getTransactions(token, {
      page,
      limit: AppConfig.recordsPerPage,
    });
    const shown = list.filter((entry) => isShown(entry, token));
    const next = meta?.nextPage ?? page + 1;
    if (shown.length || !list.length) return { shown, page: next, canLoadMore: list.length > 0 };
    page = next;
  }
}

const walletPortfolioStore = (
  set: Set<WalletPortfolioStore>,
  get: Get<WalletPortfolioStore>,
): WalletPortfolioStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const write = (changes: Partial<State['transactions']>, label: string) =>
    set((draft) => void Object.assign(draft.transactions, changes), label);
  return {
    ...initialState,
    actions: {
      toggleVisibility: () => put({ isShowBalance: !get().isShowBalance }, 'toggleVisibility'),
      setActiveTab: (activeTab) => put({ activeTab }, 'setActiveTab'),
      resetActiveTab: () => put({ activeTab: 0 }, 'resetActiveTab'),
      clearTransactions: () => {
        requests.drop();
        put({ transactions: initialTransactions }, 'clearTransactions');
      },
      setLoadedToken: (isLoadedToken) => put({ isLoadedToken }, 'setLoadedToken'),
      getTransactions: (isAnew = false, isQuiet = false) => {
        const { data, page, canLoadMore, hasFailed } = get().transactions;
        // Of a history that is whole only a refresh can have failed: that is what is tried again.
        const isRefresh = isAnew || (hasFailed && data.length > 0 && !canLoadMore);
        write(
          { isRefreshing: isRefresh, isLoading: !isRefresh, hasFailed: false },
          'getTransactions Fetching',
        );
        return requests.send({
          ask: () => readPage(isRefresh ? 1 : page),
          take: ({ shown, ...position }) => {
            // What was paid meanwhile moves the pages.
            const known = new Set(data.map(keyOf));
            const isNew = (entry: WalletTransaction) => !known.has(keyOf(entry));
            write(
              {
                ...position,
                data: isRefresh ? shown : [...data, ...shown.filter(isNew)],
                isLoading: false,
                isRefreshing: false,
              },
              'getTransactions Success',
            );
          },
          fail: (failure) => {
            write({ isLoading: false, isRefreshing: false, hasFailed: true }, 'getTransactions Fail');
            if (!isQuiet) showWalletFailure(failure);
            captureExceptionWithSentry(failure);
          },
        });
      },
    },
    reset: () => {
      requests.drop();
      resetStore(initialState, set);
    },
  };
};

/** How the portfolio is looked at, and the history of payments. */
export const useWalletPortfolioStore = ofMember('walletPortfolioStore', createStore(walletPortfolioStore));

/**
 * For whatever moves tokens: a payment may be on its way, and no other failure is to be taken for its own. A history that
 * nobody has opened yet is loaded when somebody does.
 */
export async function refreshHistory() {
  const { transactions, actions } = useWalletPortfolioStore.getState();
  if (transactions.page > 1) await actions.getTransactions(true, true);
}
