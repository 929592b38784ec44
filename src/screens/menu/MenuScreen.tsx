import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { tw } from '../../baseComponents/v4.5/tw';
import { useAuthController } from '../../store/session/authController';
import { afterPaint } from '../../utils/afterPaint';
import { MenuHeader } from './header/MenuHeader';
import { loadMenu } from './loadMenu';
import { LuckyWheelEntryPointBanner } from './LuckyWheelEntryPointBanner';
import { MenuAppInfo } from './MenuAppInfo';
import { MenuSettings } from './MenuSettings';
import { MissionShortcut } from './MissionShortcut';
import { MenuReferralLink } from './referral/MenuReferralLink';
import { WalletShortcut } from './WalletShortcut';

/** The member's own corner of the app. */
export function MenuScreen() {
  const { top } = useSafeAreaInsets();
  const userId = useAuthController((state) => state.authUser?.userId);
  const username = useAuthController((state) => state.authUser?.username);
  const [refreshing, setRefreshing] = useState(false);

  useFocusEffect(
    useCallback(
      () => (userId && username ? afterPaint(() => void loadMenu(userId, username)) : undefined),
      [userId, username],
    ),
  );
  const refresh = async () => {
    setRefreshing(true);
    if (userId && username) await loadMenu(userId, username);
    setRefreshing(false);
  };
  return (
    <View testID="menu" style={[tw('flex-1 bg-colorBackgroundSurface'), { paddingTop: top }]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
        contentContainerStyle={tw('px-large py-base gap-base')}
      >
        <MenuHeader />
        <LuckyWheelEntryPointBanner />
        <WalletShortcut />
        <MissionShortcut />
        <MenuReferralLink />
        <MenuSettings />
        <MenuAppInfo />
      </ScrollView>
    </View>
  );
}
