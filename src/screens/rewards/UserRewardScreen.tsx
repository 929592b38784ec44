import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { AppState, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { nextReset } from '../../store/rewardPeriod';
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
  const [resets, setResets] = useState(0);
  useFocusEffect(
    useCallback(() => {
      // Back from where a mission is done, what was there stays until the answer.
      void getMyMissions(useRewardStore.getState().dailyMissions.length > 0);
      void getOwnerCom();
    }, [getMyMissions, getOwnerCom]),
  );
  useEffect(() => {
    // A new day may have begun while the app slept.
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void getMyMissions(true);
    });
    return () => subscription.remove();
  }, [getMyMissions]);
  useEffect(() => {
    // Or it begins while one looks.
    const timer = setTimeout(
      () => {
        void getMyMissions(true);
        setResets(resets + 1);
      },
      nextReset('DAILY').getTime() - Date.now() + 1000,
    );
    return () => clearTimeout(timer);
  }, [getMyMissions, resets]);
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
