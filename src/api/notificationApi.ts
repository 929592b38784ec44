import { callsOf, type Query } from './endpoints';
import { notificationApiConfig } from './notificationApiConfig';
import type { NotificationListPage } from './notificationTypes';
import { sendQuietly } from './request';

const { pushToken: _, removePushToken: __, getNotifications: ___, ...endpoints } = notificationApiConfig;
const { putMarkAllAsRead, putMarkAllAsSeen, putMarkAsReadById, putMarkAsUnReadById, ...calls } =
  callsOf(endpoints);

/** A refusal of this request concerns the list alone, never the whole app. */
async function getNotificationList(query?: Query): Promise<NotificationListPage> {
  const answer = await sendQuietly(notificationApiConfig.getNotifications(query));
  // oxlint-disable-next-line typescript/only-throw-error -- callers read the envelope
  if (!answer?.data) throw answer;
  const { data, meta } = answer;
  return { results: data.list ?? [], unseen: meta?.unseen, next: meta?.next, previous: meta?.previous };
}

/** All requests to the notification service but those for the push token. */
export const notificationApi = {
  ...calls,
  getNotificationList,
  markAsRead: putMarkAsReadById,
  markAsUnRead: putMarkAsUnReadById,
  markAsReadAll: putMarkAllAsRead,
  markAsSeenAll: putMarkAllAsSeen,
};
