import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { ComponentType } from 'react';

/**
 * The parameters of each route. A feature declares those of its own screens beside them, in its `screens.ts`;
 * here are only the parts of the app that hold other screens.
 */
export interface RouteParams {
  MainStack: undefined;
  AuthStack: undefined;
  OnboardingStack: undefined;
  main: undefined;
  home: undefined;
  menus: undefined;
}

export type RouteName = keyof RouteParams;

/** What `navigate` takes behind a route's name: nothing has to follow where no parameter is needed. */
export type ParamsFor<Name extends RouteName> = undefined extends RouteParams[Name]
  ? [params?: RouteParams[Name]]
  : [params: RouteParams[Name]];

/** A route with parameters that fit it. */
export type Destination = {
  [Name in RouteName]: { name: Name; params?: RouteParams[Name] };
}[RouteName];

/** What a screen is given: `({ route }: ScreenProps<'post-detail'>)`. */
export interface ScreenProps<Name extends RouteName> {
  route: { key: string; name: Name; params: RouteParams[Name] };
  navigation: NavigationProp<ParamListBase>;
}

/** How to fetch the code of a feature's screens. */
export type Screens = { [Name in RouteName]?: () => Promise<ComponentType<ScreenProps<Name>>> };
