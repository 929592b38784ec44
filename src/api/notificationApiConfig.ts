/*
 * Describes the requests to the notification service without sending them: the entries turn their
 * arguments into a path with a query or body, and the shared method helpers make a request config
 * of it. Ids that become part of a path go through `segment`, so an empty one throws before there
 * is a config. Retrying is on for the whole service unless an entry overrides it.
 */
import { methodsOf, type Query, searched } from './endpoints';
import type {
  CommunityNotiSettingRecord,
  GroupSettingRecord,
  GroupSettingsPage,
  NotificationRecord,
  NotiSettingRecord,
} from './notificationTypes';
import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';

const { get, post, put, patch, remove } = methodsOf(apiProviders.orveNotification, { useRetry: true });

const pageSize = 20;

/** A notification changes under the id of its last activity, so that none that came since is lost. */
const one = (id: string, transactionId: string, action = '') =>
  `notifications/${segment(id)}${action}?transaction_id=${encodeURIComponent(transactionId)}`;
/**
 * `advanced('c', 'g')` gives `settings/advanced/c/g`; without a group id it gives the path of the
 * community.
 */
const advanced = (communityId: string, groupId?: string) =>
  `settings/advanced/${segment(communityId)}${groupId ? `/${segment(groupId)}` : ''}`;

/** What the notification service answers to. */
export const notificationApiConfig = {
  pushToken: (token: string, deviceId: string) =>
    patch('device-tokens', {
      data: { token, deviceId },
      headers: { 'x-version-id': apiVersionId.notification },
    }),
  // `makeRemovePushTokenRequest` takes only the method, url and timeout from this config and sends
  // them itself, so a header added here would not go out.
  removePushToken: (deviceId: string) =>
    remove(`device-tokens/${segment(deviceId)}`, { useRetry: false, timeout: 5000 }),

  // A limit of 0 becomes 20, just as a missing one does; the rest of the query is passed on as it
  // came.
  getNotifications: ({ limit, ...query }: Query = {}) =>
    get<{ list?: NotificationRecord[] }>('feeds', { params: { limit: limit || pageSize, ...query } }),
  getNotificationById: (id: string) => get<NotificationRecord>(`feeds/${segment(id)}`),
  putMarkAsReadById: (id: string, transactionId: string) => patch(one(id, transactionId, '/mark-read')),
  putMarkAsUnReadById: (id: string, transactionId: string) => patch(one(id, transactionId, '/mark-unread')),
  putMarkAllAsRead: (flag: string) => patch(`notifications/mark-read/${segment(flag)}`),
  putMarkAllAsSeen: () => patch('notifications/mark-seen'),
  deleteNotification: (id: string, transactionId: string) => remove(one(id, transactionId)),

  getConfigSettings: () => get<NotiSettingRecord[]>('settings'),
  updateSettings: (data: object) => patch('settings', { data }),
  getCommunitySettings: (communityId: string) => get<CommunityNotiSettingRecord[]>(advanced(communityId)),
  // Reads, although it is a post: the group ids travel in the body.
  getGroupSettings: (communityId: string, groupIds: string[]) =>
    post<GroupSettingRecord[]>(advanced(communityId), { data: { groupIds } }),
  updateCommunitySettings: (communityId: string, data: object) => patch(advanced(communityId), { data }),
  updateGroupSettings: (communityId: string, groupId: string, data: object) =>
    patch(advanced(communityId, groupId), { data }),
  getGroupsAndGroupsSettings: (communityId: string, query: Query = {}) =>
    get<GroupSettingsPage>(`${advanced(communityId)}/groups`, { params: searched(query) }),
  getSpecificNotificationSettings: (targetId: string) =>
    get<{ enable?: boolean }>(`settings/specific/${segment(targetId)}`),
  editSpecificNotificationSettings: (targetId: string, data: object) =>
    put(`settings/specific/${segment(targetId)}`, { data }),
};
