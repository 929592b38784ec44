import { groupsApi } from '../../api/groupsApi';
import type { CommunityId, GroupId, GroupJoinStatus, GroupRecord, GroupTreeNode } from '../../api/groupTypes';
import { AppConfig } from '../../config/appConfig';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';
import { pagedList, pageOf, type Refresh } from '../pagedList';
import { refusalTeller } from '../showFailure';
import { useGroupDetailStore } from './groupDetailStore';
import { useGroupsStore } from './groupsStore';
import { whileJoining } from './joinsOnTheWay';
import type { MembershipAnswerRecord } from './joinTarget';
import { emptyRecords, mergeItems } from './recordList';
import { reloadJoined, reloadRelatedGroups } from './reloadJoined';
import { sendCancel, sendJoin } from './sendJoin';

/** A community's root group with the groups that the member may find in it. */
export interface DiscoverTree extends GroupTreeNode {
  isJoinedAllInners?: boolean;
}

const emptySearch = { ...emptyRecords<GroupRecord>(), key: '' };

const initialState = {
  /** By community: a list that holds the root alone. */
  data: {} as Record<CommunityId, DiscoverTree[]>,
  loading: false,
  refreshing: false,
  hasFailed: false,
  /** What this device has last learnt of the member's place in a group. */
  items: {} as Record<GroupId, { joinStatus?: GroupJoinStatus }>,
  search: emptySearch,
};

type State = typeof initialState;
interface DiscoverGroupsStore extends State {
  actions: ReturnType<typeof discoverGroupsActions>;
  reset: () => void;
}

const discoverGroupsActions = (set: Set<State>, get: Get<State>) => {
  const trees = latestRequest();
  const pages = pagedList();
  const reloadGroup = (groupId: GroupId) =>
    void useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
  const setGroupStatus = (groupId: GroupId, joinStatus?: GroupJoinStatus) => {
    if (!groupId) return;
    set((state) => {
      state.items[groupId] = { ...state.items[groupId], joinStatus };
    }, 'setGroupStatus');
  };
  const isJoined = (groupId: GroupId) => get().items[groupId]?.joinStatus === 'JOINED';

  const getDiscoverGroupsV2 = (communityId: CommunityId, isRefreshing: Refresh = false) => {
    set((state) => {
      state.loading = !isRefreshing;
      state.refreshing = Boolean(isRefreshing);
    }, 'getDiscoverGroupsV2 Fetching');
    const end = (change: (state: State) => void, step: string) =>
      set((state) => {
        Object.assign(state, { loading: false, refreshing: false });
        change(state as State);
      }, `getDiscoverGroupsV2 ${step}`);
    const tell = refusalTeller();
    void trees.send({
      key: communityId,
      ask: () => groupsApi.getDiscoverGroupsV2(communityId),
      take: ({ data, meta }) => {
        const { isJoinedAllInners } = (meta?.infos ?? {}) as DiscoverTree;
        end((state) => {
          state.hasFailed = false;
          state.data[communityId] = [{ ...data, isJoinedAllInners }];
        }, 'Success');
      },
      fail: (failure) => {
        end((state) => {
          state.hasFailed = true;
        }, 'Failed');
        if (isRefreshing !== 'unasked') tell(failure);
      },
    });
  };

  return {
    getDiscoverGroupsV2,
    getDiscoverGroupsV2BySearch: (communityId: CommunityId, key: string, isLoadMore = false) =>
      void pages.load({
        isRefresh: !isLoadMore,
        read: () => get().search,
        write: (changes, step) =>
          set((state) => void Object.assign(state.search, changes), `getDiscoverGroupsV2BySearch ${step}`),
        ask: async ({ offset }) => {
          const query = { key, offset, limit: AppConfig.recordsPerPage };
          return pageOf(await groupsApi.getDiscoverGroupsV2BySearch(communityId, query));
        },
        keep: (groups, isFirst) =>
          set((state) => {
            state.search.items = mergeItems(state.search.items, groups, isFirst);
          }, 'getDiscoverGroupsV2BySearch'),
      }),
    setSearchKey: (key: string) =>
      set((state) => {
        state.search.key = key;
      }, 'setSearchKey'),
    /** Forgets what was found, and what is still being looked for. */
    clearSearch: () => {
      pages.drop();
      set((state) => {
        state.search = { ...emptySearch, key: state.search.key };
      }, 'clearSearch');
    },
    clearDataById: (communityId: CommunityId) =>
      set((state) => {
        state.data[communityId] = [];
        state.hasFailed = false;
      }, 'clearDataById'),
    setGroupStatus,
    /** The service knows better than what a press here has once come to. */
    correctGroupStatus: (groupId: GroupId, joinStatus?: GroupJoinStatus) => {
      if (Object.hasOwn(get().items, groupId)) setGroupStatus(groupId, joinStatus);
    },

    /** Joins a group, or asks to. Resolves with whether the service has answered. */
    joinNewGroup: async (groupId: GroupId, membershipAnswers: MembershipAnswerRecord[] = []) => {
      if (isJoined(groupId)) return true;
      return whileJoining(
        groupId,
        sendJoin(
          groupsApi.joinGroup(groupId, { membershipAnswers }),
          (joinStatus, isRequest) => {
            const communityId = useGroupsStore.getState().groups[groupId]?.group.communityId;
            setGroupStatus(groupId, joinStatus);
            reloadGroup(groupId);
            if (joinStatus === 'JOINED') {
              reloadJoined();
              reloadRelatedGroups(communityId, 'joined', groupId);
              if (communityId) getDiscoverGroupsV2(communityId, 'unasked');
            }
            trackEvent({
              event: TrackingEvent.JOIN_CLICKED,
              properties: {
                from: 'group',
                location: 'group profile',
                join_success: !isRequest,
                com_id: communityId,
              },
            });
          },
          () => reloadGroup(groupId),
        ),
      );
    },
    /** Withdraws a request to join. */
    cancelJoinGroup: async (groupId: GroupId) => {
      if (isJoined(groupId)) return;
      const apply = (joinStatus: GroupJoinStatus) => {
        reloadGroup(groupId);
        setGroupStatus(groupId, joinStatus);
      };
      await whileJoining(groupId, sendCancel(groupsApi.cancelJoinGroup(groupId), apply, apply));
    },
  };
};

const discoverGroupsStore = (
  set: Set<DiscoverGroupsStore>,
  get: Get<DiscoverGroupsStore>,
): DiscoverGroupsStore => ({
  ...initialState,
  actions: discoverGroupsActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The groups that a member finds in a community, and the way into them. */
export const useDiscoverGroupsStore = ofMember('discoverGroupsStore', createStore(discoverGroupsStore));
