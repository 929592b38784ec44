import type { AudienceGroup, ContentRecord, ContentSetting, MediaImage } from '../../api/contentTypes';
import type { ApiResponse } from '../../api/request';
import { justBeforeNow } from '../../api/serviceClock';
import { streamApi } from '../../api/streamApi';
import { ToastType } from '../../config/toastType';
import { isRefusal } from '../../utils/isRefusal';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { createStore, type Get, putInto, resetStore, type Set } from '../createStore';
import { latestRequest } from '../latestRequest';
import { showToast } from '../modalStore';
import { ofMember } from '../ofMember';
import { formOf, openings } from '../openings';
import { showToastSuccess } from '../showToastSuccess';
import { carryOutOn } from './carryOutOn';
import { noteError } from './contentDetail';
import { contentPorts } from './ports';
import { usePostsStore } from './postsStore';
import { useTimelineStore } from './timelineStore';

/** A series as it is being written. */
export interface WrittenSeries {
  title: string;
  summary: string;
  coverMedia?: MediaImage;
  audience: { groupIds: string[]; userIds: string[] };
  setting: ContentSetting;
  /** Of one that exists already. */
  scope?: ContentRecord['scope'];
}

const newSeries: WrittenSeries = {
  title: '',
  summary: '',
  audience: { userIds: [], groupIds: [] },
  setting: {
    canShare: true,
    canReact: true,
    canComment: true,
    isImportant: false,
    importantExpiredAt: null,
  },
};

/** What the form holds. It ends with the form. */
const newForm = {
  /** An existing series was copied in. */
  isInitDone: false,
  data: newSeries,
  /** The places of its audience, to be shown. */
  groups: [] as AudienceGroup[],
  /** The series is being saved, or put in another order. */
  loading: false,
  /** When it was sent first without an answer: it may be out all the same. */
  unansweredSince: undefined as number | undefined,
};

const initialState = {
  ...newForm,
  /** Series whose page is on its way. */
  requestings: {} as Record<string, true | undefined>,
  /** The one that is being put in another order. */
  movingId: undefined as string | undefined,
  /** Why a series could not be loaded the last time. */
  errors: {} as Record<string, 'refused' | 'unanswered' | undefined>,
};
type State = typeof initialState;

interface SeriesStore extends State {
  actions: ReturnType<typeof seriesActions>;
  reset: () => void;
}

interface Edit {
  /** Leaves the form. */
  onSaved: () => void;
  /** Saves once more, with what the form holds by then. */
  retry: () => void;
  /** Is told the groups that refused. Returns whether it has shown them. */
  onGroupsDenied: (groupIds: string[]) => boolean;
}

const posts = () => usePostsStore.getState();
const deniedBy = (failure: unknown) =>
  ((failure ?? {}) as { meta?: { errors?: { groupsDenied?: string[] } } }).meta?.errors?.groupsDenied;

/** What an attempt without an answer has published, if it has. */
async function findPublished(written: WrittenSeries, groupIds: string[], since: number) {
  const title = written.title.trim();
  const answer = await streamApi.searchSeries({ groupIds, contentSearch: title });
  const data = answer.data?.list?.find(
    (one) =>
      one.title === title &&
      one.coverMedia?.id === written.coverMedia?.id &&
      Date.parse(one.createdAt ?? '') >= since,
  );
  return data && { ...answer, data };
}

const form = openings();

const seriesActions = (set: Set<State>, get: Get<State>) => {
  const put = putInto(set);
  const loads = latestRequest();
  const change = (changes: Partial<WrittenSeries>, label: string) =>
    put({ data: { ...get().data, ...changes } }, label);

  /** Loads a series once at a time. After a change, an answer that was asked for before it is not enough. */
  async function getSeriesDetail(id?: string, hasChanged = false) {
    if (!id || (get().requestings[id] && !hasChanged)) return;
    const end = (error: State['errors'][string], label: string) =>
      set(({ requestings, errors }) => {
        delete requestings[id];
        errors[id] = error;
      }, label);
    set(({ requestings }) => void (requestings[id] = true), 'requestingGetSeriesDetail');
    await loads.send({
      key: id,
      ask: () => streamApi.getSeriesDetail(id),
      take: ({ data }) => {
        end(undefined, 'getSeriesDetailSuccess');
        posts().actions.addToErrorContents(id, { isError: false });
        const { movingId } = get();
        const items = movingId === id ? posts().posts[id]?.items : data?.items;
        posts().actions.addToPosts({ data: data && { ...data, items } });
      },
      fail: (failure) => {
        const isRefused = isRefusal(failure);
        if (isRefused) noteError(id, failure);
        end(isRefused ? 'refused' : 'unanswered', 'getSeriesDetailError');
      },
    });
  }

  /** Sends what the form holds. Resolves with whether the service has taken it. */
  function save(
    id: string,
    ask: () => Promise<ApiResponse<ContentRecord>>,
    take: (series: ContentRecord | undefined) => void,
    fail?: (failure: unknown, isOpen: () => boolean) => boolean,
  ) {
    const isOpen = form.current();
    const end = () => {
      if (isOpen()) put({ loading: false }, 'saved series');
    };
    put({ loading: true }, 'saving series');
    return carryOutOn(id, {
      ask,
      take: ({ data }) => {
        posts().actions.addToPosts({ data });
        end();
        take(data);
      },
      fail: (failure) => {
        end();
        return fail?.(failure, isOpen);
      },
    });
  }

  return {
    setData: (data = newSeries) => put({ data, isInitDone: true }, 'setData'),
    setTitle: (title: string) => change({ title }, 'setTitle'),
    setSummary: (summary: string) => change({ summary }, 'setSummary'),
    setAudience: (audience: WrittenSeries['audience']) => change({ audience }, 'setAudience'),
    /** Without a picture the cover is taken away. */
    setCover: (coverMedia?: MediaImage) => change({ coverMedia }, 'setCover'),
    setAudienceGroups: (groups: AudienceGroup[]) => put({ groups }, 'setAudienceGroups'),
    setSettings: (setting: ContentSetting) =>
      change({ setting: { ...get().data.setting, ...setting } }, 'setSettings Series'),
    closeForm: () => {
      form.close();
      put(newForm, 'closeForm');
    },

    /** Remembers the form in hand, from which one may come to another one. What it returns takes it up again after that. */
    layAside: () => {
      const held = formOf(get(), newForm);
      return form.layAside(() => put({ ...held, loading: false }, 'takeUp'));
    },

    getSeriesDetail,

    /** Publishes the new series, in the name of a group if there is one. */
    postCreateNewSeries: (groupId: string | undefined, onPublished: (seriesId: string) => void) => {
      const { data, unansweredSince } = get();
      const sentAt = justBeforeNow();
      return save(
        '',
        async () => {
          const groups = groupId ? [groupId] : data.audience.groupIds;
          const published = unansweredSince && (await findPublished(data, groups, unansweredSince));
          if (published) return published;
          return groupId
            ? streamApi.postCreateNewSeriesAsGroupId(data, groupId)
            : streamApi.postCreateNewSeries(data);
        },
        (series) => {
          trackEvent({
            event: TrackingEvent.CONTENT_PUBLISHED,
            properties: {
              content_type: 'SERIES',
              important: Boolean(data.setting.isImportant),
              identify: groupId ? 'GROUP_ADMIN' : 'MEMBER',
            },
          });
          if (series) onPublished(series.id);
          const groupIds = (series?.audience?.groups ?? []).map(({ id }) => id);
          void useTimelineStore.getState().actions.refreshActiveTimeline(groupIds);
          contentPorts.refreshHome();
        },
        (failure, isOpen) => {
          if (isOpen() && !isRefusal(failure)) {
            put({ unansweredSince: unansweredSince ?? sentAt }, 'postCreateNewSeries unanswered');
          }
          return false;
        },
      );
    },

    editSeries: (id: string, { onSaved, retry, onGroupsDenied }: Edit) => {
      const { title, summary, audience, coverMedia, scope } = get().data;
      const cover = coverMedia?.id && { coverMedia: { id: coverMedia.id } };
      return save(
        id,
        () => streamApi.editSeries(id, { title, summary, audience, ...cover }),
        () => {
          trackEvent({
            event: TrackingEvent.CONTENT_EDITED,
            properties: { content_type: 'SERIES', identify: scope },
          });
          onSaved();
        },
        (failure, isOpen) => {
          const denied = deniedBy(failure);
          if (denied && isOpen() && onGroupsDenied(denied)) return true;
          const { meta } = (failure ?? {}) as { meta?: { message?: string } };
          showToast({
            content: meta?.message || 'series:text_edit_series_failed',
            type: ToastType.ERROR,
            // The next form holds another series.
            ...(isOpen() && { buttonText: 'common:text_retry', onButtonPress: () => isOpen() && retry() }),
          });
          return true;
        },
      );
    },

    /** Shows the new order at once, and the old one again if the service doesn't take it. */
    reorderItemsInSeries: async (id: string, itemIds: string[]) => {
      const items = posts().posts[id]?.items ?? [];
      const ordered = itemIds.flatMap((itemId) => items.find((item) => item.id === itemId) ?? []);
      // Something has come or gone since the row was taken up.
      if (ordered.length !== items.length || itemIds.length !== items.length) return;
      if (ordered.every((item, place) => item === items[place])) return;
      posts().actions.updatePostById(id, { items: ordered });
      put({ loading: true, movingId: id }, 'reorderItemsInSeries loading');
      const end = (step: string) => {
        put({ loading: false, movingId: undefined }, `reorderItemsInSeries ${step}`);
        // What was loaded meanwhile was not shown, and only the answer may have been lost.
        void getSeriesDetail(id, true);
      };
      await carryOutOn(id, {
        ask: () => streamApi.reorderItemsInSeries(id, { itemIds }),
        isQuiet: true,
        take: (answer) => {
          end('success');
          showToastSuccess(answer, 'series:reorder_successful');
        },
        fail: () => {
          if (posts().posts[id]?.items === ordered) posts().actions.updatePostById(id, { items });
          end('error');
        },
      });
    },
  };
};

const seriesStore = (set: Set<SeriesStore>, get: Get<SeriesStore>): SeriesStore => ({
  ...initialState,
  actions: seriesActions(set as Set<State>, get),
  reset: () => {
    form.close();
    resetStore(initialState, set);
  },
});

/** The series that a member writes or changes, and how the pages of series load. */
export const useSeries = ofMember('seriesStore', createStore(seriesStore));
