import { loadFirstPictures } from '../baseComponents/icons/pictures';
import { loadAllTexts } from '../locales/i18n';
import { timeOut } from '../utils/timeOut';
import { type LazyScreen, lazyScreen } from './lazyScreen';
import { notBuiltYet } from './notBuiltYet';
import {
  authRouteNames,
  fallbackRouteNames,
  mainStackRouteNames,
  type MainStackRouteName,
  tabRouteNames,
} from './routeNames';

/** Milliseconds. */
const firstContentsTime = 400;

type Screens<Name extends string> = Record<Name, LazyScreen>;

const plainPage = lazyScreen(() =>
  import('../screens/fallback/NotBuiltYet').then((file) => file.NotBuiltYet),
);

const fallbackScreens: Screens<(typeof fallbackRouteNames)[keyof typeof fallbackRouteNames]> = {
  'not-found': lazyScreen(() => import('../screens/fallback/NotFound').then((file) => file.NotFound)),
  'unsupport-feature': lazyScreen(() =>
    import('../screens/fallback/UnsupportFeature').then((file) => file.UnsupportFeature),
  ),
};

const confirmUser = lazyScreen(() =>
  import('../screens/auth/confirmUser/ConfirmUserScreen').then((file) => file.ConfirmUserScreen),
);

/** The screen of each route. Its code comes when it is first opened. */
const built: Screens<Exclude<MainStackRouteName, (typeof notBuiltYet)[number]>> = {
  ...fallbackScreens,
  'confirm-user': confirmUser,
  menu: lazyScreen(() => import('../screens/menu/MenuScreen').then((file) => file.MenuScreen)),
  'post-detail': lazyScreen(() =>
    import('../screens/post/PostDetailScreen').then((file) => file.PostDetailScreen),
  ),
};

/** In the order in which the stack registers its routes. */
export const mainStackScreens = Object.fromEntries(
  Object.values(mainStackRouteNames).map((name) => [
    name,
    (built as Partial<Screens<string>>)[name] ?? plainPage,
  ]),
) as Screens<MainStackRouteName>;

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

export const authScreens = {
  [authRouteNames.signIn]: lazyScreen(() =>
    import('../screens/auth/SignInScreen').then((file) => file.SignInScreen),
  ),
  [authRouteNames.signUp]: lazyScreen(() =>
    import('../screens/auth/signUp/SignUpScreen').then((file) => file.SignUpScreen),
  ),
  [authRouteNames.forgotPassword]: lazyScreen(() =>
    import('../screens/auth/forgotPassword/ForgotPasswordScreen').then((file) => file.ForgotPasswordScreen),
  ),
  [authRouteNames.confirmUser]: confirmUser,
  ...fallbackScreens,
};

const all: Partial<Screens<string>> = { ...mainStackScreens, ...tabScreens, ...authScreens };

/** Fetches a screen's code before it is opened. */
export const preloadScreen = (name: string) => all[name]?.preload() ?? Promise.resolve();
export const isScreenReady = (name: string) => all[name]?.isReady() ?? true;

/** All that a member sees. Visitors fetch it while they sign in. */
export const memberScreens = lazyScreen(async () => {
  const [{ MainStack }] = await Promise.all([import('./MainStack'), loadAllTexts(), loadFirstPictures()]);
  return MainStack;
});

/** What a new member is asked before the app opens. */
export const onboardingScreen = lazyScreen(() =>
  import('../screens/onboarding/OnboardingStack').then((file) => file.OnboardingStack),
);
