import {
  type ContentFeed,
  ContentProperty,
  DEFAULT_FILTER_ID,
  generateUniqueIdFromContentFilters,
  HomeAttributeFeed,
} from '../../config/feedFilters';
import { usePostsStore } from '../../store/content/postsStore';
import { createStore, type Get, resetStore, type Set } from '../../store/createStore';
import { ofMember } from '../../store/ofMember';
import { getDataFeed } from './actions/getDataFeed';

/** One paged list of the newsfeed. */
export interface FeedSlot {
  /** A next page is on its way. */
  isLoading: boolean;
  /** The first page is on its way. */
  refreshing: boolean;
  data: string[];
  hasNextPage: boolean;
  /** The last page could not be loaded. Without contents, nobody knows whether there is something to read. */
  hasFailed: boolean;
  endCursor: string | null;
  /** The last page asked for; the first one is 1. */
  pageIndex: number;
}

export const initialSlot: FeedSlot = {
  isLoading: false,
  refreshing: false,
  data: [],
  hasNextPage: true,
  hasFailed: false,
  endCursor: null,
  pageIndex: 0,
};

const slots = (): Record<string, FeedSlot> => ({ [DEFAULT_FILTER_ID]: initialSlot });

const initialState = {
  selectedContentTypeFilters: [] as ContentFeed[],
  selectedContentPropertiesFilters: [] as ContentProperty[],
  attributeFilter: HomeAttributeFeed.FOLLOWING as HomeAttributeFeed,
  feed: { EXPLORE: slots(), FOLLOWING: slots(), SAVED: slots() } as Record<
    HomeAttributeFeed,
    Record<string, FeedSlot>
  >,
};

export type HomeState = typeof initialState;
export interface HomeStore extends HomeState {
  actions: ReturnType<typeof homeActions>;
  reset: () => void;
}

/** The key of the list that the chosen filters show. */
export const selectedFilterId = (state: HomeState) =>
  generateUniqueIdFromContentFilters(
    state.selectedContentTypeFilters,
    state.selectedContentPropertiesFilters,
  );

/** The list on screen. */
export const currentSlot = (state: HomeState) =>
  state.feed[state.attributeFilter][selectedFilterId(state)] ?? initialSlot;

const homeActions = (set: Set<HomeState>, get: Get<HomeState>) => {
  const loadFeed = getDataFeed(set, get);
  const setFilters = (types: ContentFeed[], properties: ContentProperty[], label: string) =>
    set((state) => {
      state.selectedContentTypeFilters = types;
      state.selectedContentPropertiesFilters = properties;
    }, label);

  const removeContentFeed = (contentId: string, filterId: string, attribute: HomeAttributeFeed) => {
    if (!get().feed[attribute]?.[filterId]?.data.includes(contentId)) return;
    set((state) => {
      const slot = state.feed[attribute][filterId];
      if (slot) slot.data = slot.data.filter((id) => id !== contentId);
    }, 'removeContentFeed');
  };

  return {
    setContentFilter: (types: ContentFeed[], properties: ContentProperty[]) =>
      setFilters(types, properties, 'setContentFilter'),
    setAttributeFilter: (attribute: HomeAttributeFeed) =>
      set((state) => {
        state.attributeFilter = attribute;
        state.selectedContentTypeFilters = [];
        state.selectedContentPropertiesFilters = [];
      }, 'setAttributeFilter'),

    /** Missing lists and a missing attribute stand for the selected ones; an empty list means no filter. */
    setDataFeed: (
      changes: Partial<FeedSlot>,
      types = get().selectedContentTypeFilters,
      properties = get().selectedContentPropertiesFilters,
      attribute = get().attributeFilter,
    ) =>
      set((state) => {
        const filterId = generateUniqueIdFromContentFilters(types, properties);
        const slot = state.feed[attribute][filterId] ?? initialSlot;
        state.feed[attribute][filterId] = { ...slot, ...changes };
      }, 'setDataFeed'),

    refreshHome: () => {
      set((state) => {
        state.attributeFilter = HomeAttributeFeed.FOLLOWING;
        state.selectedContentTypeFilters = [];
        state.selectedContentPropertiesFilters = [];
      }, 'refreshHome');
      return loadFeed(true);
    },
    removeContentFeed,
    removeContentFeedImportantById: (contentId: string) => {
      for (const [attribute, lists] of Object.entries(get().feed)) {
        for (const filterId of Object.keys(lists)) {
          if (filterId.includes(ContentProperty.IMPORTANT_ONLY)) {
            removeContentFeed(contentId, filterId, attribute as HomeAttributeFeed);
          }
        }
      }
    },
    removeContentFeedActive: (contentId: string) =>
      removeContentFeed(contentId, selectedFilterId(get()), get().attributeFilter),
    /** The saved contents without a filter; other lists follow when they are loaded again. */
    dropFromSavedFeed: (contentId: string) =>
      removeContentFeed(contentId, DEFAULT_FILTER_ID, HomeAttributeFeed.SAVED),
    /** Puts it on top once there is something to show. */
    showPublishedPost: async (contentId: string) => {
      const isListed = () => get().feed.FOLLOWING[DEFAULT_FILTER_ID]?.data.includes(contentId);
      if (isListed()) return;
      await usePostsStore.getState().actions.getPostDetail({ postId: contentId });
      if (isListed() || !usePostsStore.getState().posts[contentId]) return;
      set((state) => {
        state.feed.FOLLOWING[DEFAULT_FILTER_ID]?.data.unshift(contentId);
      }, 'showPublishedPost');
    },
    getDataFeed: loadFeed,
  };
};

const homeStore = (set: Set<HomeStore>, get: Get<HomeStore>): HomeStore => ({
  ...initialState,
  actions: homeActions(set as Set<HomeState>, get),
  reset: () => resetStore(initialState, set),
});

export const useHomeStore = ofMember('homeStore', createStore(homeStore));
