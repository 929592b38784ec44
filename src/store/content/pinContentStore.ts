import type { ContentRecord } from '../../api/contentTypes';
import type { GroupId } from '../../api/groupTypes';
import { streamApi } from '../../api/streamApi';
import { own } from '../../utils/own';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { showToastError } from '../modalStore';
import { usePostsStore } from './postsStore';

export interface GroupPinList {
  isLoading: boolean;
  /** Content ids in their order. */
  data: string[];
}

export const noPins: GroupPinList = { isLoading: false, data: [] };
const initialState = { groupPinContent: {} as Record<GroupId, GroupPinList> };

interface PinContentStore {
  groupPinContent: Record<GroupId, GroupPinList>;
  actions: { getPinContentsGroup: (groupId: GroupId) => Promise<void> };
  reset: () => void;
}

const usePinContentStore = (set: Set<PinContentStore>, get: Get<PinContentStore>): PinContentStore => {
  const { send } = latestRequest();
  const write = (groupId: GroupId, changes: Partial<GroupPinList>, step: string) =>
    set((state) => {
      state.groupPinContent[groupId] = { ...(own(get().groupPinContent, groupId) ?? noPins), ...changes };
    }, `getPinContentsGroup${step}`);
  return {
    ...initialState,
    actions: {
      getPinContentsGroup: async (groupId) => {
        write(groupId, { isLoading: true }, '');
        await send({
          key: groupId,
          ask: () => streamApi.getPinContentsGroup(groupId),
          take: ({ data }) => {
            const contents = (data ?? []) as ContentRecord[];
            usePostsStore.getState().actions.addToPosts({ data: contents });
            write(groupId, { isLoading: false, data: contents.map(({ id }) => id) }, ' success');
          },
          fail: (failure) => {
            write(groupId, { isLoading: false }, ' fail');
            showToastError(failure);
          },
        });
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** What administrators have pinned on top of each group's timeline. */
export const usePinContent = ofMember('usePinContent', createStore(usePinContentStore));
