import type { ContentRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { carryOut } from '../../../store/carryOut';
import { useSeries } from '../../../store/content/seriesStore';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { showToastError } from '../../../store/modalStore';
import { ofMember } from '../../../store/ofMember';
import { openings } from '../../../store/openings';
import { emptyList, type ListSlot, pagedList } from '../../../store/pagedList';

const pageSize = 15;

const initialState = {
  /** The text of the last search. */
  key: '',
  list: emptyList,
  /** What was found, by id. */
  items: {} as Record<string, ContentRecord>,
  /** On its way into the series, or there since the list was opened. */
  added: {} as Record<string, 'adding' | 'added' | undefined>,
};
type State = typeof initialState;

interface AddContentsInSeriesStore extends State {
  actions: {
    /** Looks for contents that may join the series: the next page, or the first one for a text. */
    searchContentsInSeries: (
      seriesId: string,
      options: { isLoadMore?: boolean; keywork?: string },
    ) => Promise<void>;
    addContentInSeries: (seriesId: string, contentId: string) => Promise<void>;
  };
  reset: () => void;
}

const addContentsInSeriesStore = (
  set: Set<AddContentsInSeriesStore>,
  get: Get<AddContentsInSeriesStore>,
): AddContentsInSeriesStore => {
  const pages = pagedList();
  const list = openings();
  return {
    ...initialState,
    actions: {
      searchContentsInSeries: async (seriesId, { isLoadMore = false, keywork = get().key }) => {
        if (!seriesId) return;
        if (!isLoadMore) {
          set((state) => Object.assign(state, { key: keywork, list: emptyList }), 'searchContentsInSeries');
        }
        await pages.load<ListSlot, ContentRecord>({
          isRefresh: !isLoadMore,
          read: () => get().list,
          write: (changes, step) =>
            set((state) => void Object.assign(state.list, changes), `searchContentsInSeries ${step}`),
          ask: async ({ after: endCursor }) => {
            const options = { keywork, limit: pageSize, endCursor };
            const { data } = await streamApi.searchContentsInSeries(seriesId, options);
            return data?.list && { list: data.list, meta: data.meta };
          },
          keep: (found) =>
            set((state) => {
              for (const content of found) state.items[content.id] = content;
            }, 'searchContentsInSeries'),
          onFail: showToastError,
        });
      },
      addContentInSeries: async (seriesId, contentId) => {
        if (get().added[contentId]) return;
        const isOpen = list.current();
        const mark = (as: State['added'][string]) => {
          if (!isOpen()) return;
          set((state) => {
            state.added[contentId] = as;
          }, 'setSelectingContent');
        };
        mark('adding');
        await carryOut({
          ask: () => streamApi.addContentInSeries(seriesId, { itemId: contentId }),
          take: () => {
            mark('added');
            void useSeries.getState().actions.getSeriesDetail(seriesId, true);
          },
          fail: () => {
            mark(undefined);
            void useSeries.getState().actions.getSeriesDetail(seriesId, true); // only the answer may have been lost
          },
          // It may have been deleted.
          reload: () => {
            if (isOpen()) void get().actions.searchContentsInSeries(seriesId, {});
          },
        });
      },
    },
    reset: () => {
      pages.drop();
      list.close();
      resetStore(initialState, set);
    },
  };
};

/** What an editor finds to add to a series. */
export const useAddContentsInSeries = ofMember(
  'addContentsInSeriesStore',
  createStore(addContentsInSeriesStore),
);
