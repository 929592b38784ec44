// Everything that the backend remembers, new at each start.
import { randomBytes } from 'node:crypto';

import { FeatureFlag } from '../src/config/featureFlags.ts';
import type { StoredShards } from './chain/shards.ts';
import type { Wallet } from './chain/wallets.ts';
import { type Mail, mail } from './mails.ts';
import { accounts as seededAccounts } from './world/accounts.ts';
import type { Badges } from './world/badges.ts';
import type { Comment } from './world/comments.ts';
import { communities } from './world/communities.ts';
import { type Content, contents, type Question, type Reaction } from './world/contents.ts';
import { invitations } from './world/invitations.ts';
import { joinRequests } from './world/joinRequests.ts';
import { ledPlaces } from './world/led.ts';
import { logins } from './world/logins.ts';
import { morePlaces } from './world/morePlaces.ts';
import type { Notification } from './world/notificationRecords.ts';
import { type HiddenMessage, ownContents } from './world/ownContents.ts';
import { gifts, type Payment } from './world/payments.ts';
import { type Account, type Member, people } from './world/people.ts';
import { pins } from './world/pins.ts';
import { fillProfiles } from './world/profiles.ts';
import { random } from './world/random.ts';
import { type SpareTag, spareTags } from './world/spareTags.ts';

export interface Device {
  deviceId?: string;
  deviceName?: string;
  platform?: string;
  application?: string;
  userAgent?: string;
  ip?: string;
  /** Where it was used from. */
  location?: string;
}

/** One sign-in on one device. */
export interface Session {
  id: string;
  memberId: string;
  device: Device;
  createdAt: number;
  lastSeenAt: number;
  /** The session of another profile that it takes the place of, once it is used. */
  replaces?: string;
}

/** A sign-in that waits for its second factor. */
interface Challenge {
  accountId: string;
  device?: Device;
  expiresAt: number;
}

/** A code that was sent by e-mail. */
interface MailedCode {
  code: string;
  expiresAt: number;
  tries: number;
}

export interface GivenAnswer {
  questionId: string;
  answerId: string;
}

/** One try of one member at a quiz. */
export interface Attempt {
  id: string;
  quizId: string;
  actorId: string;
  startedAt: number;
  finishedAt?: number;
  /** As they were when it began: their author may change them meanwhile. */
  questions: Question[];
  /** Seconds. */
  timeLimit: number;
  answers: GivenAnswer[];
  score: number;
}

/** What a member has sent, and where it is read from. */
export interface Upload {
  id: string;
  ownerId: string;
  kind: 'images' | 'videos' | 'files';
  /** What it is for, such as "post:content". */
  resource?: string;
  name: string;
  file?: Blob;
  width?: number;
  height?: number;
}

/** A place where a member has worked. */
export interface Work {
  id: string;
  company: string;
  titlePosition: string;
  location?: string | null;
  description?: string | null;
  currentlyWorkHere?: boolean;
  startDate?: string | null;
  endDate?: string | null;
}

interface RequestEntry {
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
  const { accounts, members } = people(r, from, seededAccounts);
  const groups = communities(r, members, from);
  const firstGroups = new Map(groups);
  let written: Map<string, Content> | undefined;
  let given: Payment[] = [];
  let pinned: Map<string, string[]> | undefined;
  const state = {
    url,
    secret,
    now: () => Math.round(from + performance.now() - startedAt),
    settings: {
      idTokenSeconds: 3600,
      refreshTokenSeconds: 30 * 86_400,
      /** The app's web address, in the links of e-mails. */
      appUrl: 'https://group.talvimo.test',
      /** Where the app runs on this machine: links on the page /outbox lead there. */
      localAppUrl: process.env.APP_URL ?? 'http://localhost:8081',
      maintenance: undefined as { startAt: string; duration: number } | undefined,
      storageStatus: 204,
      /** Those that are on for phones, by their keys: the same as in browsers. */
      features: [...Object.values(FeatureFlag), 'link-nft-user'].filter((key) => !key.startsWith('airdrop')),
    },
    accounts,
    members,
    groups,
    /** Written when first asked for: who only signs in need not wait for it. */
    get contents() {
      if (!written) {
        written = new Map([
          ...contents(random(20_261_224), from, members, firstGroups),
          ...writeMore(),
          ...writeDrafts(),
        ]);
        given = gifts(written.values(), firstGroups, members, from);
      }
      return written;
    },
    /** What members have given for contents before the start. */
    get gifts() {
      return state.contents && given;
    },
    /** Of the contents that somebody has looked at. */
    comments: new Map<string, Comment[]>(),
    /** Those of members who are known by name, by what they were given to. */
    reactions: new Map<string, Reaction[]>(),
    /** Content ids in the order in which a member saved them. */
    saved: new Map<string, Set<string>>(),
    /** `member content` of what was marked as read. */
    read: new Set<string>(),
    /** `member content` of what was looked at. */
    seen: new Set<string>(),
    /** Contents that are pinned in a group, in their order. */
    get pinned() {
      return (pinned ??= pins(state.contents.values(), groups));
    },
    /** Tags that no content has yet, the newest last. */
    tags: [] as SpareTag[],
    searches: new Map<string, { id: string; keyword: string }[]>(),
    /** By quiz, of those that somebody has looked at. */
    attempts: new Map<string, Attempt[]>(),
    startedFrom: from,
    sessions: new Map<string, Session>(),
    /** Every session that ever began, the oldest first. */
    logins: [] as Session[],
    endedSessions: new Set<string>(),
    usedRefreshTokens: new Set<string>(),
    /** Id tokens made before this moment count as expired. */
    idTokensFrom: 0,
    /** Sign-ins that wait for their second factor, and when an account's codes were wrong. */
    challenges: new Map<string, Challenge>(),
    failedFactors: new Map<string, number[]>(),
    failedPasswords: new Map<string, number[]>(),
    codes: new Map<string, MailedCode>(),
    codesSent: new Map<string, number[]>(),
    /** Codes in the links that confirm an e-mail address, by account. */
    confirmations: new Map<string, { code: string; expiresAt: number }>(),
    /** Keys for an authenticator app that no code has proved yet, by account. */
    offeredSecrets: new Map<string, string>(),
    invitations: invitations(r, from, members, groups),
    joinRequests: joinRequests(r, from, members, groups),
    /** `member group` and `member community`: folded branches of a tree, chats joined. */
    collapsed: new Set<string>(),
    chatMembers: new Set<string>(),
    badges: new Map<string, Badges>(),
    /** Community ids in the order in which a member pinned them. */
    pinnedCommunities: new Map<string, string[]>(),
    /** By member: whom they have blocked and when, where they have worked, the step of the first visit. */
    blocked: new Map<string, Map<string, number>>(),
    work: new Map<string, Work[]>(),
    /** Wallets that somebody has looked at, by main profile. */
    wallets: new Map<string, Wallet>(),
    /** What their owners' devices have left of the keys, by main profile. */
    shards: new Map<string, StoredShards>(),
    /** By member: the NFTs of their names that are on show. */
    linkedNfts: new Map<string, Set<string>>(),
    steps: new Map<string, string>(),
    identityChecks: new Map<string, number>(),
    /** What each page of a shown document looks like, by the member's id. */
    identityDocuments: new Map<string, Map<string, string>>(),
    /** Reasons, by `member target`. */
    reports: new Map<string, string>(),
    /** Chat messages, made up when first asked for. */
    hiddenMessages: undefined as HiddenMessage[] | undefined,
    uploads: new Map<string, Upload>(),
    /** Addresses below `/pictures/flaky/` that have failed already. */
    failedPictures: new Set<string>(),
    notifications: new Map<string, Notification[]>(),
    /** Members whose news from before the start has been worked out. */
    hasPastNews: new Set<string>(),
    notificationSettings: new Map<string, Record<string, NotificationSetting>>(),
    /** Of communities and groups, by `member place`. With its `flag` a group has channels of its own. */
    placeSettings: new Map<string, NotificationSetting & { flag?: boolean }>(),
    /** `member target` of what a member does not want to hear of. */
    muted: new Set<string>(),
    /** Push tokens by device. */
    deviceTokens: new Map<string, { token: string; memberId: string }>(),
    /** The days on which a member has checked in. */
    checkIns: new Map<string, Set<string>>(),
    /** When the points of a mission were claimed, by `member mission`. */
    claims: new Map<string, number>(),
    /** Mentions that a member has not read, by chat channel. */
    unreadChannels: new Map<string, Record<string, number>>(),
    outbox: [] as Mail[],
    requests: [] as RequestEntry[],
  };
  for (const account of accounts.values()) {
    if (!account.hasPastLogins) continue;
    const { all, held } = logins(account, from);
    state.logins.push(...all);
    for (const session of held) state.sessions.set(session.id, session);
  }
  const writeMore = morePlaces(state, from);
  state.tags.push(...spareTags(groups));
  fillProfiles(state, from);
  const writeDrafts = ownContents(state, from);
  ledPlaces(state, from);
  for (const { email, code } of state.invitations.values()) {
    if (email) mail(state, email, 'en', 'invitation', `/ref/${code}?type=invitation`);
  }
  return state;
}

export type { Account, Member };
export type State = ReturnType<typeof newState>;
