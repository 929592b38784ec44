import { authApi } from '../../../api/authApi';
import type { LoginLogRecord } from '../../../api/authTypes';
import { AppConfig } from '../../../config/appConfig';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { emptyRecords, mergeItems, type RecordList } from '../../../store/groups/recordList';
import { ofMember } from '../../../store/ofMember';
import { pagedList } from '../../../store/pagedList';
import { cursorPage } from './cursorPage';

const initialState = emptyRecords<LoginLogRecord>();

interface LoginLogsStore extends RecordList<LoginLogRecord> {
  actions: { getLoginLogs: (isRefresh?: boolean) => Promise<void> };
  reset: () => void;
}

const loginLogsStore = (set: Set<LoginLogsStore>, get: Get<LoginLogsStore>): LoginLogsStore => {
  const put = putInto(set);
  const pages = pagedList();
  return {
    ...initialState,
    actions: {
      getLoginLogs: (isRefresh) =>
        pages.load({
          isRefresh,
          read: get,
          write: (changes, step) => put(changes, `getLoginLogs ${step}`),
          ask: async ({ after }) =>
            cursorPage(
              await authApi.getLoginLogs({ after: after ?? undefined, limit: AppConfig.recordsPerPage }),
            ),
          keep: (list, isFirst) => put({ items: mergeItems(get().items, list, isFirst) }, 'keepLoginLogs'),
        }),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** When and from where the account was signed in to. */
export const useLoginLogs = ofMember('loginLogsStore', createStore(loginLogsStore));
