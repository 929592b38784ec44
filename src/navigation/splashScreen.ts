import { loadPictures } from '../baseComponents/icons/pictures';
import { splash } from '../platform/splash';
import { appStorage } from '../store/appStorage';
import { useAuthController } from '../store/session/authController';
import { nextFrame } from '../utils/nextFrame';
import { rootNavigationRef } from './navigation';
import { authRouteNames, tabRouteNames } from './routeNames';
import { isScreenReady, memberScreens, preloadScreen } from './screens';

/** Nobody has ever signed in on this device: a newcomer is more likely than a member. */
export const isNewDevice = () => !appStorage.getData('isAlreadyLoggedIn');

/** Loads the first screen's code together with the texts. Resolves once the navigators are there. */
export async function preloadFirstScreen() {
  const isMember = Boolean(useAuthController.getState().authUser);
  const visitorScreen = isNewDevice() ? authRouteNames.signUp : authRouteNames.signIn;
  void preloadScreen(isMember ? tabRouteNames.home : visitorScreen);
  if (isMember) await memberScreens.preload();
}

const forVisitors = [authRouteNames.signIn, authRouteNames.signUp, authRouteNames.forgotPassword];
const forMembers = [
  'communities',
  'notification',
  'menus',
  'post-detail',
  'article-detail',
  'user-profile',
  'search-main',
];

/** Fetches the code and icons of what will probably be opened, once there is nothing else to do. Visitors will soon be members. */
const preloadWhenIdle = () =>
  (globalThis.requestIdleCallback ?? setTimeout)(async () => {
    const isMember = Boolean(useAuthController.getState().authUser);
    if (!isMember) await Promise.all(forVisitors.map(preloadScreen));
    await memberScreens.preload();
    await loadPictures();
    await Promise.all(forMembers.map(preloadScreen));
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
