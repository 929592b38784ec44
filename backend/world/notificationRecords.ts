// What became of an act of somebody for those who hear of it.
import MarkdownIt from 'markdown-it';

import type { NotificationRecord } from '../../src/api/notificationTypes.ts';
import type { Group } from './communities.ts';
import type { Content } from './contents.ts';
import type { Invitation } from './invitations.ts';
import { headline, kindOf, type NotificationType } from './notificationTexts.ts';
import type { Member } from './people.ts';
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

interface World {
  groups: Map<string, Group>;
  members: Map<string, Member>;
  linkedNfts: Map<string, Set<string>>;
  url: string;
  settings: { appUrl: string };
}

/** Nobody stands behind what the platform itself tells. */
const actorsOf = ({ acts }: Notification) =>
  [...new Set(acts.map(({ actorId }) => actorId))].filter((id) => id !== '');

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
    title: headline(world, notification, actors, language),
    body: { text: quote, decorators: [] },
    links: { deepLink: link, webLink: link },
    latestActivity: { do: [], io: [], po: [], ...activity },
  } satisfies NotificationRecord;
}

export const flagOf = ({ type, isImportant }: Pick<Notification, 'type' | 'isImportant'>) =>
  isImportant ? 'IMPORTANT' : kindOf(type).setting === 'mention' ? 'MENTION' : 'ALL';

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
