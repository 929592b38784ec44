import { groupsApi } from '../api/groupsApi';
import type { CommunityRecord } from '../api/groupTypes';
import { sameMember } from '../api/memberSession';
import { type MissionRecord, type MissionSummaryRecord, MissionType, rewardApi } from '../api/rewardApi';
import { isRefusal } from '../utils/isRefusal';
import { TrackingEvent } from '../utils/tracking/events';
import { createStore, type Get, putInto, resetStore, type Set } from './createStore';
import { latestRequest } from './latestRequest';
import { showToastError } from './modalStore';
import { ofMember } from './ofMember';
import { isStillClaimed } from './rewardPeriod';
import { useAuthController } from './session/authController';
import { trackingReward } from './trackingReward';

/** For communities that don't say of how many steps their set-up consists. */
export const DEFAULT_ALL_SETUPS = 7;

const noSummary: MissionSummaryRecord = {
  dailyMissionCompleted: 0,
  dailyMissionTotal: 0,
  weeklyMissionCompleted: 0,
  weeklyMissionTotal: 0,
  isAccomplished: true, // until the service says otherwise
  totalPoint: 0,
};

const initialState = {
  ...noSummary,
  /** The service has told the counts once. */
  isKnown: false,
  dailyMissions: [] as MissionRecord[],
  weeklyMissions: undefined as MissionRecord | undefined,
  achievementMissions: [] as MissionRecord[],
  isLoadingMissions: false,
  isRefreshing: false,
  /** The last load brought no answer. */
  hasFailed: false,
  /** Keys of the missions whose claims are on their way. */
  requestClammings: {} as Record<string, boolean>,
  /** When each was claimed here: the lists may not know it yet. */
  missionsClaimed: {} as Record<string, number>,
  isLoadingCom: false,
  /** The service has told which communities there are. */
  areComsKnown: false,
  /** The member's own communities, those first whose set-up has come furthest. */
  comItems: [] as CommunityRecord[],
  comNeedToSetting: undefined as CommunityRecord | undefined,
  /** The one that has come furthest among all profiles of the account. */
  comProgress: undefined as CommunityRecord | undefined,
};
type State = typeof initialState;

interface RewardStore extends State {
  actions: ReturnType<typeof rewardActions>;
  reset: () => void;
}

const shownCommunities = 3;
const stepsOf = ({ setups }: CommunityRecord) => setups?.length ?? 0;
const furthestFirst = (communities: readonly CommunityRecord[]) =>
  communities.toSorted((one, other) => stepsOf(other) - stepsOf(one));

function trackClaim({ key, type }: MissionRecord, milestone?: number) {
  if (type === MissionType.ACHIEVEMENT)
    trackingReward(TrackingEvent.ACHIEVEMENT_CLAIMED, { achievement: key });
  if (type === MissionType.DAILY) trackingReward(TrackingEvent.MISSION_CLAIMED, { mission: key });
  if (type === MissionType.WEEKLY)
    trackingReward(TrackingEvent.WEEKLY_MISSION_CLAIMED, { mission: key, milestone });
}

const rewardActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const summaries = latestRequest();
  const missions = latestRequest();
  const communities = latestRequest();
  const setClaiming = (key: string, isClaiming: boolean, step: string) =>
    put({ requestClammings: { ...get().requestClammings, [key]: isClaiming } }, `claimMission ${step}`);

  const isClaimedInLists = (key: string) => {
    const { dailyMissions, weeklyMissions, achievementMissions } = get();
    const all = [...dailyMissions, ...(weeklyMissions?.subMissions ?? []), ...achievementMissions];
    return all.some((mission) => mission.key === key && mission.isClaimed);
  };

  const getMissionsSummary = () =>
    summaries.send({
      ask: rewardApi.getMissionSumary,
      take: ({ data }) => {
        if (!data) return;
        put(
          { ...noSummary, isAccomplished: false, ...data, isKnown: true } as Partial<State>,
          'getMissionsSummary success',
        );
      },
      fail: () => {}, // what was known holds
    });

  const loadMissions = (isRefresh: boolean) => {
    put(
      { isLoadingMissions: !isRefresh, isRefreshing: isRefresh, hasFailed: false },
      'getMyMissions loading',
    );
    return missions.send({
      hasTexts: true,
      ask: rewardApi.getMyMissions,
      take: ({ data }) => {
        put(
          {
            isLoadingMissions: false,
            isRefreshing: false,
            hasFailed: false,
            achievementMissions: data?.achievementMissions ?? [],
            weeklyMissions: data?.weeklyMissions?.[0],
            dailyMissions: data?.dailyMissions ?? [],
          },
          'getMyMissions success',
        );
        if (!get().isKnown) void getMissionsSummary(); // its load with the app has failed, or is still to come
      },
      fail: () =>
        put({ isLoadingMissions: false, isRefreshing: false, hasFailed: true }, 'getMyMissions error'),
    });
  };
  const getMyMissions = async (isRefresh = false) => {
    const { isLoadingMissions, isRefreshing } = get();
    if (!isLoadingMissions && !isRefreshing) await loadMissions(isRefresh);
  };

  return {
    getMissionsSummary,
    getMyMissions,

    /** The milestone is the place of a weekly mission in its track, from 1. */
    claimMission: async (mission: MissionRecord, milestone?: number) => {
      const { key } = mission;
      if (get().requestClammings[key]) return;
      const isSame = sameMember();
      setClaiming(key, true, 'requestings');
      let failure: unknown;
      try {
        await rewardApi.claimMission(key);
      } catch (refused) {
        failure = refused;
      }
      if (!isSame()) return;
      const claimedAt = Date.now();
      // Also after a failure: the answer alone may have been lost. A load that began earlier knows nothing of it.
      await loadMissions(true);
      if (isSame()) await getMissionsSummary();
      if (!isSame()) return;
      if (failure && (isRefusal(failure) || !isClaimedInLists(key))) {
        setClaiming(key, false, 'error');
        showToastError(failure);
        return;
      }
      put({ missionsClaimed: { ...get().missionsClaimed, [key]: claimedAt } }, 'claimMission claimed');
      setClaiming(key, false, 'success');
      trackClaim(mission, milestone);
    },

    getOwnerCom: async () => {
      if (get().isLoadingCom) return;
      const userId = useAuthController.getState().authUser?.userId;
      put({ isLoadingCom: true }, 'getOwnerCom loading');
      await communities.send({
        ask: () => groupsApi.getOwnedCommunities({ includeAllProfiles: true }),
        take: ({ data }) => {
          const all = furthestFirst(data?.owned ?? []);
          const comItems = all.filter(({ owner }) => owner?.id === userId).slice(0, shownCommunities);
          put(
            {
              comItems,
              comNeedToSetting: comItems[0],
              comProgress: all[0],
              isLoadingCom: false,
              areComsKnown: true,
            },
            'getOwnerCom success',
          );
        },
        fail: () => put({ isLoadingCom: false }, 'getOwnerCom error'),
      });
    },
  };
};

const rewardStore = (set: Set<RewardStore>, get: Get<RewardStore>): RewardStore => ({
  ...initialState,
  actions: rewardActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** The member's missions and points. */
export const useRewardStore = ofMember('rewardStore', createStore(rewardStore));

/** Whether its points were claimed, be it that only this device knows so far. */
export const useIsClaimed = ({ key, type, isClaimed }: MissionRecord) =>
  useRewardStore(({ missionsClaimed }) => Boolean(isClaimed) || isStillClaimed(type, missionsClaimed[key]));
export const useIsClaiming = (key: string) => useRewardStore((state) => Boolean(state.requestClammings[key]));
