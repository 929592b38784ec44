import type { CursorPage } from '../../../api/contentTypes';
import type { ApiResponse } from '../../../api/request';
import { streamApi } from '../../../api/streamApi';
import { AppConfig } from '../../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../../createStore';
import { ofMember } from '../../ofMember';
import { type ChoiceList, choiceLists, type ChoiceSearch, noChoices } from './choiceLists';

export interface Category {
  id: string;
  name: string;
}

const initialState = {
  categories: noChoices as ChoiceList<Category>,
  search: { ...noChoices, key: '' } as ChoiceSearch<Category>,
  /** Ticked in the filters of a search. Whoever writes an article keeps what is ticked there. */
  selected: [] as Category[],
};
type State = typeof initialState;

interface SelectCategoriesStore extends State {
  actions: {
    /** The next page of all topics, or the first one anew. */
    getCategories: (isLoadMore?: boolean) => Promise<void>;
    getSearchCategories: (text: string) => Promise<void>;
    updateSelectedCategories: (selected: Category[]) => void;
  };
  reset: () => void;
}

const limit = AppConfig.recordsPerPage;

async function ask(query: { offset?: number; name?: string }): Promise<ApiResponse<CursorPage<Category>>> {
  const answer = await streamApi.getCategories({ ...query, limit });
  // oxlint-disable-next-line typescript/only-throw-error -- it is shown like any other refusal
  if (!answer.data) throw answer;
  const { list = [], meta = {} } = answer.data;
  const items = list.map(({ id, name }) => ({ id, name }));
  return { ...answer, data: { list: items, meta: { hasNextPage: meta.hasNextPage ?? false } } };
}

const selectCategoriesStore = (
  set: Set<SelectCategoriesStore>,
  get: Get<SelectCategoriesStore>,
): SelectCategoriesStore => {
  const lists = choiceLists();
  const slot = <Part extends 'categories' | 'search'>(part: Part) => ({
    read: () => get()[part],
    write: (changes: Partial<State[Part]>) =>
      set((state) => void Object.assign(state[part], changes), 'getCategories'),
  });
  return {
    ...initialState,
    actions: {
      getCategories: (isLoadMore = false) =>
        lists.getPage(slot('categories'), isLoadMore, (offset) => ask({ offset })),
      getSearchCategories: (name) => lists.search(slot('search'), name, () => ask({ name })),
      updateSelectedCategories: (selected) =>
        set((state) => {
          state.selected = selected;
        }, 'updateSelectedCategories'),
    },
    reset: () => {
      lists.drop();
      resetStore(initialState, set);
    },
  };
};

/** The topics that articles are filed under. Ask for the first page once an opening: there may be none. */
export const useSelectCategoriesStore = ofMember('selectCategoriesStore', createStore(selectCategoriesStore));
