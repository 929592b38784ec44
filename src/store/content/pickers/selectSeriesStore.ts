import type { ContentRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { createStore, type Get, resetStore, type Set } from '../../createStore';
import { ofMember } from '../../ofMember';
import { type ChoiceList, choiceLists, type ChoiceSearch, noChoices } from './choiceLists';

const initialState = {
  listSeries: noChoices as ChoiceList<ContentRecord>,
  search: { ...noChoices, key: '' } as ChoiceSearch<ContentRecord>,
};
type State = typeof initialState;

interface SelectSeriesStore extends State {
  actions: {
    /** The series of these groups: the next page, or the first one anew. */
    getSeries: (isLoadMore: boolean, params: { groupIds: string[] }) => Promise<void>;
    searchSeries: (params: { groupIds: string[]; contentSearch?: string }) => Promise<void>;
  };
  reset: () => void;
}

const selectSeriesStore = (set: Set<SelectSeriesStore>, get: Get<SelectSeriesStore>): SelectSeriesStore => {
  const lists = choiceLists();
  const slot = <Part extends keyof State>(part: Part, label: string) => ({
    read: () => get()[part],
    write: (changes: Partial<State[Part]>, step: string) =>
      set((state) => void Object.assign(state[part], changes), label + step),
  });
  return {
    ...initialState,
    actions: {
      getSeries: (isLoadMore, params) =>
        lists.getPage(slot('listSeries', 'getSeries'), isLoadMore, (offset) =>
          streamApi.searchSeries({ ...params, offset }),
        ),
      searchSeries: ({ contentSearch = '', ...params }) =>
        lists.search(slot('search', 'searchSeries'), contentSearch, () =>
          streamApi.searchSeries({ ...params, contentSearch }),
        ),
    },
    reset: () => {
      lists.drop();
      resetStore(initialState, set);
    },
  };
};

/** The series that a content may join: those of its groups. What is ticked belongs to whoever writes it. */
export const useSelectSeries = ofMember('selectSeriesStore', createStore(selectSeriesStore));
