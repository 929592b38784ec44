import { groupsApi } from '../../../api/groupsApi';
import type { GroupHistoryEntry, GroupId } from '../../../api/groupTypes';
import { AppConfig } from '../../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../../../store/createStore';
import { emptyRecords, mergeItems, type RecordList } from '../../../store/groups/recordList';
import { ofMember } from '../../../store/ofMember';
import { pagedList } from '../../../store/pagedList';
import { showFailure } from '../../../store/showFailure';
import { groupSlots, type OfGroups } from '../groupSlots';

/** The service gives changes no ids: their place tells them apart. */
export type HistoryItem = GroupHistoryEntry & { id: string };
type History = RecordList<HistoryItem> & { failure?: unknown };
export const emptyHistory: History = emptyRecords<HistoryItem>();

const groupHistoryActions = (set: Set<OfGroups<History>>, get: Get<OfGroups<History>>) => {
  const pages = pagedList();
  const { read, write } = groupSlots(set, get, emptyHistory);
  return {
    getGroupHistory: (groupId: GroupId, isRefresh = false) =>
      pages.load<History, HistoryItem>({
        key: groupId,
        isRefresh,
        read: () => read(groupId),
        write: (changes, step) => write(groupId, changes, `getGroupHistory ${step}`),
        ask: async ({ offset, after }) => {
          const query = { limit: AppConfig.recordsPerPage, cursor: after ?? undefined };
          const { data, meta } = await groupsApi.getGroupHistory(groupId, query);
          const isEnd = !offset && data.length < AppConfig.recordsPerPage;
          const next = (!isEnd && meta?.cursors?.next) || null;
          const list = data.map((entry, place) => ({ ...entry, id: `${offset + place}` }));
          return { list, meta: { hasNextPage: next !== null, endCursor: next } };
        },
        keep: (entries, isFirst) => {
          const items = mergeItems(read(groupId).items, entries, isFirst);
          write(groupId, { items, failure: undefined }, 'getGroupHistory');
        },
        onFail: (failure) => {
          write(groupId, { failure }, 'getGroupHistory');
          showFailure(failure);
        },
      }),
  };
};

interface GroupHistoryStore extends OfGroups<History> {
  actions: ReturnType<typeof groupHistoryActions>;
  reset: () => void;
}

const groupHistoryStore = (set: Set<GroupHistoryStore>, get: Get<GroupHistoryStore>): GroupHistoryStore => ({
  groups: {},
  actions: groupHistoryActions(set as Set<OfGroups<History>>, get),
  reset: () => resetStore({ groups: {} }, set),
});

/** What communities and groups were called, and who could see them. */
export const useGroupHistoryStore = ofMember('groupHistoryStore', createStore(groupHistoryStore));
