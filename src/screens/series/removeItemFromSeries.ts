import { streamApi } from '../../api/streamApi';
import { carryOutOn } from '../../store/content/carryOutOn';
import { useSeries } from '../../store/content/seriesStore';

/** Takes a content out of a series. Its row goes with the record that the service answers then. */
export const removeItemFromSeries = (seriesId: string, itemId: string) =>
  carryOutOn(seriesId, {
    ask: () => streamApi.removeItemFromSeriesDetail(seriesId, { itemId }),
    take: () => useSeries.getState().actions.getSeriesDetail(seriesId, true),
  });
