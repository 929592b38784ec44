import { type MissionSummaryRecord, rewardApi } from '../api/rewardApi';
import { createStore, resetStore, type Set } from './createStore';
import { latestRequest } from './latestRequest';
import { ofMember } from './ofMember';

const initialState = {
  /** The service has told the counts once. */
  isKnown: false,
  dailyMissionCompleted: 0,
  dailyMissionTotal: 0,
  weeklyMissionCompleted: 0,
  weeklyMissionTotal: 0,
  isAccomplished: true, // until the service says otherwise
  totalPoint: 0,
};

interface RewardStore extends MissionSummaryRecord {
  isKnown: boolean;
  actions: { getMissionsSummary: () => Promise<void> };
  reset: () => void;
}

const rewardStore = (set: Set<RewardStore>): RewardStore => {
  const summaries = latestRequest();
  return {
    ...initialState,
    actions: {
      getMissionsSummary: () =>
        summaries.send({
          ask: rewardApi.getMissionSumary,
          take: ({ data }) => {
            if (!data) return;
            set(
              (state) =>
                void Object.assign(state, initialState, { isAccomplished: false }, data, { isKnown: true }),
              'getMissionsSummary success',
            );
          },
          fail: () => {}, // what was known holds
        }),
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The member's missions and points. */
export const useRewardStore = ofMember('rewardStore', createStore(rewardStore));
