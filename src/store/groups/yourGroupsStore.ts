import { groupsApi } from '../../api/groupsApi';
import type { GroupRecord } from '../../api/groupTypes';
import { AppConfig } from '../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { pagedList, pageOf, type Refresh } from '../pagedList';
import { emptyRecords, mergeItems, type RecordList } from './recordList';

const initialState = emptyRecords<GroupRecord>();

interface YourGroups extends RecordList<GroupRecord> {
  actions: { getYourGroups: (refreshing?: Refresh) => Promise<void> };
  reset: () => void;
}

const yourGroupsState = (set: Set<YourGroups>, get: Get<YourGroups>): YourGroups => {
  const pages = pagedList();
  return {
    ...initialState,
    actions: {
      getYourGroups: (refreshing = false) =>
        pages.load({
          isRefresh: refreshing,
          keepsLength: true,
          read: get,
          write: (changes, step) =>
            set((state) => void Object.assign(state, changes), `getYourGroups${step}`),
          ask: async ({ offset }) =>
            pageOf(await groupsApi.getJoinedAllGroups({ offset, limit: AppConfig.recordsPerPage })),
          keep: (groups, isFirst) =>
            set((state) => {
              state.items = mergeItems(state.items, groups, isFirst);
            }, 'getYourGroups'),
        }),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The groups that the member has joined, in whatever community. */
export const useYourGroups = ofMember('yourGroupsState', createStore(yourGroupsState));
