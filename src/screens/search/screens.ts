import type { AudienceGroup } from '../../api/contentTypes';
import type { Screens } from '../../navigation/routeParams';

interface OfSearch {
  /** The key of the search's own route. */
  searchScreenKey: string;
}

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'search-main':
      | {
          tag?: { name: string };
          /** A community comes with the id of its root group. */
          group?: Pick<AudienceGroup, 'id' | 'name' | 'icon' | 'isLinkedNft'>;
        }
      | undefined;
    'search-filter-main': OfSearch;
    'search-filter-group': OfSearch;
    'search-filter-tags': OfSearch;
    'search-filter-topics': OfSearch;
    'search-filter-users': OfSearch;
  }
}

/** Finding contents. */
export const searchScreens = {
  'search-main': () => import('./SearchMainScreen').then((file) => file.SearchMainScreen),
  'search-filter-main': () =>
    import('./filter/SearchFilterMainScreen').then((file) => file.SearchFilterMainScreen),
  'search-filter-group': () =>
    import('./filter/SearchFilterGroupScreen').then((file) => file.SearchFilterGroupScreen),
  'search-filter-tags': () =>
    import('./filter/SearchFilterTagsScreen').then((file) => file.SearchFilterTagsScreen),
  'search-filter-topics': () =>
    import('./filter/SearchFilterTopicsScreen').then((file) => file.SearchFilterTopicsScreen),
  'search-filter-users': () =>
    import('./filter/SearchFilterUsersScreen').then((file) => file.SearchFilterUsersScreen),
} satisfies Screens;
