import type { ContentRecord, CursorPage, TagRecord } from '../../../api/contentTypes';
import type { ApiResponse } from '../../../api/request';
import { streamApi } from '../../../api/streamApi';
import { createStore, type Get, resetStore, type Set } from '../../createStore';
import { ofMember } from '../../ofMember';
import { type ChoiceList, choiceLists, type ChoiceSearch, noChoices } from './choiceLists';

interface Lists<Item> {
  list: ChoiceList<Item>;
  search: ChoiceSearch<Item>;
}
interface GroupChoicesStore<Item> extends Lists<Item> {
  actions: {
    /** What these groups have: the next page, or the first one anew. */
    load: (isLoadMore: boolean, groupIds: string[]) => Promise<void>;
    find: (text: string, groupIds: string[]) => Promise<void>;
  };
  reset: () => void;
}
type Ask<Item> = (query: { groupIds: string[]; offset?: number }) => Promise<ApiResponse<CursorPage<Item>>>;

/** What groups offer of one kind to whoever writes for them. What is ticked belongs to the writer. */
function groupChoices<Item extends { id: string }>(name: string, textParameter: string, ask: Ask<Item>) {
  const initialState: Lists<Item> = { list: noChoices, search: { ...noChoices, key: '' } };
  const groupChoicesStore = (
    set: Set<GroupChoicesStore<Item>>,
    get: Get<GroupChoicesStore<Item>>,
  ): GroupChoicesStore<Item> => {
    const lists = choiceLists();
    const slot = <Part extends keyof Lists<Item>>(part: Part) => ({
      read: () => get()[part],
      write: (changes: Partial<Lists<Item>[Part]>, step: string) =>
        set((state) => void Object.assign(state[part], changes), `${name} ${part}${step}`),
    });
    return {
      ...initialState,
      actions: {
        load: (isLoadMore, groupIds) =>
          lists.getPage(slot('list'), isLoadMore, (offset) => ask({ groupIds, offset })),
        find: (text, groupIds) =>
          lists.search(slot('search'), text, () => ask({ groupIds, [textParameter]: text })),
      },
      reset: () => {
        lists.drop();
        resetStore(initialState, set);
      },
    };
  };
  return ofMember(name, createStore(groupChoicesStore));
}

/** The series that a content may join. */
export const useSelectSeries = groupChoices<ContentRecord>(
  'selectSeriesStore',
  'contentSearch',
  streamApi.searchSeries,
);
/** The tags that a content may have. They are asked for by root groups. */
export const useSelectTags = groupChoices<TagRecord>(
  'selectTagsStore',
  'name',
  streamApi.searchTagsInAudiences,
);
export type GroupChoices<Item extends { id: string }> = ReturnType<typeof groupChoices<Item>>;

interface GroupItem {
  id: string;
  rootGroupId?: string;
  level?: number;
  /** The root group comes first. */
  parents?: string[];
}
const getRootGroupIdFromGroupItem = ({ id, rootGroupId, level, parents }: GroupItem) =>
  rootGroupId || (level === 0 ? id : (parents?.[0] ?? ''));

/** Communities keep the tags of all their groups. */
export const rootGroupsOf = (groups: GroupItem[]) => [
  ...new Set(groups.map(getRootGroupIdFromGroupItem).filter(Boolean)),
];
