import { notificationApi } from '../api/notificationApi';
import { latestRequest } from './latestRequest';

export interface ChangelogState {
  changelogsInfo?: { title?: string; content?: string };
  changelogsInfoLoading?: boolean;
}

const loading: ChangelogState = { changelogsInfo: { title: '', content: '' }, changelogsInfoLoading: true };

/** What the notification store does about the page that tells what is new in a version. */
export function changelogActions(put: (fields: ChangelogState, label: string) => void) {
  const requests = latestRequest();
  return {
    getChangelogNotification: async (id: string) => {
      if (!id) return;
      put(loading, 'getChangelogNotificationLoading');
      await requests.send({
        hasTexts: true,
        ask: () => notificationApi.getNotificationById(id),
        take: ({ data }) => {
          const changelogsInfo = data?.latestActivity?.do?.[0]?.data ?? {};
          put({ changelogsInfo, changelogsInfoLoading: false }, 'getChangelogNotificationSuccess');
        },
        fail: () => put({ changelogsInfoLoading: false }, 'getChangelogNotificationError'),
      });
    },
    resetChangelogNoti: () => put(loading, 'resetChangelogNoti'),
  };
}
