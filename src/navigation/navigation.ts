import {
  CommonActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
  type Route,
  StackActions,
  useFocusEffect,
} from '@react-navigation/native';
import { useEffect } from 'react';

import { deviceEvents } from '../platform/deviceEvents';
import { useModalStore } from '../store/modalStore';
import { getIds } from './routeIds';
import { groupRouteNames, tabRouteNames, tabsRouteName } from './routeNames';
import type { Destination, ParamsFor, RouteName } from './routeParams';

type Ref = typeof rootNavigationRef;
type State = NavigationState | PartialState<NavigationState> | undefined;

const deferral = 100;
const homeDelay = 500;

/** Other tabs share their name with a route of the stack, which is then the one that is meant. */
const onlyTabs: string[] = [tabRouteNames.home, tabRouteNames.menus];

export const EVENT_TAB_PRESS = 'onTabPress';
/** Raised with true or false by what scrolls below the tab bar. */
export const EVENT_SHOW_BOTTOM_BAR = 'showBottomBar';
/** Raised each time the platform can tell of changes again: what happened before then was not heard. */
export const EVENT_SOCKET_OPENED = 'notification-socket-opened';
export const EVENT_NAVIGATION_BACK_PRESSED = 'navigation-back-pressed';

/** The way to every screen. Nothing here knows one, so any module may call it. */
export const rootNavigationRef = createNavigationContainerRef<ParamListBase>();
/** Written by the root navigator alone. */
export const isNavigationRefReady = { current: false };

/** A way to navigate within a container, which need not be there yet. */
export function withNavigation(ref: Ref) {
  const dispatch = (action: NavigationAction | ((state: NavigationState) => NavigationAction)) =>
    ref.current?.dispatch(action);
  /** Before the navigator is ready the call waits once, then goes to whatever is there. */
  const dispatchWhenReady = (action: NavigationAction) => {
    if (isNavigationRefReady.current && ref.current) dispatch(action);
    else setTimeout(() => dispatch(action), deferral);
  };
  const navigate = <Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) => {
    const [route, inner] = onlyTabs.includes(name)
      ? [tabsRouteName, { screen: name, params }]
      : [name, params];
    dispatchWhenReady(CommonActions.navigate(route, inner, { pop: true }));
  };
  return {
    get current() {
      return ref.current;
    },
    get canGoBack() {
      return ref.current?.canGoBack() ?? false;
    },
    /** Returns to the route if it is open, dropping those above it, or else opens it. */
    navigate,
    /** Opens a step of writing something, also where the same step of something else is open below. */
    openStep: <Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) =>
      dispatchWhenReady(CommonActions.navigate(name, params)),
    push: <Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) =>
      dispatchWhenReady(StackActions.push(name, params)),
    replace: <Name extends RouteName>(name: Name, ...[params]: ParamsFor<Name>) =>
      dispatchWhenReady(StackActions.replace(name, params)),
    /** Drops routes by name and lands on one screen: the one that is open, or else a new one. */
    replaceListScreenByNewScreen: (dropped: readonly string[], { name, params }: Destination) =>
      dispatch((state) => {
        const kept = state.routes.filter((route) => !dropped.includes(route.name));
        const idOf = (route: { params?: object }) => getIds[name]?.(route);
        const open = kept.findLast((route) => route.name === name && idOf(route) === idOf({ params }));
        // The last route is the one on top, so an open one moves there.
        const routes = [...kept.filter((route) => route !== open), { ...open, name, params }];
        return CommonActions.reset({ ...state, routes, index: routes.length - 1 } as NavigationState);
      }),
    goBack: () => {
      if (ref.current?.canGoBack()) dispatch(CommonActions.goBack());
    },
    popToTop: () => dispatch(StackActions.popToTop()),
    pop: (count: number) => dispatch(StackActions.pop(count)),
    /** Opens a screen of the navigator that the route holds. */
    nestedNavigate: (name: RouteName, screen: string, params?: object) =>
      dispatch(CommonActions.navigate(name, { screen, params }, { pop: true })),
    setParams: (params: object) => dispatch(CommonActions.setParams(params)),
    /** The open communities and groups, from the bottom of the stack to its top. */
    getCommunityGroupRoutesActive: () => {
      const stack = ref.current?.getRootState()?.routes[0]?.state as State;
      const names: string[] = [groupRouteNames.groupDetail, groupRouteNames.communityDetail];
      return (stack?.routes ?? []).filter((route) => names.includes(route.name)) as Route<string>[];
    },
  };
}

export const rootNavigation = withNavigation(rootNavigationRef);

const inFront = () => rootNavigationRef.current?.getCurrentRoute();

/**
 * Whether the screen on which something began is still the one in front: `const isInFront = currentScreen();` before a
 * wait, `if (isInFront()) rootNavigation.navigate(…);` after it. What closes that screen is a `screenCloser`.
 */
export function currentScreen() {
  const begunOn = inFront()?.key;
  return () => inFront()?.key === begunOn;
}

const findRoute = (key: string, state: State): Partial<Route<string>> | undefined =>
  state?.routes
    .map((route) => (route.key === key ? route : findRoute(key, route.state)))
    .find((route) => route !== undefined);

const done = new Set<string>();
/** By the key of a screen's route: whether nothing on it can be lost any more. */
export const isDone = (key: string) => done.has(key);

export type Finish = (close?: () => void) => void;

/**
 * Closes the screen on which something began: `const finish = screenCloser();` before a wait, `finish()` after it, or
 * `finish(() => …)` for what leads elsewhere than back. Whoever has gone on to another screen stays there, and finds this
 * one closed on the way back. (Taken out of the stack at once, it would come back in a browser, whose history keeps it.)
 */
export function screenCloser(begunOn: Partial<Route<string>> | undefined = inFront()): Finish {
  const { key = '', name = '', params } = begunOn ?? {};
  const about = JSON.stringify(params);
  return (close = rootNavigation.goBack) => {
    const left = findRoute(key, rootNavigationRef.current?.getRootState());
    if (!left || JSON.stringify(left.params) !== about) return; // closed, or opened for something else meanwhile
    done.add(key);
    const end = (act: () => void) => {
      act();
      done.delete(key);
    };
    if (inFront()?.key === key) {
      // Somebody may have been about to leave: the question would stay, and close another screen.
      useModalStore.getState().actions.hideAlert();
      return end(close);
    }
    const stop = rootNavigationRef.addListener('state', () => {
      const shown = inFront();
      if (shown?.key !== key) return;
      stop();
      // With other parameters nobody came back: it was opened for something else.
      if (shown.params === left.params) end(close);
      else end(() => rootNavigationRef.dispatch(StackActions.replace(name, shown.params)));
    });
  };
}

let presses = 0;
/** For the view that holds the whole app: hears of every press, and takes none. */
export const pressCounter = {
  onStartShouldSetResponderCapture: () => {
    presses++;
    return false;
  },
};

/** Back to the tabs, then to the first of them: whoever has pressed anything by then stays where they are. */
export function goHome() {
  rootNavigation.popToTop();
  const isInFront = currentScreen();
  const before = presses;
  setTimeout(() => {
    if (isInFront() && presses === before) rootNavigation.navigate(tabRouteNames.home);
  }, homeDelay);
}

const forScreens = { rootNavigation, goHome };
export const useRootNavigation = () => forScreens;

interface Place {
  communityId?: string;
  queryTimeline?: object;
}

export const navigateToGroupDetail = ({
  groupId,
  communityId,
  queryTimeline,
}: Place & { groupId?: string }) =>
  rootNavigation.push(groupRouteNames.groupDetail, { groupId, communityId, queryTimeline });

export const navigateToCommunityDetail = ({ communityId, queryTimeline }: Place) =>
  rootNavigation.push(groupRouteNames.communityDetail, { communityId, queryTimeline });

/** Hears every press on a tab, also on the one that is open: lists return to their top then. */
export function useTabPressListener(onPress: (tab: string) => void, dependencies?: readonly unknown[]) {
  useEffect(() => deviceEvents.on(EVENT_TAB_PRESS, onPress), dependencies);
}

/** For the routes of `customBackHandlerRoutes`: what Android's back button does there. */
export function useBackPressListener(onPress: () => void) {
  useFocusEffect(() => deviceEvents.on(EVENT_NAVIGATION_BACK_PRESSED, onPress));
}

/** The name of the deepest focused route. */
export function getActiveRouteState(state: State): string | undefined {
  if (typeof state?.index !== 'number') return undefined;
  const route = state.routes[state.index];
  return route?.state ? getActiveRouteState(route.state) : route?.name;
}

interface OwnNavigation {
  getState: () => NavigationState | undefined;
}

/** The route that lies so many places below the last one of the screen's navigator. */
export const getPreviousRoute = (navigation: OwnNavigation, steps = 1) =>
  (navigation.getState()?.routes.at(-1 - steps) ?? {}) as Partial<Route<string>> & { state?: State };

export function isFromNotificationScreen(navigation: OwnNavigation) {
  const { name, state } = getPreviousRoute(navigation);
  return name === tabsRouteName && state?.routes[state.index ?? -1]?.name === tabRouteNames.notification;
}
