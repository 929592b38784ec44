import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AppConfig } from '../config/appConfig';
import { rootSwitch, useAuthController } from '../store/session/authController';
import { AuthStack } from './AuthStack';
import { MainStack } from './MainStack';
import { isNavigationRefReady, rootNavigationRef } from './navigation';

const Stack = createNativeStackNavigator();

const startRoute = () =>
  useAuthController.getState().authUser ? rootSwitch.mainStack : rootSwitch.authStack;

export function RootNavigator() {
  return (
    <NavigationContainer
      ref={rootNavigationRef}
      onReady={() => {
        isNavigationRefReady.current = true;
      }}
    >
      <Stack.Navigator initialRouteName={startRoute()} screenOptions={AppConfig.defaultScreenOptions}>
        <Stack.Screen name={rootSwitch.authStack} component={AuthStack} />
        <Stack.Screen name={rootSwitch.mainStack} component={MainStack} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}
