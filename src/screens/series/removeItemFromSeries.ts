import { streamApi } from '../../api/streamApi';
import { carryOutOn } from '../../store/content/carryOutOn';
import { useSeries } from '../../store/content/seriesStore';

/** Takes a content out of a series. Its row goes with the record that the service answers then. */
export function removeItemFromSeries(seriesId: string, itemId: string) {
  const reload = () => useSeries.getState().actions.getSeriesDetail(seriesId, true);
  return carryOutOn(seriesId, {
    ask: () => streamApi.removeItemFromSeriesDetail(seriesId, { itemId }),
    take: reload,
    fail: () => void reload(), // only the answer may have been lost
  });
}
