import type { ContentRecord, CursorPage } from '../../../api/contentTypes';
import type { Query } from '../../../api/endpoints';
import { sameMember } from '../../../api/memberSession';
import { streamApi } from '../../../api/streamApi';
import { AppConfig } from '../../../config/appConfig';
import {
  ContentProperty,
  generateUniqueIdFromContentFilters,
  getParamsContentFeed,
  HomeAttributeFeed,
} from '../../../config/feedFilters';
import { useCommentsStore } from '../../../store/content/commentsStore';
import { usePostsStore } from '../../../store/content/postsStore';
import type { Get, Set } from '../../../store/createStore';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { type FeedSlot, type HomeState, initialSlot } from '../homeStore';

const requests: Record<HomeAttributeFeed, (query: Query) => Promise<CursorPage<ContentRecord> | undefined>> =
  {
    EXPLORE: (query) => streamApi.getNewsFeedRecommendation(query),
    FOLLOWING: (query) => streamApi.getNewsFeedFollowing(query),
    SAVED: (query) => streamApi.getSavedContent(query),
  };

function paramsOf({ attributeFilter, selectedContentTypeFilters, ...state }: HomeState) {
  if (attributeFilter === HomeAttributeFeed.EXPLORE) return { types: [] };
  return {
    isImportant:
      attributeFilter === HomeAttributeFeed.FOLLOWING &&
      state.selectedContentPropertiesFilters.includes(ContentProperty.IMPORTANT_ONLY),
    types: selectedContentTypeFilters.flatMap((filter) => getParamsContentFeed(filter) ?? []),
  };
}

/** Loads the first page of the list on screen, or its next one. */
export function getDataFeed(set: Set<HomeState>, get: Get<HomeState>) {
  /** The number of the latest request of each list: the answers of earlier ones are dropped. */
  const latest = new Map<string, number>();

  return async (isRefresh = false) => {
    const state = get();
    const attribute = state.attributeFilter;
    const filterId = generateUniqueIdFromContentFilters(
      state.selectedContentTypeFilters,
      state.selectedContentPropertiesFilters,
    );
    const slot = state.feed[attribute][filterId] ?? initialSlot;
    if (slot.isLoading || (!isRefresh && (!slot.hasNextPage || slot.refreshing))) return;

    const list = `${attribute} ${filterId}`;
    const request = (latest.get(list) ?? 0) + 1;
    latest.set(list, request);
    const isSame = sameMember();
    const write = (changes: Partial<FeedSlot>) =>
      set((draft) => {
        draft.feed[attribute][filterId] = {
          ...(draft.feed[attribute][filterId] ?? initialSlot),
          ...changes,
        };
      }, 'getDataFeed');
    const isWanted = () => latest.get(list) === request && isSame();

    write({ isLoading: !isRefresh, refreshing: isRefresh, ...(!isRefresh && { hasFailed: false }) });
    const pageIndex = isRefresh ? 1 : slot.pageIndex + 1;
    try {
      const page = await requests[attribute]({
        after: isRefresh ? null : slot.endCursor,
        limit: AppConfig.recordsPerPage,
        ...paramsOf(state),
        pageIndex,
      });
      if (!isWanted()) return;
      const contents = page?.list ?? [];
      usePostsStore.getState().actions.addToPosts({ data: contents });
      useCommentsStore.getState().actions.handleCommentsShowOnFeed(contents);
      const ids = contents.map(({ id }) => id);
      const held = get().feed[attribute][filterId]?.data ?? [];
      write({
        isLoading: false,
        refreshing: false,
        // What was published meanwhile moves the pages: a content that is already there keeps its place.
        data: isRefresh ? ids : [...new Set([...held, ...ids])],
        hasNextPage: page?.meta?.hasNextPage ?? false,
        hasFailed: false,
        endCursor: page?.meta?.endCursor ?? null,
        pageIndex,
      });
      if (attribute === HomeAttributeFeed.SAVED) {
        trackEvent({ event: TrackingEvent.VIEW_CONTENT_SAVED, properties: { location: 'newsfeed' } });
      }
    } catch {
      if (!isWanted()) return;
      // What is there stays, and the next scroll or pull asks again.
      const isEmpty = !get().feed[attribute][filterId]?.data.length;
      write({ isLoading: false, refreshing: false, hasFailed: true, ...(isEmpty && { hasNextPage: false }) });
    }
  };
}
