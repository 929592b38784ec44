import { groupsApi } from '../../api/groupsApi';
import type { CommunityRecord, GroupRecord } from '../../api/groupTypes';
import type { ApiResponse } from '../../api/types';
import { AppConfig } from '../../config/appConfig';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { pagedList, pageOf, type Refresh } from '../pagedList';
import { emptyRecords, mergeItems, type RecordList } from './recordList';

const initialState = {
  dataGroups: emptyRecords<GroupRecord>(),
  dataCommunities: emptyRecords<CommunityRecord>(),
};

type State = typeof initialState;
interface YouManage extends State {
  actions: ReturnType<typeof youManageActions>;
  reset: () => void;
}

const youManageActions = (set: Set<State>, get: Get<State>) => {
  const pages = pagedList();
  const load = <Item extends { id: string }>(
    slot: keyof State,
    isRefresh: Refresh,
    ask: (query: object) => Promise<ApiResponse<Item[]>>,
    onFail?: (failure: unknown) => void,
  ) => {
    const read = () => get()[slot] as unknown as RecordList<Item>;
    const write = (changes: object, step: string) =>
      set((state) => void Object.assign(state[slot], changes), `getManaged ${step}`);
    return pages.load<RecordList<Item>, Item>({
      key: slot,
      isRefresh,
      keepsLength: true,
      read,
      write,
      ask: async ({ offset }) => pageOf(await ask({ offset, limit: AppConfig.recordsPerPage })),
      keep: (items, isFirst) => write({ items: mergeItems(read().items, items, isFirst) }, 'Success'),
      onFail,
    });
  };
  return {
    getManaged: (refreshing: Refresh = false) => load('dataGroups', refreshing, groupsApi.getManagedGroups),
    getManagedCommunities: (refreshing: Refresh = false) =>
      load('dataCommunities', refreshing, groupsApi.getManagedCommunities, showToastError),
  };
};

const youManageState = (set: Set<YouManage>, get: Get<YouManage>): YouManage => ({
  ...initialState,
  actions: youManageActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The communities and groups that the member looks after. */
export const useYouManage = ofMember('youManageState', createStore(youManageState));
