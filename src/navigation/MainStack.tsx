import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { StatusBar } from 'react-native';

import { AppConfig } from '../config/appConfig';
import { useAuthController } from '../store/session/authController';
import { Column } from './Column';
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

/** The member for whom the screens stand, also while the root still shows them after a sign-out. */
function useMember() {
  const username = useAuthController((state) => state.authUser?.username);
  const [member, setMember] = useState(username);
  if (username && username !== member) setMember(username);
  return username ?? member;
}

/** After a switch of profile every screen begins anew, in its place. */
function MemberScreens() {
  return <Screens key={useMember()} />;
}

/** The signed-in part of the app: the tabs, and every other screen above them. */
export const MainStack = () => (
  <Guard isAllowed={() => Boolean(useAuthController.getState().authUser)}>
    <StatusBar barStyle="dark-content" />
    <Column>
      <MemberScreens />
    </Column>
    <DebugLog />
  </Guard>
);
