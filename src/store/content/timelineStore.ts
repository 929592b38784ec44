import type { ContentRecord } from '../../api/contentTypes';
import type { CommunityId, GroupId } from '../../api/groupTypes';
import { streamApi } from '../../api/streamApi';
import { AttributeFeed, ContentFeed, getParamsContentFeed } from '../../config/feedFilters';
import { rootNavigation } from '../../navigation/navigation';
import { groupRouteNames } from '../../navigation/routeNames';
import { own } from '../../utils/own';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, resetStore, type Set } from '../createStore';
import { useCommunitiesStore } from '../groups/communitiesStore';
import { ofMember } from '../ofMember';
import { emptyList, type ListSlot, pagedList, type Refresh } from '../pagedList';
import { useCommentsStore } from './commentsStore';
import { usePostsStore } from './postsStore';

const pageSize = 10;
/** The most contents that a refresh brings. */
const mostRenewed = 100;

export type TimelineSlot = ListSlot;
export interface TimelineRecord {
  contentFilter: ContentFeed;
  attributeFilter: AttributeFeed;
  /** A list for each pair of filters. */
  data: Record<ContentFeed, Record<AttributeFeed, TimelineSlot>>;
}

const byName = <Name extends string, Value>(names: Record<Name, Name>, value: Value) =>
  Object.fromEntries(Object.keys(names).map((name) => [name, value])) as Record<Name, Value>;
export const initData: TimelineRecord['data'] = byName(ContentFeed, byName(AttributeFeed, emptyList));
const newTimeline: TimelineRecord = { contentFilter: 'ALL', attributeFilter: 'ALL', data: initData };

const initialState = { timelines: {} as Record<GroupId, TimelineRecord> };

type State = typeof initialState;
interface TimelineStore extends State {
  actions: ReturnType<typeof timelineActions>;
  reset: () => void;
}

export const timelineOf = ({ timelines }: State, groupId: GroupId) => own(timelines, groupId) ?? newTimeline;

/** The list that the chosen filters of a group's timeline show. */
export const activeSlot = (state: State, groupId: GroupId) => {
  const { data, contentFilter, attributeFilter } = timelineOf(state, groupId);
  return data[contentFilter][attributeFilter];
};

/** The list after a refresh: all of it comes anew, but of a very long one the end stays as it was. */
function renewed(first: Partial<TimelineSlot>, { ids, hasNextPage, endCursor }: TimelineSlot) {
  const newest = first.ids ?? [];
  const seam = ids.indexOf(newest.at(-1) ?? '');
  if (ids.length <= mostRenewed || seam < 0) return first;
  const older = ids.slice(seam + 1).filter((id) => !newest.includes(id));
  return older.length ? { ...first, ids: [...newest, ...older], hasNextPage, endCursor } : first;
}

/** The groups whose pages are open, and the root groups of open communities. */
function openGroups() {
  const { data } = useCommunitiesStore.getState();
  return rootNavigation.getCommunityGroupRoutesActive().map(({ name, params }) => {
    const { groupId, communityId = '' } = (params ?? {}) as { groupId?: GroupId; communityId?: CommunityId };
    return name === groupRouteNames.groupDetail ? groupId : own(data, communityId)?.groupId;
  });
}

const timelineActions = (set: Set<State>, get: Get<State>) => {
  const pages = pagedList();
  const change = (groupId: GroupId, changes: Partial<TimelineRecord>, label: string) =>
    set((state) => {
      state.timelines[groupId] = { ...timelineOf(state as State, groupId), ...changes };
    }, `${label} Community/Group id: ${groupId}`);

  /** Loads the next page of the list that is shown, or its first one anew. */
  const getPosts = async (groupId: GroupId, refresh: Refresh = false) => {
    const { contentFilter, attributeFilter } = timelineOf(get(), groupId);
    const isSaved = attributeFilter === AttributeFeed.SAVED || undefined;
    await pages.load<TimelineSlot, ContentRecord>({
      key: `${groupId} ${contentFilter} ${attributeFilter}`,
      isRefresh: refresh,
      read: () => timelineOf(get(), groupId).data[contentFilter][attributeFilter],
      write: (changes, step) => {
        const { data } = timelineOf(get(), groupId);
        const lists = data[contentFilter];
        const held = lists[attributeFilter];
        const slot = { ...held, ...(step === 'Success' ? renewed(changes, held) : changes) };
        change(
          groupId,
          { data: { ...data, [contentFilter]: { ...lists, [attributeFilter]: slot } } },
          `getPosts${step}`,
        );
      },
      ask: async ({ after }) => {
        // All pages that are shown come anew: whoever has read on, here or on another page, keeps their place.
        const shown = after === null ? Math.ceil(activeSlot(get(), groupId).ids.length / pageSize) : 1;
        const { data } = await streamApi.getTimelinePosts(groupId, {
          after,
          limit: Math.min(Math.max(shown, 1) * pageSize, mostRenewed),
          isImportant: attributeFilter === AttributeFeed.IMPORTANT || undefined,
          isSaved,
          type: getParamsContentFeed(contentFilter),
        });
        return data?.list && { list: data.list, meta: data.meta };
      },
      keep: (contents) => {
        usePostsStore.getState().actions.addToPosts({ data: contents });
        useCommentsStore.getState().actions.handleCommentsShowOnFeed(contents);
        if (isSaved) {
          trackEvent({ event: TrackingEvent.VIEW_CONTENT_SAVED, properties: { location: 'timeline' } });
        }
      },
    });
  };

  const removeContentFeed = (
    groupId: GroupId,
    contentId: string,
    contentFilter: ContentFeed,
    attributeFilter: AttributeFeed,
  ) => {
    const ids = own(get().timelines, groupId)?.data[contentFilter][attributeFilter].ids;
    if (!ids?.includes(contentId)) return;
    set((state) => {
      state.timelines[groupId]!.data[contentFilter][attributeFilter].ids = ids.filter(
        (id) => id !== contentId,
      );
    }, 'removeContentFeed');
  };

  return {
    initDataTimeline: (groupId: GroupId) => change(groupId, newTimeline, 'initDataTimeline'),
    setContentFilter: (groupId: GroupId, contentFilter: ContentFeed) =>
      change(groupId, { contentFilter }, 'setContentFilterTimeline'),
    setAttributeFilter: (groupId: GroupId, attributeFilter: AttributeFeed) =>
      change(groupId, { attributeFilter }, 'setAttributeFilterTimeline'),
    getPosts,
    resetTimeline: (groupId: GroupId) =>
      set((state) => {
        delete state.timelines[groupId];
      }, `resetTimeline Community/Group id: ${groupId}`),
    removeContentFeed,
    /** For a content that is no longer marked as important. */
    removeContentFeedImportantById: (contentId: string) => {
      for (const groupId of Object.keys(get().timelines)) {
        for (const filter of Object.values(ContentFeed)) {
          removeContentFeed(groupId, contentId, filter, AttributeFeed.IMPORTANT);
        }
      }
    },
    /** Takes a content off the lists that these groups show. */
    removeContentFeedActiveByGroupIds: (groupIds: GroupId[], contentId: string) => {
      for (const groupId of groupIds) {
        const { contentFilter, attributeFilter } = timelineOf(get(), groupId);
        removeContentFeed(groupId, contentId, contentFilter, attributeFilter);
      }
    },
    /** Shows what has just been published in these groups on those of their pages that are open. */
    refreshActiveTimeline: async (groupIds: GroupId[]) => {
      const open = openGroups();
      await Promise.all(groupIds.filter((id) => open.includes(id)).map((id) => getPosts(id, 'unasked')));
    },
  };
};

const timelineStore = (set: Set<TimelineStore>, get: Get<TimelineStore>): TimelineStore => ({
  ...initialState,
  actions: timelineActions(set as Set<State>, get),
  reset: () => resetStore(initialState, set),
});

/** What is written in each group. A community's timeline is that of its root group. */
export const useTimelineStore = ofMember('timelineStore', createStore(timelineStore));
