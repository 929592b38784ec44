import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';

import { Column } from '../baseComponents/layer/Column';
import { AfterFirstFrame } from '../components/frame/AfterFirstFrame';
import { AppConfig } from '../config/appConfig';
import { Sensitive } from '../platform/sessionRecording';
import { useAuthController } from '../store/session/authController';
import { DebugLog } from './DebugLog';
import { ForMember } from './ForMember';
import { Guard } from './Guard';
import { Hidden } from './Hidden';
import { isPrivate, mainStackScreens } from './mainStackScreens';
import { MainTabs } from './MainTabs';
import { getIds } from './routeIds';
import { tabsRouteName } from './routeNames';
import { useBackButton } from './useBackButton';
import { useBackgroundWork } from './useBackgroundWork';
import { useMemberWork } from './useMemberWork';

const Stack = createNativeStackNavigator();

const screens = mainStackScreens.map(({ title, name, component }) => (
  <Stack.Screen key={name} name={name} component={component} getId={getIds[name]} options={{ title }} />
));

/** Not among the tabs: who has come by a link sees them later, or never. */
function MemberWork() {
  useMemberWork();
  useBackgroundWork();
  return null;
}

function Screens() {
  useBackButton();
  return (
    <Stack.Navigator
      initialRouteName={tabsRouteName}
      screenOptions={AppConfig.defaultScreenOptions}
      screenLayout={({ route, children }) => (
        <Hidden>
          {route.name === tabsRouteName ? (
            children
          ) : (
            <ForMember>
              {isPrivate(route.name) ? <Sensitive style={styles.page}>{children}</Sensitive> : children}
            </ForMember>
          )}
        </Hidden>
      )}
    >
      <Stack.Screen name={tabsRouteName} component={MainTabs} />
      {screens}
    </Stack.Navigator>
  );
}

/** The signed-in part of the app: the tabs, and every other screen above them. */
export const MainStack = () => (
  <Guard isAllowed={() => Boolean(useAuthController.getState().authUser)}>
    <Column>
      <Screens />
      <AfterFirstFrame>
        <MemberWork />
      </AfterFirstFrame>
    </Column>
    <DebugLog />
  </Guard>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
