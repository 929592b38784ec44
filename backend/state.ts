// Everything that the backend remembers, new at each start.
import { randomBytes } from 'node:crypto';

import type { Upload } from './services/uploads.ts';
import type { Session } from './tokens.ts';
import { communities } from './world/communities.ts';
import { type Comment, contents, type Reaction } from './world/contents.ts';
import { type Account, type Member, people } from './world/people.ts';
import type { Notification } from './world/notifications.ts';
import { random } from './world/random.ts';

export interface Mail {
  id: number;
  to: string;
  subject: string;
  text: string;
  /** What a test wants from it without reading the text. */
  code?: string;
  link?: string;
  sentAt: string;
}

export interface RequestEntry {
  method: string;
  path: string;
  query: string;
  status: number;
  headers: Headers;
}

export interface NotificationSetting {
  enable: boolean;
  channels?: { inApp?: boolean; push?: boolean };
}

export interface StateOptions {
  /** Where this backend is reached, for the addresses of its pictures. */
  url: string;
  /** The day from which the dates of the world count back, and its clock goes on. */
  now?: Date | number;
  secret?: string;
}

export function newState({ url, now = Date.now(), secret = randomBytes(32).toString('hex') }: StateOptions) {
  const startedAt = performance.now();
  const from = Number(now);
  const r = random(20_261_223);
  const { accounts, members } = people(r, from);
  const groups = communities(r, members);
  return {
    url,
    secret,
    now: () => Math.round(from + performance.now() - startedAt),
    settings: {
      idTokenSeconds: 3600,
      refreshTokenSeconds: 30 * 86_400,
      /** The app's web address, in the links of e-mails. */
      appUrl: 'https://group.talvimo.example',
      maintenance: undefined as { startAt: string; duration: number } | undefined,
      storageStatus: 204,
    },
    accounts,
    members,
    groups,
    contents: contents(r, from, members, groups),
    /** Of the contents that somebody has looked at. */
    comments: new Map<string, Comment[]>(),
    /** Those of members who are known by name, by what they were given to. */
    reactions: new Map<string, Reaction[]>(),
    /** Content ids in the order in which a member saved them. */
    saved: new Map<string, Set<string>>(),
    /** `member content` of what was marked as read. */
    read: new Set<string>(),
    startedFrom: from,
    sessions: new Map<string, Session>(),
    endedSessions: new Set<string>(),
    usedRefreshTokens: new Set<string>(),
    /** Id tokens made before this moment count as expired. */
    idTokensFrom: 0,
    uploads: new Map<string, Upload>(),
    /** Addresses below `/pictures/flaky/` that have failed already. */
    failedPictures: new Set<string>(),
    notifications: new Map<string, Notification[]>(),
    notificationSettings: new Map<string, Record<string, NotificationSetting>>(),
    /** `member target` of what a member does not want to hear of. */
    muted: new Set<string>(),
    /** Push tokens by device. */
    deviceTokens: new Map<string, { token: string; memberId: string }>(),
    /** The days on which a member has checked in. */
    checkIns: new Map<string, Set<string>>(),
    /** Mentions that a member has not read, by chat channel. */
    unreadChannels: new Map<string, Record<string, number>>(),
    outbox: [] as Mail[],
    requests: [] as RequestEntry[],
  };
}
export type State = ReturnType<typeof newState>;
export type { Account, Member };
