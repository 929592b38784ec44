import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lazyPart } from '../../baseComponents/lazyPart';
import { tw } from '../../baseComponents/v4.5/tw';
import { AfterFirstFrame } from '../../components/frame/AfterFirstFrame';
import { FeatureFlag } from '../../config/featureFlags';
import { rootNavigation, useBackPressListener } from '../../navigation/navigation';
import { leaveApp } from '../../platform/leaveApp';
import { usePostsContainingVideoInProgressStore } from '../../store/content/postsContainingVideoInProgressStore';
import { useFeatureIsOn } from '../../store/featureFlags';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { showHeader } from './feedEvents';
import { foldHeader } from './headerMotion';
import { HomeHeader } from './HomeHeader';
import { useHomeStore } from './homeStore';
import { navigateToChat } from './navigateToChat';
import { NewsfeedList } from './NewsfeedList';
import { MaintenanceNotice } from './notices/MaintenanceNotice';
import { loadMore, refresh, useFeed } from './useFeed';
import { useHeldLink } from './useHeldLink';
import { useInvitedPlace } from './useInvitedPlace';

const LuckyWheelButton = lazyPart(async () => (await import('./LuckyWheelButton')).LuckyWheelButton);

function Campaign() {
  const isOn = useFeatureIsOn(FeatureFlag.AIRDROP_CAMPAIGN_FLOATING);
  return isOn && <LuckyWheelButton />;
}

/** Does what is due when a member comes home. Draws nothing. */
function HomeWork() {
  const userId = useUserIdAuth();
  useInvitedPlace();
  useHeldLink();
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  useEffect(() => {
    if (!userId || !isOnline) return;
    void usePostsContainingVideoInProgressStore.getState().actions.getPosts();
  }, [userId, isOnline]);
  return null;
}

/** The newsfeed: where the member's day with the app begins. */
export function HomeScreen() {
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const { attribute, filterId, slot } = useFeed();
  useBackPressListener(() => {
    if (rootNavigation.canGoBack) rootNavigation.goBack();
    else leaveApp();
  });
  useEffect(() => {
    // Who has just been welcomed follows nobody yet.
    if (useOnboardingStore.getState().shouldShowTooltip) {
      useHomeStore.getState().actions.setAttributeFilter('EXPLORE');
    }
  }, []);
  useEffect(() => {
    if (isFocused) return;
    const frame = requestAnimationFrame(() => showHeader(true));
    return () => cancelAnimationFrame(frame);
  }, [isFocused]);

  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <NewsfeedList
        key={`${attribute} ${filterId}`}
        data={slot.data}
        hasFailed={slot.hasFailed}
        refreshing={slot.refreshing}
        canLoadMore={slot.hasNextPage}
        attributeFilter={attribute}
        onEndReach={loadMore}
        onRefresh={refresh}
        onScrollY={foldHeader}
      />
      <HomeHeader
        onPressSearch={() => rootNavigation.push('search-main')}
        onPressChat={() => void navigateToChat()}
      />
      <AfterFirstFrame>
        <HomeWork />
        <MaintenanceNotice />
        <Campaign />
      </AfterFirstFrame>
      <View
        style={[
          { position: 'absolute', top: 0, left: 0, right: 0, height: top, zIndex: 2 },
          tw('bg-colorBackgroundPrimary'),
        ]}
      />
    </View>
  );
}
