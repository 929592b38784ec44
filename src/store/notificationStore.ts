import { notificationApi } from '../api/notificationApi';
import type { NotificationRecord } from '../api/notificationTypes';
import { own } from '../utils/own';
import { useAppStore } from './appStore';
import { createStore, type Get, putInto, resetStore, type Set } from './createStore';
import { latestRequest } from './latestRequest';
import { showToastError } from './modalStore';
import { changelogActions, type ChangelogState } from './notificationChangelog';
import { pushActions } from './notificationPushes';
import { removalActions } from './notificationRemoval';
import { ofMember } from './ofMember';

export type { NotificationRecord } from '../api/notificationTypes';

const emptyTab = {
  loading: false,
  data: [] as string[],
  isLoadingMore: false,
  noMoreData: false,
  nextCursor: '',
  /** The last page could not be loaded: without any id, nobody knows whether there are some. */
  hasFailed: false,
};

const initialState = {
  notificationList: {} as Record<string, NotificationRecord>,
  /** The number at the tab. */
  unseenNumber: 0,
  tabAll: emptyTab,
  tabUnread: emptyTab,
  tabMention: emptyTab,
  tabImportant: emptyTab,
  /** Removed on this device; the service doesn't know yet. */
  waitingForDelete: [] as string[],
  /** The one that the notification service has last accepted. */
  pushToken: '',
};

type NotificationState = typeof initialState & ChangelogState & { refreshing?: boolean };
export type NotificationTab = 'tabAll' | 'tabUnread' | 'tabMention' | 'tabImportant';
const tabs: NotificationTab[] = ['tabAll', 'tabUnread', 'tabMention', 'tabImportant'];

interface PageOptions {
  keyValue?: NotificationTab;
  isRefresh?: boolean;
  flag?: string;
}

/** The new first page, with the further ones that were already there. */
function joined(page: string[], held: string[]) {
  const end = held.indexOf(page.at(-1) ?? '');
  return end < 0 ? page : [...page, ...held.slice(end + 1).filter((id) => !page.includes(id))];
}

const outdated = (state: NotificationState) =>
  Object.fromEntries(tabs.map((tab) => [tab, { ...state[tab], nextCursor: '', noMoreData: false }])) as Pick<
    NotificationState,
    NotificationTab
  >;

const notificationActions = (set: Set<NotificationState>, get: Get<NotificationState>) => {
  const put = putInto(set);
  const putTab = (tab: NotificationTab, fields: Partial<typeof emptyTab>, label: string) =>
    put({ [tab]: { ...get()[tab], ...fields } }, label);
  const putRecord = (id: string, fields: Partial<NotificationRecord>, label: string) => {
    const { notificationList } = get();
    const record = { ...own(notificationList, id), ...fields, id };
    put({ notificationList: { ...notificationList, [id]: record } }, label);
  };
  /** What was removed here stays hidden, also when a page still brings it. */
  const merged = (records: NotificationRecord[]) => {
    const { notificationList } = get();
    const fresh = records.map((record) => {
      const isDeleted = own(notificationList, record.id)?.deleted;
      return [record.id, isDeleted ? { ...record, deleted: true } : record] as const;
    });
    return { ...notificationList, ...Object.fromEntries(fresh) };
  };
  const without = (id: string, state = get()) =>
    Object.fromEntries(
      tabs.map((tab) => [tab, { ...state[tab], data: state[tab].data.filter((other) => other !== id) }]),
    ) as Pick<NotificationState, NotificationTab>;

  const requests = latestRequest();
  const next = (tab: NotificationTab) => `next of ${tab}`;
  /** In which the list of all came last. */
  let language = '';

  return {
    /**
     * Without options it renews the list that stands there, which nobody has asked for: something may not have been
     * heard. The other tabs follow once they are shown.
     */
    getTabData: (options: PageOptions = {}) => {
      const { keyValue: tab = 'tabAll', isRefresh = false } = options;
      const isAskedFor = options.keyValue !== undefined;
      const { appLanguage } = useAppStore.getState();
      requests.drop(next(tab));
      const loading = !isRefresh && (isAskedFor || !get()[tab].data.length);
      if (isRefresh) put({ refreshing: true }, 'getNotifications');
      putTab(tab, { loading, isLoadingMore: false }, 'getNotifications');
      return requests.send({
        key: tab,
        hasTexts: tab !== 'tabAll', // which the socket renews
        ask: () => notificationApi.getNotificationList(options),
        take: ({ results, unseen = 0, next: cursor }) => {
          const held = get()[tab];
          const page = results.map(({ id }) => id);
          const data = isAskedFor || language !== appLanguage ? page : joined(page, held.data);
          if (tab === 'tabAll') language = appLanguage;
          const paging = data.length > page.length ? held : { nextCursor: cursor ?? '', noMoreData: !cursor };
          put(
            {
              notificationList: merged(results),
              unseenNumber: unseen,
              refreshing: false,
              ...(!isAskedFor && outdated(get())),
              [tab]: { ...held, ...paging, data, loading: false, hasFailed: false },
            },
            results.length ? 'getNotificationSuccess' : 'getNotificationWithNoNotiSuccess',
          );
        },
        fail: (failure) => {
          const held = get()[tab];
          const isWhole = held.data.length > 0 && (held.nextCursor !== '' || held.noMoreData);
          put(
            { refreshing: false, [tab]: { ...held, loading: false, hasFailed: !isWhole } },
            'getNotificationError',
          );
          if (isAskedFor) showToastError(failure);
        },
      });
    },

    loadMore: (options: PageOptions = {}) => {
      const { keyValue: tab = 'tabAll' } = options;
      const { data: held, nextCursor, isLoadingMore, loading } = get()[tab];
      if (!nextCursor || isLoadingMore || loading || get().refreshing) return Promise.resolve();
      putTab(tab, { isLoadingMore: true, hasFailed: false }, 'loadMoreNotification');
      return requests.send({
        key: next(tab),
        ask: () => notificationApi.getNotificationList({ offset: held.length, idLt: nextCursor, ...options }),
        take: ({ results, next: cursor }) => {
          const { data } = get()[tab];
          const added = results.map(({ id }) => id).filter((id) => !data.includes(id));
          const paging = { nextCursor: cursor ?? '', noMoreData: !cursor, isLoadingMore: false };
          put(
            {
              notificationList: merged(results),
              [tab]: { ...get()[tab], ...paging, data: [...data, ...added] },
            },
            'loadMoreNotificationSuccess',
          );
        },
        fail: () => putTab(tab, { isLoadingMore: false, hasFailed: true }, 'loadMoreNotificationError'),
      });
    },

    markAsRead: async (id: string, transactionId = '') => {
      if (!id) return;
      try {
        await notificationApi.markAsRead(id, transactionId);
        if (!own(get().notificationList, id)) return;
        putRecord(id, { isRead: true }, 'markAsReadNotification');
        const data = get().tabUnread.data.filter((other) => other !== id);
        put({ unseenNumber: 0, tabUnread: { ...get().tabUnread, data } }, 'markAsReadNotification');
      } catch {
        // it stays unread
      }
    },
    markAsUnRead: async (id: string, transactionId = '') => {
      if (!id) return;
      try {
        await notificationApi.markAsUnRead(id, transactionId);
        if (own(get().notificationList, id)) putRecord(id, { isRead: false }, 'markAsUnReadSuccess');
      } catch {
        // it stays read
      }
    },
    markAsReadAll: async (flag: string) => {
      try {
        await notificationApi.markAsReadAll(flag);
        set((state) => {
          for (const record of Object.values(state.notificationList)) record.isRead = true;
          state.tabUnread = { ...state.tabUnread, data: [], noMoreData: true, loading: false };
          state.unseenNumber = 0;
        }, 'markAsReadAllNotificationSuccess');
      } catch (failure) {
        showToastError(failure);
      }
    },
    markAsSeenAll: async () => {
      try {
        await notificationApi.markAsSeenAll();
        set((state) => {
          for (const record of Object.values(state.notificationList)) record.isSeen = true;
          state.unseenNumber = 0;
        }, 'markAsSeenAll');
      } catch (failure) {
        showToastError(failure);
      }
    },

    attach: (notification: NotificationRecord) => {
      const { id, notificationFlag } = notification;
      const state = get();
      const isListed = tabs.some((tab) => state[tab].data.includes(id));
      const isCounted = isListed && !own(state.notificationList, id)?.isSeen;
      const lists = without(id, state);
      const first = (tab: NotificationTab) => ({ ...lists[tab], data: [id, ...lists[tab].data] });
      put(
        {
          ...lists,
          notificationList: { ...state.notificationList, [id]: notification },
          // Something new has happened about what was removed here: it shows again.
          waitingForDelete: state.waitingForDelete.filter((other) => other !== id),
          unseenNumber: state.unseenNumber + (isCounted ? 0 : 1),
          tabAll: first('tabAll'),
          tabUnread: first('tabUnread'),
          ...(notificationFlag === 'IMPORTANT' && { tabImportant: first('tabImportant') }),
          ...(notificationFlag === 'MENTION' && { tabMention: first('tabMention') }),
        },
        'attachNotification',
      );
    },
    detach: ({ id }: NotificationRecord) => {
      const { notificationList, unseenNumber } = get();
      const counted = own(notificationList, id)?.isSeen ? 0 : 1;
      put({ ...without(id), unseenNumber: Math.max(unseenNumber - counted, 0) }, 'detachNotification');
    },
    update: (notification: NotificationRecord) => {
      const { notificationList, unseenNumber } = get();
      const wasSeen = own(notificationList, notification.id)?.isSeen;
      put(
        {
          notificationList: merged([notification]),
          unseenNumber: unseenNumber + (wasSeen ? 1 : 0),
        },
        'updateNotification',
      );
    },

    ...removalActions(put, get),
    ...changelogActions(put),
    ...pushActions(put, get),
  };
};

interface NotificationStore extends NotificationState {
  actions: ReturnType<typeof notificationActions>;
  reset: () => void;
}

const notificationStore = (set: Set<NotificationStore>, get: Get<NotificationStore>): NotificationStore => ({
  ...initialState,
  actions: notificationActions(set as Set<NotificationState>, get),
  reset: () => resetStore(initialState, set),
});

/** The member's notifications, and where this device gets its pushes. */
export const useNotificationStore = ofMember(
  'notificationStore',
  createStore(notificationStore, {
    persist: { name: 'NotiStorage', partialize: ({ pushToken }) => ({ pushToken }) },
  }),
);
