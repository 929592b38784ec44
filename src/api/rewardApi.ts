import { callsOf, methodsOf } from './endpoints';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';

const headers = { 'x-version-id': apiVersionId.reward };
const { get, post } = methodsOf(apiProviders.orveReward, { useRetry: true, headers });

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
  getMyMissions: () => get('me/missions'),
  /** The spelling is one that others use. */
  getMissionSumary: () => get<Partial<MissionSummaryRecord>>('me/missions/summary'),
  claimMission: (key: string) => post(`me/missions/${segment(key)}/claim`),
  dailyCheckIn: () => post('me/missions/daily-check-in'),
  missionActivatedWallet: () => post('me/missions/activated-wallet'),
};

/** All requests to the service of missions. */
export const rewardApi = callsOf(rewardApiConfig);
