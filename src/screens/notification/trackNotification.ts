import type { NotificationRecord } from '../../api/notificationTypes';
import { trackEvent } from '../../utils/tracking/trackEvent';

export const trackNotification = (
  event: string,
  { latestActivity, isRead, notificationType }: NotificationRecord,
) =>
  trackEvent({
    event,
    properties: {
      content_type: latestActivity?.do?.[0]?.type ?? '',
      is_read: isRead,
      type: notificationType,
    },
  });
