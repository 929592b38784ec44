import { findFocusedRoute, type LinkingOptions, type ParamListBase } from '@react-navigation/native';

import { getEnv } from '../config/env';
import { PREFIX_DEEPLINK_GROUP, PREFIX_URL } from '../config/linkPrefixes';
import { rootSwitch, useAuthController } from '../store/session/authController';
import { useOnboardingStore } from '../store/session/onboardingStore';
import { fitsRoute } from './addressParams';
import { targetOf } from './linkTargets';
import { matchDeepLink } from './matchDeepLink';
import {
  authRouteNames,
  fallbackRouteNames,
  mainStackRouteNames,
  tabRouteNames,
  tabsRouteName,
  walletRouteNames,
} from './routeNames';

type Root = (typeof rootSwitch)[keyof typeof rootSwitch];
type Route = { name: string; params?: object; path?: string };
type State = Parameters<typeof findFocusedRoute>[0];

/** Where the app starts: what has been read from the device decides, never a link. */
export function startRoute(): Root {
  if (!useAuthController.getState().authUser) return rootSwitch.authStack;
  const { needOnboarding } = useOnboardingStore.getState().stepOnboarding;
  return needOnboarding ? rootSwitch.onboardingStack : rootSwitch.mainStack;
}

// In the browser each screen has an address of its own: the history finds its way back by them.

const tabs: string[] = Object.values(tabRouteNames);
/** Anyone can write an address, so screens that move money do not open from one. */
const closed: string[] = Object.values(walletRouteNames).filter(
  (name) => name !== walletRouteNames.walletPortfolio,
);
const routesOf: Record<Root, string[]> = {
  MainStack: Object.values(mainStackRouteNames).filter((name) => !closed.includes(name)),
  AuthStack: Object.values(authRouteNames),
  OnboardingStack: [],
};

/** Texts stand as they are; other values are written as JSON behind a tilde. */
const written = (value: unknown) =>
  typeof value === 'string' && !value.startsWith('~') ? value : `~${JSON.stringify(value)}`;

function read(value: string): unknown {
  try {
    return value.startsWith('~') ? JSON.parse(value.slice(1)) : value;
  } catch {
    return undefined;
  }
}

function getPathFromState(state: State) {
  const { name = tabRouteNames.home, params = {} } = findFocusedRoute(state) ?? {};
  const isTab = tabs.includes(name) && state.routes[0]?.state?.routes.length === 1;
  const isOnboarding = state.routes.at(-1)?.name === rootSwitch.onboardingStack;
  if (name === tabRouteNames.home || isOnboarding) return '/';
  const values = Object.entries(params).filter(([, value]) => JSON.stringify(value) !== undefined);
  const query = new URLSearchParams(values.map(([key, value]) => [key, written(value)]));
  return `/${isTab ? 'tab' : 'app'}/${name}${values.length ? `?${query}` : ''}`;
}

/** A link that takes more than opening a screen: it is followed once the navigators are there. */
export const startLink = { current: '' };

function routeAt(path: string, root: Root): Route | undefined {
  const { pathname, searchParams } = new URL(path, 'https://app');
  const [, place, name = ''] = pathname.split('/');
  if (place === 'tab' && tabs.includes(name)) return { name };
  if (place === 'app') {
    if (!routesOf[root].includes(name)) return undefined;
    const params = Object.fromEntries([...searchParams].map(([key, value]) => [key, read(value)]));
    if (fitsRoute(name, params)) return { name, params };
    const { userId } = useAuthController.getState().authUser ?? {};
    return { name: fallbackRouteNames.notFound, params: { userId } };
  }
  const match = matchDeepLink(`${PREFIX_DEEPLINK_GROUP}${path}`);
  const target = match && targetOf(match);
  if (target && root === rootSwitch.mainStack) return { name: target.name, params: target.params, path };
  if (pathname !== '/') startLink.current = `${PREFIX_DEEPLINK_GROUP}${path}`;
}

function getStateFromPath(path: string) {
  const root = startRoute();
  const route = routeAt(path, root);
  if (root === rootSwitch.onboardingStack) return { routes: [{ name: root }] };
  if (root === rootSwitch.authStack) {
    const first = { name: authRouteNames.signIn };
    const routes = route && route.name !== first.name ? [first, route] : [route ?? first];
    return { routes: [{ name: root, state: { routes } }] };
  }
  const isTab = route && tabs.includes(route.name) && !path.startsWith('/app/');
  const tab = isTab ? { name: route.name, params: route.params } : { name: tabRouteNames.home };
  const main = { name: tabsRouteName, state: { routes: [tab] } };
  return { routes: [{ name: root, state: { routes: route && !isTab ? [main, route] : [main] } }] };
}

export const linking: LinkingOptions<ParamListBase> = {
  prefixes: [`${PREFIX_URL}${getEnv('SELF_DOMAIN')}`, PREFIX_DEEPLINK_GROUP],
  // Links are the app's own affair. The library only keeps a browser's address and history.
  getInitialURL: () => null,
  subscribe: () => () => {},
  getStateFromPath,
  getPathFromState,
};
