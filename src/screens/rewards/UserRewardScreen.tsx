import { useEffect } from 'react';
import { AppState, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useRewardStore } from '../../store/rewardStore';
import { useCommonController } from '../../store/session/commonController';
import { Achievements } from './Achievements';
import { DailyMissions } from './DailyMissions';
import { RewardHeader } from './RewardHeader';
import { WeeklyMissions } from './WeeklyMissions';

/** What the member can do for medals, and how many there are. */
export function UserRewardScreen() {
  const { bottom } = useSafeAreaInsets();
  const id = useCommonController((state) => state.myProfile.id);
  const { getMyMissions, getOwnerCom } = useRewardStore((state) => state.actions);
  useEffect(() => {
    void getMyMissions();
    void getOwnerCom();
    // A new day may have begun while the app slept.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void getMyMissions(true);
    });
    return () => subscription.remove();
  }, [getMyMissions, getOwnerCom]);
  return (
    <View testID="user_reward" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        useI18n
        disableInsetTop={false}
        headerTitle={{ title: { text: 'user:user_tab_types:title_reward' } }}
      />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom + 12 }}>
        <RewardHeader />
        <DailyMissions />
        <WeeklyMissions />
        <Achievements id={id} uploadCallback={() => void getMyMissions(true)} />
      </ScrollView>
    </View>
  );
}
