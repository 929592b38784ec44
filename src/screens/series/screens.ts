import type { Screens } from '../../navigation/routeParams';

declare module '../../navigation/routeParams' {
  interface RouteParams {
    'series-detail': { seriesId?: string };
    'create-series': { seriesId?: string; isFromDetail?: boolean; createAsGroupId?: string } | undefined;
    'series-select-audience': object | undefined;
    'reorder-items': { seriesId: string };
  }
}

/** Series: contents gathered in an order. */
export const seriesScreens = {} satisfies Screens;
