import type { ComponentType } from 'react';

import { loadFirstPictures } from '../baseComponents/icons/pictures';
import { loadAllTexts } from '../locales/i18n';
import { authScreens } from '../screens/auth/screens';
import { fallbackScreens } from '../screens/fallback/screens';
import { timeOut } from '../utils/timeOut';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { authRouteNames, tabRouteNames } from './routeNames';

/** Milliseconds. */
const firstContentsTime = 400;

const homeScreen = lazyScreen(async () => {
  const { startFeed } = await import('../screens/home/useFeed');
  const firstContents = startFeed();
  await timeOut(0); // the request goes out before the screen's code takes its time
  const { HomeScreen } = await import('../screens/home/HomeScreen');
  // With its first contents the screen opens as it will stay; a slow service doesn't hold it up.
  await Promise.race([firstContents, timeOut(firstContentsTime)]);
  return HomeScreen;
});

const known = new Map<string, LazyScreen>([[tabRouteNames.home, homeScreen]]);

/** Makes screens known by their routes. */
export function addScreens(screens: Record<string, () => Promise<unknown>>) {
  for (const [name, load] of Object.entries(screens)) {
    known.set(name, lazyScreen(load as () => Promise<ComponentType>));
  }
}

addScreens({ ...authScreens, ...fallbackScreens });

export const screenOf = (name: string) => known.get(name)!;

export const authStackScreens = Object.values(authRouteNames)
  .filter((name) => known.has(name))
  .map((name) => [name, screenOf(name)] as const);

/** Fetches a screen's code before it is opened. */
export const preloadScreen = (name: string) => known.get(name)?.preload() ?? Promise.resolve();
export const isScreenReady = (name: string) => known.get(name)?.isReady() ?? true;

/** All that a member sees. Visitors fetch it while they sign in. */
export const memberScreens = lazyScreen(async () => {
  const [{ MainStack }] = await Promise.all([import('./MainStack'), loadAllTexts(), loadFirstPictures()]);
  return MainStack;
});

/** What a new member is asked before the app opens. */
export const onboardingScreen = lazyScreen(() =>
  import('../screens/onboarding/OnboardingStack').then((file) => file.OnboardingStack),
);
