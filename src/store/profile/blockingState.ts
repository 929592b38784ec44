import { userApi } from '../../api/userApi';
import type { BlockedUserRecord } from '../../api/userTypes';
import { carryOut } from '../carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { listOf } from '../listOf';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';

const blockedList = {
  list: [] as BlockedUserRecord[],
  loading: false,
  refreshing: false,
  /** Until an answer has come. */
  hasNextPage: true,
  hasFailed: false,
};
const relationships = {
  /** Ids of those whom the member has blocked, or who have blocked the member. */
  listRelationship: [] as string[],
  loadingRelationship: false,
  refreshingRelationship: false,
  hasNextRelationship: true,
};
const initialState = { ...blockedList, ...relationships };

type State = typeof initialState;
interface BlockingState extends State {
  actions: {
    getListBlockingUsers: (refreshing?: boolean) => Promise<void>;
    getListRelationship: (refreshing?: boolean) => Promise<void>;
    /** Resolves with whether it is done. */
    unblockUser: (userId: string) => Promise<boolean>;
    blockUser: (userId: string, onSuccess?: () => void) => Promise<boolean>;
    /** Each screen forgets its own list when it closes. */
    resetList: () => void;
    resetRelationship: () => void;
  };
  reset: () => void;
}

/** Blocks somebody. Who is blocked already, as when an answer was lost, needs nothing more. */
export async function block(userId: string) {
  try {
    return await userApi.blockUser(userId);
  } catch (failure) {
    const { data } = await userApi.getListBlockingUsers().catch(() => ({ data: undefined }));
    if (data?.some(({ id }) => id === userId)) return {};
    throw failure;
  }
}

const blockingState = (set: Set<BlockingState>, get: Get<BlockingState>): BlockingState => {
  const put = putInto(set);
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      getListBlockingUsers: async (refreshing = false) => {
        if (!refreshing && !get().hasNextPage) return;
        put({ loading: !refreshing, refreshing, hasFailed: false }, 'getListBlockingUsersFetching');
        const ended = { loading: false, refreshing: false };
        await requests.send({
          key: 'blocked',
          ask: userApi.getListBlockingUsers,
          take: ({ data }) =>
            put({ ...ended, list: listOf(data), hasNextPage: false }, 'getListBlockingUsersSuccess'),
          fail: (failure) => {
            put({ ...ended, hasFailed: true }, 'getListBlockingUsersFailed');
            showToastError(failure);
          },
        });
      },
      getListRelationship: async (refreshing = false) => {
        if (!refreshing && !get().hasNextRelationship) return;
        put(
          { loadingRelationship: !refreshing, refreshingRelationship: refreshing },
          'getListRelationshipFetching',
        );
        const ended = { loadingRelationship: false, refreshingRelationship: false };
        await requests.send({
          key: 'relationship',
          ask: userApi.getListRelationship,
          take: ({ data }) =>
            put(
              { ...ended, listRelationship: data ?? [], hasNextRelationship: false },
              'getListRelationshipSuccess',
            ),
          fail: (failure) => {
            put({ ...ended, hasNextRelationship: false }, 'getListRelationshipFailed');
            showToastError(failure);
          },
        });
      },
      unblockUser: (userId) =>
        carryOut({
          ask: () => userApi.unblockUser(userId),
          take: () => {
            put({ list: get().list.filter(({ id }) => id !== userId) }, 'unblockUserSuccess');
            // A reading that is on its way knows nothing of it.
            if (get().refreshing) void get().actions.getListBlockingUsers(true);
          },
        }),
      blockUser: (userId, onSuccess) => carryOut({ ask: () => block(userId), take: () => onSuccess?.() }),
      resetList: () => {
        requests.drop('blocked');
        put(blockedList, 'resetList');
      },
      resetRelationship: () => {
        requests.drop('relationship');
        put(relationships, 'resetRelationship');
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** Whom the member has blocked, and who keeps apart from whom. */
export const useBlockingState = ofMember('blockingState', createStore(blockingState));
