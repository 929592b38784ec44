import type { ContentRecord } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { createStore, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { ofMember } from '../ofMember';

const initialState = { byContentId: {} as Record<string, ContentRecord[] | undefined> };

interface RelatedSeriesStore {
  byContentId: Record<string, ContentRecord[] | undefined>;
  actions: { getContentsInSeries: (contentId: string, seriesIds: string[]) => Promise<void> };
  reset: () => void;
}

const relatedSeriesStore = (set: Set<RelatedSeriesStore>): RelatedSeriesStore => {
  const requests = latestRequest();
  return {
    ...initialState,
    actions: {
      getContentsInSeries: async (contentId, seriesIds) => {
        if (!contentId || !seriesIds.length) return;
        await requests.send({
          key: contentId,
          ask: () => streamApi.getContentsInSeries(seriesIds),
          take: ({ data }) =>
            set((state) => {
              state.byContentId[contentId] = data?.series ?? [];
            }, 'getContentsInSeries'),
          // What was there stays, and the next visit asks again.
          fail: () =>
            set((state) => {
              state.byContentId[contentId] ??= [];
            }, 'getContentsInSeries failed'),
        });
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** The series that hold a content, with everything in them, by the content's id. */
export const useRelatedContentsInSeries = ofMember('relatedSeriesStore', createStore(relatedSeriesStore));
