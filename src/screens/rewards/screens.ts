import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'user-reward': undefined;
    'user-badge-collection': undefined;
  }
}

/** Missions and badges. */
export const rewardsScreens = {
  'user-reward': () => import('./UserRewardScreen').then((file) => file.UserRewardScreen),
  'user-badge-collection': () =>
    import('./badges/BadgeCollectionScreen').then((file) => file.BadgeCollectionScreen),
} satisfies Screens;
