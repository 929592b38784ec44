import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AppConfig } from '../config/appConfig';
import { MainTabs } from './MainTabs';
import { tabsRouteName } from './routeNames';

const Stack = createNativeStackNavigator();

/** The signed-in part of the app: the tabs, and every other screen above them. */
export function MainStack() {
  return (
    <Stack.Navigator initialRouteName={tabsRouteName} screenOptions={AppConfig.defaultScreenOptions}>
      <Stack.Screen name={tabsRouteName} component={MainTabs} />
    </Stack.Navigator>
  );
}
