import { splash } from '../platform/splash';
import { rootNavigationRef } from './navigation';
import { preloadScreen } from './screens';

const nextFrame = () => new Promise((resolve) => requestAnimationFrame(resolve));

/** Takes the launch screen away, once what lies below it can be seen. */
export async function hideSplashScreen() {
  await preloadScreen(rootNavigationRef.current?.getCurrentRoute()?.name ?? '');
  await nextFrame(); // in which the screen is drawn
  await nextFrame();
  await splash.hide();
}
