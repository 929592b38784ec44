import { lazyScreen } from './lazyScreen';
import { authRouteNames } from './routeNames';

export const authScreens = {
  [authRouteNames.signIn]: lazyScreen(() =>
    import('../screens/auth/SignInScreen').then((module) => module.SignInScreen),
  ),
};

export const tabScreens = {
  home: lazyScreen(() => import('../screens/home/HomeScreen').then((module) => module.HomeScreen)),
};
