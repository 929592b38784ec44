import { notificationApi } from '../api/notificationApi';

export interface ChangelogState {
  changelogsInfo?: { title?: string; content?: string };
  changelogsInfoLoading?: boolean;
}

const loading: ChangelogState = { changelogsInfo: { title: '', content: '' }, changelogsInfoLoading: true };

/** What the notification store does about the page that tells what is new in a version. */
export const changelogActions = (put: (fields: ChangelogState, label: string) => void) => ({
  getChangelogNotification: async (id: string) => {
    if (!id) return;
    put(loading, 'getChangelogNotificationLoading');
    try {
      const { data } = await notificationApi.getNotificationById(id);
      const told = data?.latestActivity?.do?.[0];
      if (told) put({ changelogsInfo: told.data ?? {} }, 'getChangelogNotificationSuccess');
      put({ changelogsInfoLoading: false }, 'getChangelogNotificationSuccessButEmptActivity');
    } catch {
      put({ changelogsInfoLoading: false }, 'getChangelogNotificationError');
    }
  },
  resetChangelogNoti: () => put(loading, 'resetChangelogNoti'),
});
