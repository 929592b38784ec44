import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'not-found': { userId?: string } | undefined;
    'unsupport-feature': undefined;
  }
}

/** Where the app cannot show what was asked for. */
export const fallbackScreens = {
  'not-found': () => import('./NotFound').then((file) => file.NotFound),
  'unsupport-feature': () =>
    import('../../components/frame/UnsupportFeature').then((file) => file.UnsupportFeature),
} satisfies Screens;
