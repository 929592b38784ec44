import { splash } from '../platform/splash';
import { appStorage } from '../store/appStorage';
import { useAuthController } from '../store/session/authController';
import { nextFrame } from '../utils/nextFrame';
import { rootNavigationRef } from './navigation';
import { authRouteNames, tabRouteNames } from './routeNames';
import { isScreenReady, memberScreens, preloadScreen } from './screens';

/** Nobody has ever signed in on this device: a newcomer is more likely than a member. */
export const isNewDevice = () => !appStorage.getData('isAlreadyLoggedIn');

/** Its code comes together with the texts. Resolves once the navigators are there. */
export async function preloadFirstScreen() {
  const isMember = Boolean(useAuthController.getState().authUser);
  const visitorScreen = isNewDevice() ? authRouteNames.signUp : authRouteNames.signIn;
  void preloadScreen(isMember ? tabRouteNames.home : visitorScreen);
  if (isMember) await memberScreens.preload();
}

const likelyNext = {
  member: ['communities', 'notification', 'menus', 'post-detail', 'user-profile'],
  visitor: [authRouteNames.signIn, authRouteNames.signUp, authRouteNames.forgotPassword],
};

/** Fetches the code of the screens that will probably be opened, once there is nothing else to do. */
const preloadWhenIdle = () =>
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    const who = useAuthController.getState().authUser ? 'member' : 'visitor';
    for (const name of likelyNext[who]) void preloadScreen(name);
    void memberScreens.preload();
  });

/** Takes the launch screen away, once what lies below it can be seen. */
export async function hideSplashScreen(isDrawn = false) {
  const name = rootNavigationRef.current?.getCurrentRoute()?.name ?? '';
  if (!isDrawn || !isScreenReady(name)) {
    await preloadScreen(name);
    await nextFrame(); // in which the screen is drawn
    await nextFrame();
  }
  await splash.hide();
  preloadWhenIdle();
}
