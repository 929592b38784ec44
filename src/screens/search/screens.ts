import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'search-main': { tag?: object; group?: object } | undefined;
    'search-filter-main': { searchScreenKey: string };
    'search-filter-group': { searchScreenKey: string };
    'search-filter-tags': { searchScreenKey: string };
    'search-filter-topics': { searchScreenKey: string };
    'search-filter-users': { searchScreenKey: string };
  }
}

/** Finding contents. */
export const searchScreens = {} satisfies Screens;
