import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AppConfig } from '../../config/appConfig';
import { onboardingRouteNames } from './onboardingRoutes';
import { OnboardingScreen } from './OnboardingScreen';
import { WelcomeToTalvimo } from './WelcomeToTalvimo';

const Stack = createNativeStackNavigator();

/** What a new member is asked before the app opens. */
export const OnboardingStack = () => (
  <Stack.Navigator
    initialRouteName={onboardingRouteNames.onboarding}
    screenOptions={AppConfig.defaultScreenOptions}
  >
    <Stack.Screen name={onboardingRouteNames.onboarding} component={OnboardingScreen} />
    <Stack.Screen name={onboardingRouteNames.welcomeToTalvimo} component={WelcomeToTalvimo} />
  </Stack.Navigator>
);
