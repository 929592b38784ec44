import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { makeRemovePushTokenRequest } from '../api/pushToken';
import { useClockStyle } from '../baseComponents/layer/clockStyle';
import { Layer } from '../baseComponents/layer/Layer';
import { light } from '../baseComponents/theme';
import { AppConfig } from '../config/appConfig';
import { getEnv } from '../config/env';
import { registerNavigationContainerWithSentry } from '../platform/crashReporting';
import { links } from '../platform/links';
import { network } from '../platform/network';
import { useModalStore } from '../store/modalStore';
import { useNetworkStore } from '../store/networkStore';
import { rootSwitch, useAuthController } from '../store/session/authController';
import { askForUpdate } from './askForUpdate';
import { AuthStack } from './AuthStack';
import { linking, startLink, startRoute } from './linking';
import { isNavigationRefReady, pressCounter, rootNavigation, rootNavigationRef } from './navigation';
import { onReceiveURL } from './onReceiveURL';
import { Overlays } from './Overlays';
import { OnError, Recovery } from './Recovery';
import { authRouteNames } from './routeNames';
import { memberScreens, onboardingScreen } from './screens';
import { hideSplashScreen, isNewDevice } from './splashScreen';
import { lastLink, useScreenTracking } from './useScreenTracking';

const Stack = createNativeStackNavigator();

// Of the clock and its neighbours. iPhones ask the screens for it, and no `StatusBar`.
const onViolet = { statusBarStyle: 'light' } as const;

/** Opens the sign-up above the sign-in for a newcomer who has followed no link. */
function welcomeNewcomer() {
  const { name, params = {} } = rootNavigationRef.getCurrentRoute() ?? {};
  const isPlain = name === authRouteNames.signIn && Object.keys(params).length === 0;
  const isWelcome = isPlain && isNewDevice();
  if (isWelcome) rootNavigation.navigate(authRouteNames.signUp);
  return isWelcome;
}

/** Opens the link that started the app, and takes the launch screen away whatever comes of it. */
async function followStartLink() {
  let isDrawn = false;
  try {
    const link = startLink.current || (await links.getInitial());
    if (link) await onReceiveURL(link);
    else isDrawn = !welcomeNewcomer();
  } finally {
    await hideSplashScreen(isDrawn);
  }
}

/** Links that come while the app runs. */
function useLinks() {
  useEffect(
    () =>
      links.onIncoming((url) => {
        lastLink.current = url;
        void onReceiveURL(url);
      }),
    [],
  );
}

function useConnection() {
  useEffect(() => {
    const { setIsShowSystemIssue, checkIsInternetReachable } = useNetworkStore.getState().actions;
    setIsShowSystemIssue(false);
    if (!useAuthController.getState().authUser) void makeRemovePushTokenRequest().catch(() => undefined);
    return network.onChange(() => void checkIsInternetReachable());
  }, []);
}

/** The parts of the app, one at a time, and what may lie above them. */
export function RootNavigator({ onError }: { onError: (error: unknown) => void }) {
  const tracking = useScreenTracking();
  const statusBarStyle = useClockStyle();
  const needsUpdate = useModalStore((state) => state.updateRequiredAlert.visible);
  useConnection();
  useLinks();
  useEffect(() => {
    if (needsUpdate) askForUpdate();
  }, [needsUpdate]);
  return (
    <View {...pressCounter} style={styles.window}>
      <NavigationContainer
        ref={rootNavigationRef}
        linking={linking}
        theme={light}
        documentTitle={{ formatter: () => getEnv('APP_NAME') ?? '' }}
        onReady={() => {
          isNavigationRefReady.current = true;
          registerNavigationContainerWithSentry(rootNavigationRef);
          tracking.begin();
          void followStartLink();
        }}
        onStateChange={tracking.follow}
      >
        <OnError value={onError}>
          <Layer level={0}>
            <Recovery>
              <Stack.Navigator initialRouteName={startRoute()} screenOptions={screenOptions}>
                <Stack.Screen name={rootSwitch.authStack} component={AuthStack} options={onViolet} />
                <Stack.Screen
                  name={rootSwitch.onboardingStack}
                  component={onboardingScreen.component}
                  options={onViolet}
                />
                <Stack.Screen
                  name={rootSwitch.mainStack}
                  component={memberScreens.component}
                  options={{ statusBarStyle }}
                />
              </Stack.Navigator>
            </Recovery>
          </Layer>
          <Overlays />
        </OnError>
      </NavigationContainer>
    </View>
  );
}

/** A video in full screen may turn with the phone; what lies behind it does not. */
const screenOptions = { ...AppConfig.defaultScreenOptions, orientation: 'portrait' } as const;
const styles = StyleSheet.create({ window: { flex: 1 } });
