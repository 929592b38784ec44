import type { NotificationRecord } from '../../api/notificationTypes';
import { rootNavigation } from '../../navigation/navigation';
import { openURLWithNotiId } from '../../platform/openUrl';
import { useNotificationStore } from '../../store/notificationStore';
import { validateOpsDomain } from '../../utils/ownLinks';
import { TrackingEvent } from '../../utils/tracking/events';
import { sendRemovals } from './removal';
import { trackNotification } from './trackNotification';

/** Opens what a notification is about. */
export function openNotification(notification: NotificationRecord) {
  const { id, transactionId, links } = notification;
  sendRemovals();
  void useNotificationStore.getState().actions.markAsRead(id, transactionId);
  trackNotification(TrackingEvent.NOTIFICATION_OPENED, notification);
  const link = links?.deepLink;
  if (link && !validateOpsDomain(link)) void openURLWithNotiId(link, id);
  else rootNavigation.navigate('unsupport-feature');
}
