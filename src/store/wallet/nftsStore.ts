import type { WalletNFT } from '../../wallet-core/records';
import { createStore, type Get, putInto, resetStore, type Set as SetState } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { LIMIT_NFT_PER_PAGE, type NFTEntity, type NFTType } from './walletConstants';
import { showWalletFailure } from './walletFailure';
import { walletClient } from './walletSession';

const previewLength = 2;
const initialAll = {
  hashs: [] as string[],
  isLoading: false,
  isRefreshing: false,
  hasFailed: false,
  page: 1,
  canLoadMore: false,
};
const initialState = {
  /** The first ones of each kind, by hash. A kind that the service has not told yet is missing. */
  sectionNFTs: { ONFT: {}, ENFT: {} } as Record<NFTType, Partial<Record<NFTEntity, string[]>>>,
  /** All of the one kind whose list is open. */
  allNFTs: initialAll,
  dataNFTs: {} as Record<string, WalletNFT>,
};

type State = typeof initialState;
export interface NFTKind {
  type: NFTType;
  entity: NFTEntity;
}
interface NFTsStore extends State {
  actions: {
    getSectionNFTs: (kind: NFTKind) => Promise<void>;
    /** Loads the next page, or with `isRefresh` the first one anew. */
    getAllNFTs: (list: NFTKind & { isRefresh?: boolean }) => Promise<void>;
    addToNFTs: (added: { data: WalletNFT[] }) => void;
    clearAllNFTsState: () => void;
    clearSectionNFTsState: () => void;
  };
  reset: () => void;
}

const nftsStore = (set: SetState<NFTsStore>, get: Get<NFTsStore>): NFTsStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const sectionKeys = new Set<string>();
  const dropSections = () => {
    for (const key of sectionKeys) requests.drop(key);
  };
  const hashesOf = (list: WalletNFT[]) => list.flatMap(({ hash }) => hash || []);
  return {
    ...initialState,
    actions: {
      getSectionNFTs: ({ type, entity }) => {
        const key = `${type} ${entity}`;
        sectionKeys.add(key);
        return requests.send({
          key,
          ask: () => walletClient().getMyNFT({ type, entity, limit: previewLength }),
          take: ({ list }) => {
            get().actions.addToNFTs({ data: list });
            set(
              (draft) => void (draft.sectionNFTs[type][entity] = hashesOf(list)),
              `getSectionNFTs Success ${key}`,
            );
          },
          fail: showWalletFailure,
        });
      },
      getAllNFTs: ({ type, entity, isRefresh = false }) => {
        const { hashs, page, isLoading, isRefreshing } = get().allNFTs;
        if (isLoading || isRefreshing) return Promise.resolve();
        const write = (changes: Partial<State['allNFTs']>, label: string) =>
          set((draft) => void Object.assign(draft.allNFTs, changes), label);
        write({ isRefreshing: isRefresh, isLoading: !isRefresh, hasFailed: false }, 'getAllNFTs Start');
        return requests.send({
          key: 'all',
          ask: () =>
            walletClient().getMyNFT({ type, entity, page: isRefresh ? 1 : page, limit: LIMIT_NFT_PER_PAGE }),
          take: ({ list, meta }) => {
            get().actions.addToNFTs({ data: list });
            write(
              {
                hashs: [...new Set([...(isRefresh ? [] : hashs), ...hashesOf(list)])],
                canLoadMore: list.length > 0,
                page: meta?.nextPage,
                isLoading: false,
                isRefreshing: false,
              },
              `getAllNFTs Success ${type} ${entity}`,
            );
          },
          fail: (failure) => {
            write({ isLoading: false, isRefreshing: false, hasFailed: true }, 'getAllNFTs Error');
            showWalletFailure(failure);
          },
        });
      },
      addToNFTs: ({ data }) =>
        set((draft) => {
          for (const nft of data) if (nft.hash) draft.dataNFTs[nft.hash] = nft;
        }, 'addToNFTs'),
      clearAllNFTsState: () => {
        requests.drop('all'); // another kind's list is next
        put({ allNFTs: initialAll }, 'clearAllNFTsState');
      },
      clearSectionNFTsState: () => {
        dropSections();
        put({ sectionNFTs: initialState.sectionNFTs }, 'clearSectionNFTsState');
      },
    },
    reset: () => {
      requests.drop('all');
      dropSections();
      resetStore(initialState, set);
    },
  };
};

/** The NFTs in the member's wallet. */
export const useNftsStore = ofMember('nftsStore', createStore(nftsStore));
