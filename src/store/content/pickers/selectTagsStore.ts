import type { TagRecord } from '../../../api/contentTypes';
import { streamApi } from '../../../api/streamApi';
import { createStore, type Get, resetStore, type Set } from '../../createStore';
import { ofMember } from '../../ofMember';
import { type ChoiceList, choiceLists, type ChoiceSearch, noChoices } from './choiceLists';

const initialState = {
  /** The root groups whose tags are listed. */
  communityIds: [] as string[],
  /** Loads until its picker says that there is nothing to load. */
  listTag: { ...noChoices, loading: true } as ChoiceList<TagRecord>,
  search: { ...noChoices, key: '' } as ChoiceSearch<TagRecord>,
};
type State = typeof initialState;

interface SelectTagsStore extends State {
  actions: {
    /** The tags of the communities with these root groups: the next page, or the first one anew. */
    getTags: (isLoadMore: boolean, params: { groupIds: string[] }) => Promise<void>;
    searchTags: (params: { groupIds: string[]; name?: string }) => Promise<void>;
    setListTagLoading: (isLoading: boolean) => void;
    setCommunityIds: (ids: string[]) => void;
  };
  reset: () => void;
}

const selectTagsStore = (set: Set<SelectTagsStore>, get: Get<SelectTagsStore>): SelectTagsStore => {
  const lists = choiceLists();
  const slot = <Part extends 'listTag' | 'search'>(part: Part, label: string) => ({
    read: () => get()[part],
    write: (changes: Partial<State[Part]>, step: string) =>
      set((state) => void Object.assign(state[part], changes), label + step),
  });
  return {
    ...initialState,
    actions: {
      getTags: (isLoadMore, params) =>
        lists.getPage(slot('listTag', 'getTags'), isLoadMore, (offset) =>
          streamApi.searchTagsInAudiences({ ...params, offset }),
        ),
      searchTags: ({ name = '', ...params }) =>
        lists.search(slot('search', 'searchTags'), name, () =>
          streamApi.searchTagsInAudiences({ ...params, name }),
        ),
      setListTagLoading: (isLoading) =>
        set((state) => {
          state.listTag.loading = isLoading;
        }, 'setListTagLoading'),
      setCommunityIds: (ids) =>
        set((state) => {
          state.communityIds = ids;
        }, 'setCommunityIds'),
    },
    reset: () => {
      lists.drop();
      resetStore(initialState, set);
    },
  };
};

/** The tags that a content may have: those of its communities. What is ticked belongs to whoever writes it. */
export const useSelectTags = ofMember('selectTagsStore', createStore(selectTagsStore));
