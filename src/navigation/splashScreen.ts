import { splash } from '../platform/splash';
import { appStorage } from '../store/appStorage';
import { useAuthController } from '../store/session/authController';
import { rootNavigationRef } from './navigation';
import { authRouteNames, tabRouteNames } from './routeNames';
import { preloadScreen } from './screens';

/** Nobody has ever signed in on this device: a newcomer is more likely than a member. */
export const isNewDevice = () => !appStorage.getData('isAlreadyLoggedIn');

/** Its code comes together with the texts. */
export const preloadFirstScreen = () => {
  if (useAuthController.getState().authUser) return preloadScreen(tabRouteNames.home);
  return preloadScreen(isNewDevice() ? authRouteNames.signUp : authRouteNames.signIn);
};

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

const likelyNext = {
  member: ['communities', 'notification', 'menus', 'post-detail', 'user-profile'],
  visitor: [authRouteNames.signIn, authRouteNames.signUp, authRouteNames.forgotPassword],
};

/** Fetches the code of the screens that will probably be opened, once there is nothing else to do. */
const preloadWhenIdle = () =>
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    const who = useAuthController.getState().authUser ? 'member' : 'visitor';
    for (const name of likelyNext[who]) void preloadScreen(name);
  });

/** Takes the launch screen away, once what lies below it can be seen. */
export async function hideSplashScreen() {
  await preloadScreen(rootNavigationRef.current?.getCurrentRoute()?.name ?? '');
  await nextFrame(); // in which the screen is drawn
  await nextFrame();
  await splash.hide();
  preloadWhenIdle();
}
