import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'component-collection': undefined;
  }
}

/** The design's controls on the device itself, for those who build the app. */
export const galleryScreens = {
  'component-collection': () => import('./ComponentCollection').then((file) => file.ComponentCollection),
} satisfies Screens;
