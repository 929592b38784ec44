import { streamApi } from '../../api/streamApi';
import { getParamsContentFeed, ScheduledFeed } from '../../config/feedFilters';
import { own } from '../../utils/own';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { showToastError } from '../modalStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, pagedList } from '../pagedList';
import { usePostsStore } from './postsStore';

export type ScheduledTab = keyof typeof ScheduledFeed;
interface ScheduledSlot extends ListSlot {
  /** Why the last page could not be loaded. */
  failure?: unknown;
}
type Tabs = Record<ScheduledTab, ScheduledSlot>;

const newTabs: Tabs = { ALL: emptyList, POST: emptyList, ARTICLE: emptyList };
const initialState = { scheduledFeeds: {} as Record<string, Tabs> };

type State = typeof initialState;
interface ScheduledContentsAdminStore extends State {
  actions: {
    getScheduledContentsByGroupId: (groupId: string, tab: ScheduledTab, isRefresh?: boolean) => Promise<void>;
    /** For what is no longer waiting: takes it off the lists of all its groups. */
    removeContentFromScheduledFeeds: (contentId: string) => void;
  };
  reset: () => void;
}

export const scheduledFeedOf = ({ scheduledFeeds }: State, groupId: string, tab: ScheduledTab) =>
  (own(scheduledFeeds, groupId) ?? newTabs)[tab];

const scheduledContentsAdminStore = (
  set: Set<ScheduledContentsAdminStore>,
  get: Get<ScheduledContentsAdminStore>,
): ScheduledContentsAdminStore => {
  const pages = pagedList();
  const write = (groupId: string, tab: ScheduledTab, changes: Partial<ScheduledSlot>, label: string) =>
    set((state) => {
      const tabs = own(get().scheduledFeeds, groupId) ?? newTabs;
      state.scheduledFeeds[groupId] = { ...tabs, [tab]: { ...tabs[tab], ...changes } };
    }, label);
  return {
    ...initialState,
    actions: {
      getScheduledContentsByGroupId: (groupId, tab, isRefresh = false) =>
        pages.load({
          key: `${groupId} ${tab}`,
          isRefresh,
          read: () => scheduledFeedOf(get(), groupId, tab),
          write: (changes, step) =>
            write(groupId, tab, { ...changes, failure: undefined }, `getScheduledContentsByGroupId ${step}`),
          ask: async ({ after }) => {
            const type = getParamsContentFeed(tab);
            const { data } = await streamApi.getScheduledContents({ after, type, groupId });
            return { list: data?.list ?? [], meta: data?.meta ?? { hasNextPage: false } };
          },
          keep: (contents) => usePostsStore.getState().actions.addToPosts({ data: contents }),
          onFail: (failure) => {
            write(groupId, tab, { failure }, 'getScheduledContentsByGroupId failure');
            showToastError(failure);
          },
        }),
      removeContentFromScheduledFeeds: (contentId) => {
        const { scheduledFeeds } = get();
        for (const { id } of usePostsStore.getState().posts[contentId]?.audience?.groups ?? []) {
          const tabs = own(scheduledFeeds, id);
          if (!tabs) continue;
          for (const tab of Object.keys(ScheduledFeed) as ScheduledTab[]) {
            const ids = tabs[tab].ids.filter((held) => held !== contentId);
            write(id, tab, { ids }, 'removeContentFromScheduledFeeds');
          }
        }
      },
    },
    reset: () => resetStore(initialState, set),
  };
};

/** What waits to be published in a group, for its administrators. */
export const useScheduledContentsAdminStore = ofMember(
  'scheduledContentsAdminStore',
  createStore(scheduledContentsAdminStore),
);
