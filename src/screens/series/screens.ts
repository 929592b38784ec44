import type { AudienceGroup } from '../../api/contentTypes';
import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'series-detail': { seriesId?: string };
    'create-series': { seriesId?: string; isFromDetail?: boolean; createAsGroupId?: string } | undefined;
    'series-select-audience':
      | { isFirstStep?: boolean; isEditAudience?: boolean; initAudienceGroups?: AudienceGroup[] }
      | undefined;
    'reorder-items': { seriesId: string };
  }
}

/** Series: contents gathered in an order. */
export const seriesScreens = {
  'series-detail': () => import('./SeriesDetailScreen').then((file) => file.SeriesDetailScreen),
  'create-series': () => import('./form/CreateSeriesScreen').then((file) => file.CreateSeriesScreen),
  'series-select-audience': () =>
    import('./form/ChooseSeriesAudienceScreen').then((file) => file.ChooseSeriesAudienceScreen),
  'reorder-items': () => import('./ReorderItemsScreen').then((file) => file.ReorderItemsScreen),
} satisfies Screens;
