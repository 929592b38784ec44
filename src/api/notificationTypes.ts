import type { GroupPrivacyType } from '../config/groupPrivacy';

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

interface Channels {
  inApp?: boolean;
  push?: boolean;
}

/** A setting of the whole account, with its texts in the reader's language. */
export interface NotiSettingRecord {
  name: string;
  title?: string;
  subtitle?: string;
  enable?: boolean;
  child?: NotiSettingRecord[];
  /** Only where the member can choose them. One that is missing is on. */
  channels?: Channels;
}

export interface CommunityNotiSettingRecord {
  communityId: string;
  enable?: boolean;
}

export interface GroupSettingRecord {
  groupId: string;
  communityId: string;
  enable?: boolean;
  /** True while the group has settings of its own. */
  flag?: { value?: boolean };
  channels?: Channels;
}

/** A group among the settings. */
export interface GroupNotiSettingRecord {
  id: string;
  name?: string;
  icon?: string;
  privacy?: GroupPrivacyType;
  setting?: GroupSettingRecord;
}

export interface GroupSettingsPage {
  groups?: GroupNotiSettingRecord[];
  metadata?: { hasNextPage?: boolean };
}
