import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AppConfig } from '../config/appConfig';
import { authRouteNames } from './routeNames';
import { authScreens } from './screens';

const Stack = createNativeStackNavigator();

/** Where the app stands while nobody is signed in. */
export function AuthStack() {
  return (
    <Stack.Navigator initialRouteName={authRouteNames.signIn} screenOptions={AppConfig.defaultScreenOptions}>
      {Object.entries(authScreens).map(([name, { component }]) => (
        <Stack.Screen key={name} name={name} component={component} />
      ))}
    </Stack.Navigator>
  );
}
