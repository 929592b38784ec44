import { View } from 'react-native';

import type { MissionRecord } from '../../api/rewardApi';
import { tw } from '../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../components/List/LoadFailed';
import { FeatureFlag } from '../../config/featureFlags';
import { MISSION_KEY } from '../../config/sharedConstants/mission';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useFeatureIsOn } from '../../store/featureFlags';
import { nextReset } from '../../store/rewardPeriod';
import { useRewardStore } from '../../store/rewardStore';
import { formatDate } from '../../utils/formatDate';
import { copyMyLinkForMission } from './copyMyLink';
import { DailyMission } from './DailyMission';
import { MissionsSkeleton } from './MissionsSkeleton';
import { SectionTitle } from './SectionTitle';

/** Leads to where a mission is done. Checking in happens by itself. */
const ways: Record<string, () => void> = {
  [MISSION_KEY.INVITE_FRIEND]: copyMyLinkForMission,
  [MISSION_KEY.ENGAGE_THOUGHTFULLY]: () => rootNavigation.navigate('home'),
  [MISSION_KEY.REACT_AND_CONNECT]: () => rootNavigation.navigate('home'),
  [MISSION_KEY.SHARE_INSIGHTS]: () => rootNavigation.openStep('post-select-audience', { isFirstStep: true }),
};

/** The device's time at which the missions of the day begin anew. */
export const getResetTime = () => formatDate(nextReset('DAILY'), 'HH:mm');

export function DailyMissions() {
  const t = useT();
  const missions = useRewardStore((state) => state.dailyMissions);
  const isLoading = useRewardStore((state) => state.isLoadingMissions);
  const hasFailed = useRewardStore((state) => state.hasFailed);
  const { claimMission, getMyMissions } = useRewardStore((state) => state.actions);
  const flags: Record<string, boolean> = {
    [MISSION_KEY.ENGAGE_THOUGHTFULLY]: useFeatureIsOn(FeatureFlag.DAILY_MISSION_ENGAGE_THOUGHTFULLY),
    [MISSION_KEY.REACT_AND_CONNECT]: useFeatureIsOn(FeatureFlag.DAILY_MISSION_REACT_AND_CONNECT),
    [MISSION_KEY.SHARE_INSIGHTS]: useFeatureIsOn(FeatureFlag.DAILY_MISSION_SHARE_YOUR_INSIGHTS),
  };
  const press = (mission: MissionRecord) => {
    if (mission.isCompleted) void claimMission(mission);
    else ways[mission.key]?.();
  };
  const shown = missions.filter(({ key }) => flags[key] ?? true);
  return (
    <View style={tw('px-large py-extraLarge gap-small')}>
      <SectionTitle
        title="user:reward:daily_missions"
        note={`${t('user:reward:text_reset_at')} ${getResetTime()}`}
      />
      {isLoading && !shown.length && <MissionsSkeleton />}
      {hasFailed && !shown.length && <LoadFailed onRetry={() => void getMyMissions()} />}
      {shown.map((mission) => (
        <DailyMission key={mission.id} data={mission} onPress={press} />
      ))}
    </View>
  );
}
