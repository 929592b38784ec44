import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StatusBar, StyleSheet, View } from 'react-native';

import { columnStyle } from '../baseComponents/dimension';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { AppConfig } from '../config/appConfig';
import { besideColumn } from '../platform/besideColumn';
import { useAuthController } from '../store/session/authController';
import { DebugLog } from './DebugLog';
import { Guard } from './Guard';
import { Hidden } from './Hidden';
import { MainTabs } from './MainTabs';
import { mainStackRouteNames, tabsRouteName } from './routeNames';
import { mainStackScreens } from './screens';
import { useBackButton } from './useBackButton';
import { useMemberWork } from './useMemberWork';

const Stack = createNativeStackNavigator();

const screens = Object.entries(mainStackRouteNames).map(([title, name]) => (
  <Stack.Screen key={name} name={name} component={mainStackScreens[name].component} options={{ title }} />
));

function Screens() {
  useMemberWork();
  useBackButton();
  return (
    <Stack.Navigator
      initialRouteName={tabsRouteName}
      screenOptions={AppConfig.defaultScreenOptions}
      screenLayout={({ children }) => <Hidden>{children}</Hidden>}
    >
      <Stack.Screen name={tabsRouteName} component={MainTabs} />
      {screens}
    </Stack.Navigator>
  );
}

/** The signed-in part of the app: the tabs, and every other screen above them. */
export const MainStack = () => (
  <Guard isAllowed={() => Boolean(useAuthController.getState().authUser)}>
    <StatusBar barStyle="dark-content" />
    <View style={styles.window} {...besideColumn}>
      <View style={columnStyle}>
        <Screens />
      </View>
    </View>
    <DebugLog />
  </Guard>
);

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: colorTokens.colorBackgroundSurface },
});
