import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'user-reward': undefined;
    'user-badge-collection': undefined;
  }
}

/** Missions and badges. */
export const rewardsScreens = {} satisfies Screens;
