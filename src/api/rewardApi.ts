import { callsOf, methodsOf } from './endpoints';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';

const headers = { 'x-version-id': apiVersionId.reward };
const { get, post } = methodsOf(apiProviders.orveReward, { useRetry: true, headers });

export const MissionType = { DAILY: 'DAILY', ACHIEVEMENT: 'ACHIEVEMENT', WEEKLY: 'WEEKLY' } as const;

/** Something to reach, which then can be claimed for its points. */
export interface MissionRecord {
  id: string;
  /** One of `MISSION_KEY`. It comes back each day or week. */
  key: string;
  type?: keyof typeof MissionType;
  point?: number;
  name?: string;
  description?: string;
  progress?: number;
  progressGoal?: number;
  isCompleted?: boolean;
  isClaimed?: boolean;
  claimedAt?: string;
  /** An achievement that is not offered yet. */
  isLocked?: boolean;
  /** An achievement that waits for another one, which `dependsOn` names. */
  locked?: boolean;
  dependsOn?: MissionRecord[];
  /** The steps of an achievement, or the milestones of the week. */
  subMissions?: MissionRecord[];
}

interface MissionListRecord {
  dailyMissions?: MissionRecord[];
  /** Only the first one is used. */
  weeklyMissions?: MissionRecord[];
  achievementMissions?: MissionRecord[];
}

/** How far a member is with the missions of the day and the week. */
export interface MissionSummaryRecord {
  dailyMissionCompleted: number;
  dailyMissionTotal: number;
  weeklyMissionCompleted: number;
  weeklyMissionTotal: number;
  /** Nothing is left to be claimed. */
  isAccomplished: boolean;
  totalPoint: number;
}

export const rewardApiConfig = {
  getMyMissions: () => get<MissionListRecord>('me/missions'),
  /** The spelling is one that others use. */
  getMissionSumary: () => get<Partial<MissionSummaryRecord>>('me/missions/summary'),
  claimMission: (key: string) => post(`me/missions/${segment(key)}/claim`),
  dailyCheckIn: () => post('me/missions/daily-check-in'),
  missionActivatedWallet: () => post('me/missions/activated-wallet'),
};

/** All requests to the service of missions. */
export const rewardApi = callsOf(rewardApiConfig);
