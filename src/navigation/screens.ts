import type { ComponentType } from 'react';

import { loadFirstPictures } from '../baseComponents/icons/pictures';
import { loadAllTexts } from '../locales/i18n';
import { articleScreens } from '../screens/article/screens';
import { authScreens } from '../screens/auth/screens';
import { communitiesScreens } from '../screens/communities/screens';
import { communityScreens } from '../screens/community/screens';
import { composeScreens } from '../screens/compose/screens';
import { contentSettingsScreens } from '../screens/contentSettings/screens';
import { exchangeScreens } from '../screens/exchange/screens';
import { fallbackScreens } from '../screens/fallback/screens';
import { galleryScreens } from '../screens/gallery/screens';
import { groupAdminScreens } from '../screens/groupAdmin/screens';
import { menuScreens } from '../screens/menu/screens';
import { notificationScreens } from '../screens/notification/screens';
import { postScreens } from '../screens/post/screens';
import { profileScreens } from '../screens/profile/screens';
import { quizScreens } from '../screens/quiz/screens';
import { rewardsScreens } from '../screens/rewards/screens';
import { searchScreens } from '../screens/search/screens';
import { seriesScreens } from '../screens/series/screens';
import { topicsScreens } from '../screens/topics/screens';
import { walletScreens } from '../screens/wallet/screens';
import { yourContentScreens } from '../screens/yourContent/screens';
import { timeOut } from '../utils/timeOut';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { authRouteNames, mainStackRouteNames, type MainStackRouteName, tabRouteNames } from './routeNames';
import type { Screens } from './routeParams';

/** Milliseconds. */
const firstContentsTime = 400;

const all: Screens & Required<Pick<Screens, MainStackRouteName>> = {
  ...communitiesScreens,
  ...communityScreens,
  ...groupAdminScreens,
  ...postScreens,
  ...composeScreens,
  ...contentSettingsScreens,
  ...notificationScreens,
  ...profileScreens,
  ...menuScreens,
  ...rewardsScreens,
  ...yourContentScreens,
  ...articleScreens,
  ...seriesScreens,
  ...topicsScreens,
  ...quizScreens,
  ...searchScreens,
  ...walletScreens,
  ...exchangeScreens,
  ...galleryScreens,
  ...fallbackScreens,
  ...authScreens,
};

const lazy = new Map(
  Object.entries(all).map(([name, load]) => [name, lazyScreen(load as () => Promise<ComponentType>)]),
);
const screenOf = (name: string) => lazy.get(name)!;

/** In the order in which the stack registers its routes. */
export const mainStackScreens = Object.fromEntries(
  Object.values(mainStackRouteNames).map((name) => [name, screenOf(name)]),
) as Record<MainStackRouteName, LazyScreen>;

/** The bottom tabs from left to right. The one in the middle is a button and has no page. */
export const tabScreens = {
  [tabRouteNames.home]: lazyScreen(async () => {
    const { startFeed } = await import('../screens/home/useFeed');
    const firstContents = startFeed();
    await timeOut(0); // the request goes out before the screen's code takes its time
    const { HomeScreen } = await import('../screens/home/HomeScreen');
    // With its first contents the screen opens as it will stay; a slow service doesn't hold it up.
    await Promise.race([firstContents, timeOut(firstContentsTime)]);
    return HomeScreen;
  }),
  [tabRouteNames.communities]: mainStackScreens.communities,
  [tabRouteNames.notification]: mainStackScreens.notification,
  [tabRouteNames.menus]: mainStackScreens.menu,
};

export const authStackScreens = Object.fromEntries(
  Object.values(authRouteNames).flatMap((name) => (lazy.has(name) ? [[name, screenOf(name)]] : [])),
) as Record<string, LazyScreen>;

const withTabs: Partial<Record<string, LazyScreen>> = {
  ...mainStackScreens,
  ...tabScreens,
  ...authStackScreens,
};

/** Fetches a screen's code before it is opened. */
export const preloadScreen = (name: string) => withTabs[name]?.preload() ?? Promise.resolve();
export const isScreenReady = (name: string) => withTabs[name]?.isReady() ?? true;

/** All that a member sees. Visitors fetch it while they sign in. */
export const memberScreens = lazyScreen(async () => {
  const [{ MainStack }] = await Promise.all([import('./MainStack'), loadAllTexts(), loadFirstPictures()]);
  return MainStack;
});

/** What a new member is asked before the app opens. */
export const onboardingScreen = lazyScreen(() =>
  import('../screens/onboarding/OnboardingStack').then((file) => file.OnboardingStack),
);
