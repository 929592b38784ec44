import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useEffect } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colorTokens, shadowTokens } from '../baseComponents/v4.5/tokens';
import { deviceEvents } from '../platform/deviceEvents';
import { useNotificationStore } from '../store/notificationStore';
import { TrackingEvent } from '../utils/tracking/events';
import { trackEvent } from '../utils/tracking/trackEvent';
import { EVENT_SHOW_BOTTOM_BAR, EVENT_TAB_PRESS } from './navigation';
import { navigationPorts } from './navigationPorts';
import { tabRouteNames } from './routeNames';
import { showTabBar, SlidingBar } from './SlidingBar';
import { useTabBarHeight } from './tabBarHeight';
import { TabIcon } from './TabIcon';

const reshowDelay = 1000;

const navigated: Record<string, string> = {
  [tabRouteNames.home]: TrackingEvent.HOME_NAVIGATED,
  [tabRouteNames.communities]: TrackingEvent.COMMUNITIES_NAVIGATED,
  [tabRouteNames.notification]: TrackingEvent.NOTIFICATION_NAVIGATED,
  [tabRouteNames.menus]: TrackingEvent.MENUS_NAVIGATED,
};

/** Makes room for the keyboard and for those who read. */
function useSliding() {
  useEffect(() => {
    const keyboard = [
      Keyboard.addListener('keyboardWillShow', () => showTabBar(false, 0)),
      Keyboard.addListener('keyboardDidShow', () => showTabBar(false, 0)),
      Keyboard.addListener('keyboardWillHide', () => showTabBar(true, 0)),
      Keyboard.addListener('keyboardDidHide', () => showTabBar(true, 0)),
    ];
    const stopListening = deviceEvents.on<boolean>(EVENT_SHOW_BOTTOM_BAR, (isShown) => showTabBar(isShown));
    return () => {
      stopListening();
      for (const listener of keyboard) listener.remove();
    };
  }, []);
}

export function BottomTabBar({ state, descriptors, navigation }: BottomTabBarProps) {
  const { bottom } = useSafeAreaInsets();
  const height = useTabBarHeight();
  useSliding();
  const unseen = useNotificationStore((store) => store.unseenNumber);

  const press = (key: string, name: string, isFocused: boolean) => {
    if (name === tabRouteNames.createContentButton) {
      navigationPorts.createContent();
      return;
    }
    deviceEvents.emit(EVENT_TAB_PRESS, name);
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (!isFocused && !event.defaultPrevented) {
      navigation.navigate(name);
      trackEvent({ event: navigated[name], sendWithUserId: true });
    }
    setTimeout(() => showTabBar(true, 0), reshowDelay);
  };
  const longPress = (key: string, name: string) => {
    deviceEvents.emit(EVENT_TAB_PRESS, name);
    navigation.emit({ type: 'tabLongPress', target: key });
  };

  return (
    <SlidingBar height={height}>
      <View role="tablist" style={[styles.bar, { paddingBottom: bottom }]}>
        {state.routes.map(({ key, name }, place) => {
          const isFocused = place === state.index;
          const label = descriptors[key]?.options.tabBarAccessibilityLabel;
          return (
            <Pressable
              key={key}
              role="tab"
              testID={`tab_${name}`}
              aria-label={name === tabRouteNames.notification && unseen ? `${label}: ${unseen}` : label}
              aria-selected={isFocused}
              hitSlop={8}
              onPress={() => press(key, name, isFocused)}
              onLongPress={() => longPress(key, name)}
              style={styles.item}
            >
              <TabIcon name={name} isFocused={isFocused} />
            </Pressable>
          );
        })}
      </View>
    </SlidingBar>
  );
}

const styles = StyleSheet.create({
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    backgroundColor: colorTokens.colorBackgroundPrimary,
    ...shadowTokens.navigation,
  },
  item: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
});
