/*
 * Applies the notification messages of the socket to the store: `action` says whether a record is
 * attached, detached or updated. Some attached ones also make other stores load what they tell of.
 * A message without a known action, or one that can't be read, changes nothing.
 */
import { NOTIFICATION_TYPE, NotificationEventObjectType } from '../../config/notificationTypes';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { type NotificationRecord, useNotificationStore } from '../../store/notificationStore';
import { useUserBadge } from '../../store/session/userBadge';
import { payloadOf } from './socketMessage';

/** An administrator has let the member in. */
const hearOfApproval = async () => (await import('../../store/groups/reloadJoined')).hearOfJoining();

/** Keeps the member's list of notifications up to date. */
export function handleSocketNoti(message: unknown) {
  const notification = payloadOf<NotificationRecord>(message);
  const { attach, detach, update } = useNotificationStore.getState().actions;
  switch (notification?.action) {
    case 'attach':
      // The three checks stand apart, and what they start isn't awaited, so the notification
      // enters the list without waiting for a request.
      if (notification.latestActivity?.do?.[0]?.type === NotificationEventObjectType.GROUP_BADGE) {
        void useUserBadge.getState().actions.getOwnedBadges();
      }
      if (notification.notificationType === NOTIFICATION_TYPE.SYSTEM_MAINTENANCE_NOTIFY) {
        void useMaintenanceNoticeBannerStore.getState().actions.checkShowMaintenanceNotice();
      }
      if (notification.notificationType === NOTIFICATION_TYPE.GROUP_JOIN_REQUEST_MANAGER_FEEDBACK) {
        void hearOfApproval();
      }
      return attach(notification);
    case 'detach':
      return detach(notification);
    case 'update':
      return update(notification);
  }
}
