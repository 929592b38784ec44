import { splash } from '../platform/splash';
import { useAuthController } from '../store/session/authController';
import { rootNavigationRef } from './navigation';
import { authRouteNames, tabRouteNames } from './routeNames';
import { preloadScreen } from './screens';

/** Its code comes together with the texts. */
export const preloadFirstScreen = () =>
  preloadScreen(useAuthController.getState().authUser ? tabRouteNames.home : authRouteNames.signIn);

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

const likelyNext = ['communities', 'notification', 'menus', 'post-detail', 'user-profile'];

/** Fetches the code of the screens that a member will probably open, once there is nothing else to do. */
const preloadWhenIdle = () =>
  (globalThis.requestIdleCallback ?? setTimeout)(() => {
    if (useAuthController.getState().authUser) for (const name of likelyNext) void preloadScreen(name);
  });

/** Takes the launch screen away, once what lies below it can be seen. */
export async function hideSplashScreen() {
  await preloadScreen(rootNavigationRef.current?.getCurrentRoute()?.name ?? '');
  await nextFrame(); // in which the screen is drawn
  await nextFrame();
  await splash.hide();
  preloadWhenIdle();
}
