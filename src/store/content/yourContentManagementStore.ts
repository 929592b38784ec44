import type { ContentRecord, CursorPage } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { ContentFeed, getParamsContentFeed } from '../../config/feedFilters';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, pagedList } from '../pagedList';
import { showFailure } from '../showFailure';
import { usePostsStore } from './postsStore';

/** What the lists of a member's own contents hold. Those that were hidden stand with the reports. */
export const YourContentManagementType = {
  DRAFT: 'DRAFT',
  SCHEDULED: 'SCHEDULED',
  PUBLISHED: 'PUBLISHED',
  HIDDEN: 'HIDDEN',
} as const;
export type YourContentManagementType = keyof typeof YourContentManagementType;
type ListType = Exclude<YourContentManagementType, 'HIDDEN'>;

export type OwnContentSlot = ListSlot;

const draftPage = 10;

const requests: Record<
  ListType,
  (after: string | null, type?: string) => Promise<CursorPage<ContentRecord> | undefined>
> = {
  DRAFT: async (endCursor, type) =>
    (await streamApi.getDraftContents({ limit: draftPage, endCursor, isProcessing: false, type })).data,
  SCHEDULED: async (after, type) =>
    (await streamApi.getScheduledContents({ after, type, isMine: true })).data,
  PUBLISHED: (after, type) =>
    streamApi.getNewsfeed({ order: 'DESC', after, isImportant: false, isSaved: false, isMine: true, type }),
};

const emptyLists = Object.fromEntries(Object.keys(ContentFeed).map((feed) => [feed, emptyList]));
const initialState = {
  /** One list for each kind of content, of the type that was asked for last. */
  contents: emptyLists as Record<ContentFeed, OwnContentSlot>,
  currentType: undefined as YourContentManagementType | undefined,
};

type State = typeof initialState;
interface YourContentManagementStore extends State {
  actions: {
    /** Loads the first page anew, or the next one. */
    getYourContents: (type: ListType, feed: ContentFeed, isRefresh?: boolean) => Promise<void>;
    /** For a content that has left the lists of these types; without any, all of them. */
    removeContent: (contentId: string, types?: YourContentManagementType[]) => void;
  };
  reset: () => void;
}

const yourContentManagementStore = (
  set: Set<YourContentManagementStore>,
  get: Get<YourContentManagementStore>,
): YourContentManagementStore => {
  const pages = pagedList();
  const reset = () => {
    for (const feed of Object.keys(ContentFeed)) pages.drop(feed);
    resetStore(initialState, set);
  };
  return {
    ...initialState,
    actions: {
      getYourContents: (type, feed, isRefresh = true) => {
        // Another type begins other lists.
        if (get().currentType !== type) reset();
        return pages.load<OwnContentSlot, ContentRecord>({
          key: feed,
          isRefresh,
          read: () => get().contents[feed],
          write: (changes, step) =>
            set((state) => {
              state.currentType = type;
              state.contents[feed] = { ...get().contents[feed], ...changes };
            }, `getYourContents ${step}`),
          ask: async ({ after }) => {
            const page = await requests[type](after, getParamsContentFeed(feed));
            return page?.list && { list: page.list, meta: page.meta };
          },
          keep: (contents) => usePostsStore.getState().actions.addToPosts({ data: contents }),
          onFail: showFailure,
        });
      },
      removeContent: (contentId, types = []) => {
        const { currentType, contents } = get();
        if (types.length && !(currentType && types.includes(currentType))) return;
        for (const [feed, { ids }] of Object.entries(contents)) {
          if (!ids.includes(contentId)) continue;
          set((state) => {
            state.contents[feed as ContentFeed].ids = ids.filter((id) => id !== contentId);
          }, 'removeContent');
        }
      },
    },
    reset,
  };
};

/** The contents that the member has written, as far as their page shows them. */
export const useYourContentManagementStore = ofMember(
  'yourContentManagementStore',
  createStore(yourContentManagementStore),
);

/** For a content that was given another time: what waits is listed anew, by the times that hold now. */
export function relistScheduled(contentId: string) {
  const { currentType, contents, actions } = useYourContentManagementStore.getState();
  actions.removeContent(contentId, ['SCHEDULED', 'DRAFT']);
  if (currentType !== 'SCHEDULED') return;
  for (const feed of Object.keys(ContentFeed) as ContentFeed[]) {
    if (contents[feed].ids.includes(contentId)) void actions.getYourContents(currentType, feed);
  }
}
