import type { MissionRecord } from '../../api/rewardApi';
import { MISSION_KEY } from '../../config/sharedConstants/mission';
import { DEFAULT_ALL_SETUPS, useRewardStore } from '../../store/rewardStore';

/** How far an achievement is. Whoever founds communities is as far as the best of them is set up. */
export function useAchievementProgress({ key, progress = 0, progressGoal = 0 }: MissionRecord) {
  const community = useRewardStore((state) => state.comProgress);
  if (key !== MISSION_KEY.COMMUNITY_FOUNDING_LEADER) return { progress, progressGoal };
  return {
    progress: community?.setups?.length ?? 0,
    progressGoal: community?.allSetupCount ?? DEFAULT_ALL_SETUPS,
  };
}
