import type { GifRecord } from '../../api/contentTypes';
import { sameMember } from '../../api/memberSession';
import { streamApi } from '../../api/streamApi';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { listOf } from '../listOf';
import { ofMember } from '../ofMember';

const initialState = {
  /** The GIF service's key, which the content service hands out. */
  apiKey: '',
  /** The GIFs that are popular now. */
  data: [] as GifRecord[],
  searchResults: [] as GifRecord[],
  loading: false,
  hasFailed: false,
  /** The last page of a search was an empty one. */
  hasAll: false,
};

type State = typeof initialState;
interface GiphyStore extends State {
  actions: {
    getAPIKey: () => Promise<void>;
    getTrending: () => Promise<void>;
    /** The next page of a search. A new text needs `clearSearch` first. */
    getSearch: (text: string) => Promise<void>;
    clearSearch: () => void;
  };
  reset: () => void;
}

const giphyStore = (set: Set<GiphyStore>, get: Get<GiphyStore>): GiphyStore => {
  const put = putInto(set);
  const requests = latestRequest();
  const fail = (label: string) => () => put({ loading: false, hasFailed: true }, label);
  return {
    ...initialState,
    actions: {
      getAPIKey: async () => {
        const isSame = sameMember();
        const answer = await streamApi.getGiphyAPIKey().catch(() => undefined);
        if (answer?.data && isSame()) put({ apiKey: answer.data }, 'initializeSuccess');
      },
      getTrending: () => {
        put({ loading: true, hasFailed: false }, 'getTrending');
        return requests.send({
          ask: () => streamApi.getGiphyTrending(),
          take: ({ data }) => put({ data: listOf(data), loading: false }, 'getTrendingSuccess'),
          fail: fail('getTrendingError'),
        });
      },
      getSearch: (q) => {
        put({ loading: true, hasFailed: false }, 'getSearch');
        const { searchResults: held } = get();
        return requests.send({
          ask: () => streamApi.getSearchGiphy({ q, offset: held.length }),
          take: ({ data }) => {
            const page = listOf(data).filter(({ id }) => !held.some((gif) => gif.id === id));
            const changes = { searchResults: [...held, ...page], loading: false, hasAll: !page.length };
            put(changes, 'getSearchSuccess');
          },
          fail: fail('getSearchError'),
        });
      },
      clearSearch: () => {
        requests.drop();
        put({ searchResults: [], loading: false, hasFailed: false, hasAll: false }, 'clearSearch');
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** GIFs to choose from. */
export const useGiphyStore = ofMember('giphyStore', createStore(giphyStore));
