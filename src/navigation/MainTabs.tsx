import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useT } from '../locales/i18n';
import { deviceEvents } from '../platform/deviceEvents';
import { TrackingEvent } from '../utils/tracking/events';
import { trackEvent } from '../utils/tracking/trackEvent';
import { BottomTabBar } from './BottomTabBar';
import { FeedShape } from './FeedShape';
import { ForMember } from './ForMember';
import { Hidden } from './Hidden';
import { Meanwhile } from './lazyScreen';
import { EVENT_TAB_PRESS } from './navigation';
import { tabRouteNames } from './routeNames';
import { screenOf } from './screens';
import { useTabBarHeight } from './tabBarHeight';

const Tabs = createBottomTabNavigator();

const Nothing = () => null;

/** The newsfeed reaches under the bar, which slides away there. The others end above it. */
function TabPage({ name, children }: { name: string; children: ReactNode }) {
  const height = useTabBarHeight();
  const isHome = name === tabRouteNames.home;
  return (
    <Hidden>
      <Meanwhile value={isHome && <FeedShape />}>
        <View style={[styles.page, { paddingBottom: isHome ? 0 : height }]}>
          <ForMember>{children}</ForMember>
        </View>
      </Meanwhile>
    </Hidden>
  );
}

/** The five tabs that a member lands on. */
export function MainTabs() {
  const t = useT();
  const labels = {
    home: t('tabs:home'),
    communities: t('tabs:communities'),
    createContentButton: t('common:btn_create'),
    notification: t('tabs:notification'),
    menus: t('tabs:menus'),
  };
  return (
    <Tabs.Navigator
      backBehavior="history"
      tabBar={(props) => <BottomTabBar {...props} />}
      screenOptions={{ headerShown: false }}
      screenLayout={({ route, children }) => <TabPage name={route.name}>{children}</TabPage>}
      screenListeners={({ route: { name } }) => ({
        tabPress: () => {
          if (name === tabRouteNames.communities)
            trackEvent({ event: TrackingEvent.COMMUNITIES_MENU_CLICKED });
          deviceEvents.emit(EVENT_TAB_PRESS, name);
        },
      })}
    >
      {Object.values(tabRouteNames).map((name) => (
        <Tabs.Screen
          key={name}
          name={name}
          component={name === tabRouteNames.createContentButton ? Nothing : screenOf(name).component}
          options={{ tabBarAccessibilityLabel: labels[name] }}
        />
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
