import { groupsApi } from '../../../api/groupsApi';
import type { CommunityRecord } from '../../../api/groupTypes';
import { notificationApi } from '../../../api/notificationApi';
import type {
  CommunityNotiSettingRecord,
  GroupNotiSettingRecord,
  GroupSettingRecord,
} from '../../../api/notificationTypes';
import { AppConfig } from '../../../config/appConfig';
import { carryOut } from '../../../store/carryOut';
import { createStore, type Get, putInto, resetStore, type Set } from '../../../store/createStore';
import { useYourCommunities } from '../../../store/groups/yourCommunitiesStore';
import { latestRequest } from '../../../store/latestRequest';
import { ofMember } from '../../../store/ofMember';
import { openings } from '../../../store/openings';
import { emptyList, pagedList, pageOf, type Refresh } from '../../../store/pagedList';
import { turns } from '../../../store/turns';

const emptySearch = { ...emptyList, key: '' };

const initialState = {
  communityData: {} as Record<string, CommunityNotiSettingRecord>,
  groupData: {} as Record<string, GroupNotiSettingRecord>,
  /** Waits for the member's communities. */
  isLoading: false,
  /** The settings could not be loaded. */
  hasFailed: false,
  hasFailedCommunitySettings: false,
  selectedCommunity: undefined as CommunityRecord | undefined,
  /** Groups of that community. */
  joinedGroups: emptyList,
  searchJoinedGroups: emptySearch,
  searchCommunity: { ...emptySearch, items: {} as Record<string, CommunityRecord> },
};
type State = typeof initialState;

/** A change of a group's setting: what is sent, and which of its fields it changes. */
export type GroupChange = (setting: GroupSettingRecord) => {
  payload: object;
  changes: Partial<GroupSettingRecord>;
};

const advancedNotiSettingsActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const pages = pagedList();
  const requests = latestRequest();
  const inTurn = turns();
  const page = openings();

  const keepGroups = (groups: GroupNotiSettingRecord[]) =>
    set((state) => {
      for (const group of groups) state.groupData[group.id] = group;
    }, 'keepGroups');
  const groupPage = async (query: object) => {
    const { id = '' } = get().selectedCommunity ?? {};
    const { data } = await notificationApi.getGroupsAndGroupsSettings(id, {
      ...query,
      listBy: 'flat',
      includeRootGroup: true,
    });
    return { list: data!.groups ?? [], meta: data!.metadata };
  };

  const getCommunitySettings = (id: string) => {
    put({ hasFailedCommunitySettings: false }, 'getCommunitySettingsLoading');
    return requests.send({
      key: 'community',
      ask: async () => notificationApi.getCommunitySettings(id),
      take: ({ data }) =>
        set((state) => {
          for (const record of data) state.communityData[record.communityId] = record;
        }, 'getCommunitySettingsSuccess'),
      fail: () => put({ hasFailedCommunitySettings: true }, 'getCommunitySettingsError'),
    });
  };
  const getJoinedGroup = (isRefresh: Refresh = false) => {
    const limit = AppConfig.limitGroupAdvancedSettings;
    return pages.load({
      key: 'groups',
      isRefresh,
      read: () => get().joinedGroups,
      write: (changes, step) =>
        put({ joinedGroups: { ...get().joinedGroups, ...changes } }, `getJoinedGroup${step}`),
      ask: ({ offset }) => groupPage({ offset, limit: offset ? limit : 2 * limit, sort: 'level:asc' }),
      keep: keepGroups,
    });
  };
  const setSelectedCommunity = (community: CommunityRecord, refresh?: Refresh) => {
    if (community.id === get().selectedCommunity?.id) return;
    pages.drop('groups');
    pages.drop('found groups');
    put(
      { selectedCommunity: community, joinedGroups: emptyList, searchJoinedGroups: emptySearch },
      'setSelectedCommunity',
    );
    void getCommunitySettings(community.id);
    void getJoinedGroup(refresh);
  };

  return {
    /** Begins with the first community that the member has joined. Also `unasked`, for a page that is not open yet. */
    openFirstCommunity: async (refresh?: Refresh) => {
      if (get().isLoading || get().selectedCommunity) return;
      const isOpen = page.current();
      put({ isLoading: true, hasFailed: false }, 'setIsLoading');
      const first = await useYourCommunities.getState().actions.getAllYourCommunities();
      if (!isOpen()) return;
      put({ isLoading: false, hasFailed: first === null }, 'setIsLoading');
      if (first) setSelectedCommunity(first, refresh);
    },
    close: page.close,
    setSelectedCommunity,
    getCommunitySettings,
    getJoinedGroup,
    /** Of a group that no list has brought yet. Resolves with whether it is known then. */
    getGroupSettings: async (communityId: string, groupId: string) => {
      let isKnown = false;
      await requests.send({
        key: groupId,
        ask: async () => notificationApi.getGroupSettings(communityId, [groupId]),
        take: ({ data }) => {
          isKnown = data.length > 0;
          const { groupData } = get();
          keepGroups(data.map((setting) => ({ ...groupData[groupId], id: setting.groupId, setting })));
        },
        fail: () => {},
      });
      return isKnown;
    },

    searchJoinedGroupFlat: (key?: string) => {
      if (key !== undefined) {
        pages.drop('found groups');
        put({ searchJoinedGroups: { ...emptySearch, key } }, 'clearSearchGroup');
      }
      return pages.load({
        key: 'found groups',
        read: () => get().searchJoinedGroups,
        write: (changes, step) =>
          put(
            { searchJoinedGroups: { ...get().searchJoinedGroups, ...changes } },
            `searchJoinedGroupFlat${step}`,
          ),
        ask: ({ offset }) =>
          groupPage({
            key: get().searchJoinedGroups.key,
            offset,
            limit: AppConfig.limitGroupAdvancedSettings,
          }),
        keep: keepGroups,
      });
    },
    /** With a key it begins anew, without one it reads on. */
    searchJoinedCommunities: (key?: string) => {
      if (key !== undefined) {
        pages.drop('communities');
        put({ searchCommunity: { ...initialState.searchCommunity, key } }, 'resetSearchCommunity');
      }
      return pages.load({
        key: 'communities',
        read: () => get().searchCommunity,
        write: (changes, step) =>
          put(
            { searchCommunity: { ...get().searchCommunity, ...changes } },
            `searchJoinedCommunities${step}`,
          ),
        ask: async ({ offset }) => {
          const query = { key: get().searchCommunity.key, offset, limit: AppConfig.recordsPerPage };
          return pageOf(await groupsApi.searchJoinedCommunitiesOnly(query));
        },
        keep: (communities) =>
          set((state) => {
            for (const community of communities) state.searchCommunity.items[community.id] = community;
          }, 'searchJoinedCommunities'),
      });
    },

    /** Each change builds on what the one before has left. Resolves when it was taken or refused. */
    updateGroupSettings: (groupId: string, change: GroupChange) =>
      inTurn(groupId, async () => {
        const held = get().groupData[groupId]?.setting;
        if (!held) return;
        const { payload, changes } = change(held);
        const setting = { ...held, ...changes };
        await carryOut({
          isQuiet: true,
          ask: () => notificationApi.updateGroupSettings(held.communityId, groupId, payload),
          take: () => keepGroups([{ ...get().groupData[groupId], id: groupId, setting }]),
        });
      }),
    updateCommunitySettings: (communityId: string, enable: boolean) =>
      inTurn(communityId, () =>
        carryOut({
          isQuiet: true,
          ask: () => notificationApi.updateCommunitySettings(communityId, { enable }),
          take: () =>
            set((state) => {
              state.communityData[communityId] = { communityId, enable };
            }, 'updateCommunitySettingsSuccess'),
        }),
      ),
  };
};

interface AdvancedNotiSettings extends State {
  actions: ReturnType<typeof advancedNotiSettingsActions>;
  reset: () => void;
}

const advancedNotiSettingsStore = (
  set: Set<AdvancedNotiSettings>,
  get: Get<AdvancedNotiSettings>,
): AdvancedNotiSettings => ({
  ...initialState,
  actions: advancedNotiSettingsActions(set as Set<State>, get),
  reset: () => {
    get().actions.close();
    resetStore(initialState, set);
  },
});

/** Which notifications the member wants from single communities and groups. */
export const useAdvancedNotiSettings = ofMember(
  'advancedNotiSettingsStore',
  createStore(advancedNotiSettingsStore),
);
