import type { NotificationTab } from '../../store/notificationStore';
import { TrackingEvent } from '../../utils/tracking/events';

interface TabRecord {
  id: number;
  /** A key of the texts. */
  text: string;
  /** How the service calls what the tab holds. */
  type: string;
  key: NotificationTab;
  event: string;
}

/** The lists of the notification centre, from left to right. */
export const notificationMenuData: TabRecord[] = [
  {
    id: 1,
    text: 'notification:text_all',
    type: 'ALL',
    key: 'tabAll',
    event: TrackingEvent.ALL_NOTI_VIEWED,
  },
  {
    id: 2,
    text: 'notification:text_unread',
    type: 'UNREAD',
    key: 'tabUnread',
    event: TrackingEvent.UNREAD_NOTI_VIEWED,
  },
  {
    id: 3,
    text: 'notification:text_mention',
    type: 'MENTION',
    key: 'tabMention',
    event: TrackingEvent.MENTION_NOTI_VIEWED,
  },
  {
    id: 4,
    text: 'notification:text_important',
    type: 'IMPORTANT',
    key: 'tabImportant',
    event: TrackingEvent.IMPORTANT_NOTI_VIEWED,
  },
];
