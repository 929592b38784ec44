import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Member } from './people.ts';
import { random, seedOf } from './random.ts';
import type { Language } from './texts.ts';

interface Decorated {
  text: string;
  decorators: { offset: number; length: number; format: 'bold' }[];
}

export interface Notification {
  id: string;
  transactionId: string;
  notificationType: string;
  notificationFlag: 'ALL' | 'MENTION' | 'IMPORTANT';
  isRead: boolean;
  isSeen: boolean;
  updatedAt: string;
  actorCount: number;
  actors: { data: { id: string; avatar?: string; ownershipNfts: [] } }[];
  links: { deepLink: string; webLink: string };
  latestActivity: Record<'do' | 'io' | 'po', { id: string; type: string; data?: object }[]>;
  texts: Record<Language, { title: Decorated; body: Decorated }>;
}

/** `*words*` are bold. */
function decorated(text: string): Decorated {
  const decorators: Decorated['decorators'] = [];
  let plain = '';
  for (const [place, part] of text.split('*').entries()) {
    if (place % 2) decorators.push({ offset: plain.length, length: part.length, format: 'bold' });
    plain += part;
  }
  return { text: plain, decorators };
}

const kinds = [
  { type: 'feed_group_post', en: 'created a post in', vi: 'đã đăng bài trong' },
  { type: 'feed_post_mention', en: 'mentioned you in a post in', vi: 'đã nhắc đến bạn trong' },
  { type: 'feed_group_post', en: 'marked a post as important in', vi: 'đã đánh dấu bài quan trọng trong' },
] as const;

interface World {
  groups: Map<string, Group>;
  members: Map<string, Member>;
  contents: Map<string, Content>;
  url: string;
  settings: { appUrl: string };
}

/** What members hear of a content, unread. */
export function newsOf(
  { groups, members, url, settings }: World,
  { id, type, actorId, groupIds, createdAt, importantUntil, text, title }: Content,
  isMention: boolean,
  newId: () => string,
): Notification {
  const group = groups.get(groupIds[0]!)!;
  const { fullname, avatar } = members.get(actorId)!;
  const words = kinds[importantUntil ? 2 : isMention ? 1 : 0];
  const path = type === 'ARTICLE' ? `article/${id}` : `posts/${id}`;
  const body = decorated((title ?? text).replaceAll(/[*[\]]|\(https[^)]*\)/g, '').split('\n')[0]!);
  const headline = (language: Language) => decorated(`*${fullname}* ${words[language]} *${group.name}*`);
  return {
    id: newId(),
    transactionId: newId(),
    notificationType: words.type,
    notificationFlag: importantUntil ? 'IMPORTANT' : isMention ? 'MENTION' : 'ALL',
    isRead: false,
    isSeen: false,
    updatedAt: new Date(createdAt).toISOString(),
    actorCount: 1,
    actors: [{ data: { id: actorId, avatar: avatar && url + avatar, ownershipNfts: [] } }],
    links: { deepLink: `${settings.appUrl}/${path}`, webLink: `${settings.appUrl}/${path}` },
    latestActivity: {
      do: [{ id, type: type.toLowerCase() }],
      io: [],
      po: [{ id: group.id, type: 'group' }],
    },
    texts: { en: { title: headline('en'), body }, vi: { title: headline('vi'), body } },
  };
}

/** What a member finds on the first visit: news of the last days from the groups joined. */
export function notificationsOf(world: World, memberId: string): Notification[] {
  const { groups, members, contents } = world;
  const { username } = members.get(memberId)!;
  const r = random(seedOf(memberId));
  const list: Notification[] = [];
  for (const content of contents.values()) {
    const { type, status, actorId, groupIds, text } = content;
    if (list.length === 45) break;
    const group = groups.get(groupIds[0]!);
    if (type === 'SERIES' || actorId === memberId || !group?.members.has(memberId) || !r.chance(0.3))
      continue;
    if (status !== 'PUBLISHED') continue;
    const isSeen = list.length > 3 || r.chance(0.3);
    const news = newsOf(world, content, text.includes(`@${username}`), r.uuid);
    list.push({ ...news, isSeen, isRead: isSeen && r.chance(0.7) });
  }
  return list;
}
