import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';

import { AppConfig } from '../config/appConfig';
import { push } from '../platform/push';
import { useAuthController } from '../store/session/authController';
import { Guard } from './Guard';
import { authRouteNames } from './routeNames';
import { authStackScreens } from './screens';

const Stack = createNativeStackNavigator();

const screens = authStackScreens.map(([name, { component }]) => (
  <Stack.Screen key={name} name={name} component={component} />
));

function Screens() {
  // Nobody is there to read what the platform would send.
  useEffect(() => void push.deleteToken().catch(() => undefined), []);
  return (
    <Stack.Navigator initialRouteName={authRouteNames.signIn} screenOptions={AppConfig.defaultScreenOptions}>
      {screens}
    </Stack.Navigator>
  );
}

/** Where the app stands while nobody is signed in. */
export const AuthStack = () => (
  <Guard isAllowed={() => !useAuthController.getState().authUser}>
    <Screens />
  </Guard>
);
