/** What took part in an activity; `data` depends on the type. */
export interface NotificationActivityObject {
  id: string;
  type: string;
  data?: Record<string, unknown>;
}

export interface DecoratedTextRecord {
  text: string;
  decorators?: { offset: number; length: number; format?: string }[];
}

export interface NotificationRecord {
  id: string;
  transactionId?: string;
  notificationType?: string;
  notificationFlag?: string;
  isRead?: boolean;
  isSeen?: boolean;
  /** On this device only: hidden while its removal can be undone. */
  deleted?: boolean;
  updatedAt?: string;
  actorCount?: number;
  actors?: { data?: { id?: string; avatar?: string | null; ownershipNfts?: unknown[] } }[];
  title?: DecoratedTextRecord;
  body?: DecoratedTextRecord;
  links?: { deepLink?: string; webLink?: string };
  latestActivity?: Partial<Record<'do' | 'io' | 'po', NotificationActivityObject[]>>;
  /** Only on those that came through the socket. */
  action?: 'attach' | 'detach' | 'update';
}

export interface NotificationListPage {
  results: NotificationRecord[];
  unseen?: number;
  next?: string | null;
  previous?: string | null;
}
