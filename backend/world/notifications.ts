import MarkdownIt from 'markdown-it';

import type { NotificationRecord } from '../../src/api/notificationTypes.ts';
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Invitation } from './invitations.ts';
import type { Member } from './people.ts';
import { type Random, random, seedOf } from './random.ts';
import type { Language } from './texts.ts';

export interface ActivityObject {
  id: string;
  type: string;
  data?: Record<string, unknown>;
}

/** Who did something, under the id of the comment or reaction. */
interface Act {
  id: string;
  actorId: string;
}

export interface Notification {
  id: string;
  /** Of the latest act. */
  transactionId: string;
  type: NotificationType;
  isRead: boolean;
  isSeen: boolean;
  updatedAt: number;
  /** The latest first. The platform's own news has none. */
  acts: Act[];
  /** What was done, to what, and where. */
  activity: Partial<Record<'do' | 'io' | 'po', ActivityObject[]>>;
  /** Below the web site's address. `{id}` stands for the notification's own. */
  path: string;
  quote?: string;
  isImportant?: boolean;
}

/** The setting that turns it off, and what it says after the names. `*words*` are bold. */
type Kind = [setting: string, en: string, vi: string];

const everyKind = {
  feed_group_post: ['', 'posted in *{place}*', 'đã đăng bài trong *{place}*'],
  feed_content_create: ['', 'published {a thing} in *{place}*', 'đã đăng {thing} trong *{place}*'],
  feed_post_mention: ['mention', 'mentioned you in *{place}*', 'đã nhắc đến bạn trong *{place}*'],
  feed_comment_mention: ['mention', 'mentioned you in a comment', 'đã nhắc đến bạn trong một bình luận'],
  feed_post_comment: ['comment_content', 'commented on your {thing}', 'đã bình luận về {thing} của bạn'],
  feed_post_also_comment: [
    'comment_content',
    'also commented on {a thing}',
    'cũng đã bình luận về {a thing} mà bạn quan tâm',
  ],
  feed_mention_post_comment: [
    'comment_content',
    'commented on {a thing} that mentions you',
    'đã bình luận về {a thing} có nhắc đến bạn',
  ],
  feed_comment_reply: ['comment_reply', 'replied to your comment', 'đã phản hồi bình luận của bạn'],
  feed_comment_also_reply: [
    'comment_reply',
    'also replied to a comment',
    'cũng đã phản hồi một bình luận mà bạn quan tâm',
  ],
  feed_mention_comment_reply: [
    'comment_reply',
    'replied to a comment that mentions you',
    'đã phản hồi một bình luận có nhắc đến bạn',
  ],
  feed_reaction_feedback: ['reaction', 'reacted to your {thing}', 'đã bày tỏ cảm xúc về {thing} của bạn'],
  feed_content_report_create: ['', 'reported {a thing} in *{place}*', 'đã báo cáo {a thing} trong *{place}*'],
  feed_content_report_feedback: [
    '',
    'Your {thing} was hidden in *{place}* after reports',
    'Một {thing} của bạn đã bị ẩn trong *{place}* sau khi có báo cáo',
  ],
  feed_update_report_action: [
    '',
    'The {thing} that you reported was reviewed',
    'Một {thing} mà bạn báo cáo đã được xem xét',
  ],
  group_invitation_created: ['', 'invited you to join *{place}*', 'đã mời bạn tham gia *{place}*'],
  group_set_invitation_created: [
    '',
    'invited you to join several groups of *{place}*',
    'đã mời bạn tham gia nhiều nhóm của *{place}*',
  ],
  group_invitation_updated: ['', 'accepted your invitation to *{place}*', 'đã nhận lời mời vào *{place}*'],
  feed_group_video_post: [
    '',
    'Your video in *{place}* is ready',
    'Video của bạn trong *{place}* đã sẵn sàng',
  ],
  feed_added_series_item_feedback: [
    '',
    'added your {thing} to a series',
    'đã thêm {thing} của bạn vào một series',
  ],
  feed_published_series_item_feedback: [
    '',
    'published your {thing} in a series',
    'đã đăng {thing} của bạn trong một series',
  ],
  feed_changed_series_item_feedback: [
    '',
    'changed {a thing} in your series',
    'đã thay đổi {a thing} trong series của bạn',
  ],
  feed_removed_series_item_feedback: [
    '',
    'took your {thing} out of a series',
    'đã gỡ {thing} của bạn khỏi một series',
  ],
  feed_removed_series_item_owner_feedback: [
    '',
    'took {a thing} out of your series',
    'đã gỡ {a thing} khỏi series của bạn',
  ],
  feed_deleted_series_feedback: [
    '',
    'deleted a series with your {thing}',
    'đã xóa một series có {thing} của bạn',
  ],
  feed_quiz_generate_success: ['', 'Your quiz is ready', 'Câu đố của bạn đã sẵn sàng'],
  feed_quiz_generate_fail: ['', 'Your quiz couldn’t be made', 'Chưa tạo được câu đố của bạn'],
  group_admin_leave: ['', 'no longer looks after *{place}*', 'không còn quản lý *{place}*'],
  group_privacy_change: ['', 'changed who can see *{place}*', 'đã đổi quyền riêng tư của *{place}*'],
  group_join_request_create: ['', 'asked to join *{place}*', 'đã xin tham gia *{place}*'],
  group_join_request_manager_feedback: ['', 'let you into *{place}*', 'đã duyệt bạn vào *{place}*'],
  user_role_change: [
    '',
    'made you an administrator of *{place}*',
    'đã chọn bạn làm quản trị viên của *{place}*',
  ],
  user_report_create: ['', 'reported a member of *{place}*', 'đã báo cáo một thành viên của *{place}*'],
  user_manager_feedback: [
    '',
    'Your report in *{place}* was read',
    'Báo cáo của bạn trong *{place}* đã được xem',
  ],
  user_kyc_verified: ['', 'Your identity is verified', 'Danh tính của bạn đã được xác minh'],
  group_badge_earned_assigned: ['', 'You earned a badge in *{place}*', 'Bạn có huy hiệu mới trong *{place}*'],
  group_badge_earned_by_join_group: [
    '',
    'You joined *{place}* and earned its badge',
    'Bạn đã tham gia *{place}* và nhận huy hiệu',
  ],
  group_badge_removed_by_unassigned: [
    '',
    'A badge of *{place}* is no longer yours',
    'Bạn không còn một huy hiệu của *{place}*',
  ],
  group_badge_removed_by_removed_from_group: [
    '',
    'You left *{place}*, and its badge went with it',
    'Bạn đã rời *{place}* nên không còn huy hiệu của nhóm',
  ],
  system_maintenance_notify: ['', 'Scheduled maintenance', 'Lịch bảo trì hệ thống'],
  system_changelogs: ['', 'See what is new in the app', 'Xem ứng dụng có gì mới'],
} satisfies Record<string, Kind>;
export type NotificationType = keyof typeof everyKind;
const types = Object.keys(everyKind) as NotificationType[];

/** Which of the member's settings it goes by, if one of its own. */
export const settingOf = (type: NotificationType) => everyKind[type][0];

const things: Record<Language, Record<string, [one: string, a: string]>> = {
  en: {
    post: ['post', 'a post'],
    article: ['article', 'an article'],
    series: ['series', 'a series'],
    comment: ['comment', 'a comment'],
  },
  vi: {
    post: ['bài đăng', 'một bài đăng'],
    article: ['bài viết', 'một bài viết'],
    series: ['series', 'một series'],
    comment: ['bình luận', 'một bình luận'],
  },
};

/** `*words*` are bold. */
function decorated(text: string) {
  const decorators: { offset: number; length: number; format: 'bold' }[] = [];
  let plain = '';
  for (const [place, part] of text.split('*').entries()) {
    if (place % 2) decorators.push({ offset: plain.length, length: part.length, format: 'bold' });
    plain += part;
  }
  return { text: plain, decorators };
}

interface World {
  groups: Map<string, Group>;
  members: Map<string, Member>;
  contents: Map<string, Content>;
  invitations: Map<string, Invitation>;
  linkedNfts: Map<string, Set<string>>;
  url: string;
  settings: { appUrl: string };
  startedFrom: number;
}

/** Nobody stands behind what the platform itself tells. */
const actorsOf = ({ acts }: Notification) =>
  [...new Set(acts.map(({ actorId }) => actorId))].filter((id) => id !== '');

function headline({ groups, members }: World, notification: Notification, language: Language) {
  const { type, activity } = notification;
  const [, en, vi] = everyKind[type];
  const [thing, aThing] = things[language][(activity.io?.[0] ?? activity.do?.[0])?.type ?? ''] ?? ['', ''];
  const place = groups.get(activity.po?.[0]?.id ?? '')?.name ?? '';
  const words = { en, vi }[language]
    .replace('{a thing}', aThing)
    .replace('{thing}', thing)
    .replace('{place}', () => place.replaceAll('*', ''));
  const [first, ...others] = actorsOf(notification).map((id) => `*${members.get(id)!.fullname}*`);
  if (!first) return decorated(words);
  const [and, more] = language === 'en' ? ['and', 'others'] : ['và', 'người khác'];
  const rest = others.length > 1 ? `*${others.length} ${more}*` : others[0];
  return decorated(`${rest ? `${first} ${and} ${rest}` : first} ${words}`);
}

const mostActors = 12;

/** A notification as a member gets it, in the language that the app speaks. */
export function notificationRecord(world: World, notification: Notification, language: Language) {
  const { id, transactionId, type, isRead, isSeen, updatedAt, activity, quote = '' } = notification;
  const { members, linkedNfts, url, settings } = world;
  const actors = actorsOf(notification);
  const link = `${settings.appUrl}/${notification.path.replace('{id}', id)}`;
  return {
    id,
    transactionId,
    notificationType: type,
    notificationFlag: flagOf(notification),
    isRead,
    isSeen,
    updatedAt: new Date(updatedAt).toISOString(),
    actorCount: actors.length,
    actors: actors.slice(0, mostActors).map((actorId) => {
      const { avatar } = members.get(actorId)!;
      const ownershipNfts = [...(linkedNfts.get(actorId) ?? [])];
      return { data: { id: actorId, avatar: avatar && url + avatar, ownershipNfts } };
    }),
    title: headline(world, notification, language),
    body: { text: quote, decorators: [] },
    links: { deepLink: link, webLink: link },
    latestActivity: { do: [], io: [], po: [], ...activity },
  } satisfies NotificationRecord;
}

export const flagOf = ({ type, isImportant }: Pick<Notification, 'type' | 'isImportant'>) =>
  isImportant ? 'IMPORTANT' : settingOf(type) === 'mention' ? 'MENTION' : 'ALL';

export const pathOf = ({ id, type }: Content) =>
  `${{ POST: 'posts', ARTICLE: 'article', SERIES: 'series' }[type]}/${id}`;
export const objectOf = ({ id, type }: Content): ActivityObject => ({ id, type: type.toLowerCase() });

const markdown = new MarkdownIt();
/** What a reader sees of a text, without its marks and pictures. */
const linesOf = (text: string) =>
  markdown.parse(text, {}).flatMap(({ content, children }) => {
    const seen = children?.filter(({ type }) => type !== 'image');
    return (seen?.map((one) => (one.type.endsWith('break') ? '\n' : one.content)).join('') ?? content).split(
      '\n',
    );
  });

/** The title, or the first line of what somebody wrote, with names in place of mentions. */
export function quoteOf(
  { members }: Pick<World, 'members'>,
  { title, text }: { title?: string; text: string },
) {
  if (title) return title;
  const line = linesOf(text).find((one) => one.trim()) ?? '';
  if (!line.includes('@')) return line;
  const names = new Map([...members.values()].map(({ username, fullname }) => [username, fullname]));
  return line.replaceAll(/@([a-z0-9.]*[a-z0-9])/g, (whole, name: string) => names.get(name) ?? whole);
}

/** What everybody hears of a new content, and those whom it mentions. */
export const contentNews = (world: Pick<World, 'members'>, content: Content, isMention: boolean) => ({
  type: (isMention
    ? 'feed_post_mention'
    : content.type === 'POST'
      ? 'feed_group_post'
      : 'feed_content_create') as NotificationType,
  activity: { do: [objectOf(content)], po: content.groupIds.map((id) => ({ id, type: 'group' })) },
  path: pathOf(content),
  quote: quoteOf(world, content),
  isImportant: content.importantUntil !== undefined,
});

/** A set of groups is shown above the notifications, a single one by its own page. */
export function invitationNews(
  { groups }: Pick<World, 'groups'>,
  invitation: Invitation,
  type: NotificationType,
) {
  const { id, groupId, inviterId, createdAt } = invitation;
  const { communityId, isCommunity } = groups.get(groupId)!;
  return {
    type,
    acts: [{ id, actorId: inviterId }],
    activity: { do: [{ id, type: 'invitation' }], po: [{ id: groupId, type: 'group' }] },
    path:
      type === 'group_set_invitation_created'
        ? `notifications/invitation?invitation_id=${id}`
        : `communities/${communityId}${isCommunity ? '' : `/groups/${groupId}`}`,
    updatedAt: createdAt,
  };
}

const hour = 3_600_000;
const past = (r: Random, age: number) => ({
  id: r.uuid(),
  transactionId: r.uuid(),
  isSeen: age > 3 || r.chance(0.3),
  isRead: age > 3 && r.chance(0.7),
});

/** What a member finds on the first visit: news of the last days from the groups joined. */
export function notificationsOf(world: World, memberId: string): Notification[] {
  const { groups, members, contents, startedFrom } = world;
  const { username } = members.get(memberId)!;
  if (username === 'olga.brandt') return manyNotifications(world, memberId);
  const r = random(seedOf(memberId));
  const list: Notification[] = [];
  for (const content of contents.values()) {
    const { status, actorId, groupIds, text, createdAt } = content;
    if (list.length === 45) break;
    const group = groups.get(groupIds[0]!);
    if (status !== 'PUBLISHED' || createdAt > startedFrom || !group?.members.has(memberId)) continue;
    if (actorId === memberId) {
      const others = [...group.members].filter((id) => id !== memberId);
      const acts = r.some(others, 1 + r.int(9)).map((id) => ({ id: r.uuid(), actorId: id }));
      const activity = { do: [{ id: r.uuid(), type: 'reaction' }], io: [objectOf(content)] };
      const type = 'feed_reaction_feedback';
      const [path, updatedAt] = [pathOf(content), Math.min(createdAt + hour, startedFrom)];
      list.push({ ...past(r, list.length), type, activity, acts, path, updatedAt });
    } else if (r.chance(0.3)) {
      const news = contentNews(world, content, text.includes(`@${username}`));
      const acts = [{ id: content.id, actorId }];
      list.push({ ...past(r, list.length), ...news, acts, updatedAt: createdAt });
    }
  }
  return list.toSorted((one, other) => other.updatedAt - one.updatedAt);
}

const changelog = {
  title: 'What is new in this version',
  content:
    '**Comments** load faster.\n\n- Pictures can be zoomed\n- Drafts are saved while you write\n\nThank you for using the app!',
};

/** 500 of every kind there is, each with somewhere to go. */
function manyNotifications(world: World, memberId: string): Notification[] {
  const { groups, members, contents, invitations, startedFrom } = world;
  const r = random(seedOf(memberId));
  const invited = [...invitations.values()].filter(({ inviteeId }) => inviteeId === memberId);
  const sets = invited.filter(({ setIds, inviterId }) => setIds && inviterId);
  const single = invited.filter(({ setIds }) => !setIds);
  const places = [...groups.values()].filter((group) => group.members.has(memberId));
  const isHere = ({ groupIds }: Content) => places.some(({ id }) => id === groupIds[0]);
  const read = [...contents.values()].filter((one) => one.status === 'PUBLISHED' && isHere(one));
  const others = [...members.values()].filter((one) => one.id !== memberId && !one.isDeactivated);
  const list = Array.from({ length: 500 }, (_, age): Notification => {
    const type = types[age % types.length]!;
    if (type === 'group_invitation_created' || type === 'group_set_invitation_created') {
      return {
        ...past(r, age),
        ...invitationNews(world, (type === 'group_invitation_created' ? single : sets).shift()!, type),
      };
    }
    const content = read[age % read.length]!;
    const place = groups.get(content.groupIds[0]!)!;
    const isOurs = /^[A-Z]/.test(everyKind[type][1]);
    const count = isOurs ? 0 : r.chance(0.6) ? 1 : 2 + r.int(14);
    const po = [{ id: place.id, type: 'group', data: { name: place.name } }];
    const subject = objectOf(content);
    const paths: Partial<Record<NotificationType, string>> = {
      system_maintenance_notify: `notifications/maintenance?start_at=${startedFrom + 8 * hour}&duration=90`,
      system_changelogs: 'notifications/changelogs?id_noti={id}',
      feed_update_report_action: 'notifications/report-action?id_noti={id}',
    };
    return {
      ...past(r, age),
      type,
      updatedAt: startedFrom - (age + r.int(9) / 10) * 0.7 * hour,
      acts: r.some(others, count).map(({ id }) => ({ id: r.uuid(), actorId: id })),
      activity:
        type === 'system_changelogs'
          ? { do: [{ id: r.uuid(), type: 'app_changelogs', data: changelog }] }
          : /comment|reaction|report/.test(type)
            ? {
                do: [{ id: r.uuid(), type: type.includes('reaction') ? 'reaction' : 'comment' }],
                io: [subject],
                po,
              }
            : { do: [subject], po },
      path:
        paths[type] ??
        (type.startsWith('feed')
          ? pathOf(content)
          : `communities/${place.communityId}${place.isCommunity ? '' : `/groups/${place.id}`}`),
      quote: type.startsWith('feed') && !isOurs ? quoteOf(world, content) : undefined,
      isImportant: age % 9 === 0,
    };
  });
  return list.toSorted((one, other) => other.updatedAt - one.updatedAt);
}
