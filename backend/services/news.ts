// Who hears of what members do. The services tell what has happened; everything else is decided here.
import { randomUUID } from 'node:crypto';

import type { Call } from '../http.ts';
import type { State } from '../state.ts';
import type { Comment } from '../world/comments.ts';
import type { Group } from '../world/communities.ts';
import type { Content } from '../world/contents.ts';
import type { Invitation } from '../world/invitations.ts';
import {
  contentNews,
  invitationNews,
  type Notification,
  notificationRecord,
  objectOf,
  pathOf,
  quoteOf,
} from '../world/notificationRecords.ts';
import { notificationsOf } from '../world/notifications.ts';
import { kindOf, type NotificationType } from '../world/notificationTexts.ts';
import { canRead, isMember } from './group/access.ts';
import { categoryOf } from './notificationSettings.ts';

type Env = Pick<Call['env'], 'state' | 'live'>;

type News = Pick<Notification, 'type' | 'activity' | 'path' | 'quote' | 'isImportant'> & {
  act: { id: string; actorId: string };
  /** Acts on the same thing share one notification. */
  isJoined?: boolean;
};

/** All that a member has, the latest first. What lies before the start is worked out on the first visit. */
export function listOf(state: State, userId: string) {
  const { notifications, hasPastNews } = state;
  const list = notifications.get(userId) ?? [];
  notifications.set(userId, list);
  if (!hasPastNews.has(userId)) list.push(...notificationsOf(state, userId));
  hasPastNews.add(userId);
  return list;
}

/** Whether one of the member's places lets it through: each can have settings of its own. */
function isHeardIn({ groups, placeSettings }: State, userId: string, ids: string[]) {
  const joined = ids.map((id) => groups.get(id)!).filter((group) => isMember(group, userId));
  const isOpen = ({ id, communityId }: Group) => {
    if (placeSettings.get(`${userId} ${communityId}`)?.enable === false) return false;
    const { enable = true, flag = false, channels } = placeSettings.get(`${userId} ${id}`) ?? {};
    return enable && (!flag || channels?.inApp !== false);
  };
  return !joined.length || joined.some(isOpen);
}

function wants(state: State, userId: string, { type, activity, act }: News) {
  const { blocked, members, muted, notificationSettings } = state;
  const isApart = blocked.get(userId)?.has(act.actorId) || blocked.get(act.actorId)?.has(userId);
  if (userId === act.actorId || isApart || members.get(userId)?.isDeactivated !== false) return false;
  const { do: done = [], io = [], po = [] } = activity;
  // Muting a group silences its invitations alone; its settings do the rest.
  const subjects = type === 'group_invitation_created' ? po : [...done, ...io];
  const contentIds = subjects.flatMap(({ id, data }) => [id, data?.postId, data?.articleId]);
  if (contentIds.some((id) => muted.has(`${userId} ${id as string}`))) return false;
  const held = notificationSettings.get(userId) ?? {};
  const { setting = '' } = kindOf(type);
  const names = ['generic', categoryOf(setting), setting];
  if (names.some((name) => held[name]?.enable === false)) return false;
  if (held[setting]?.channels?.inApp === false) return false;
  return isHeardIn(
    state,
    userId,
    po.map(({ id }) => id),
  );
}

const subjectOf = ({ activity }: Pick<Notification, 'activity'>) => activity.io?.[0]?.id;

function tell({ state, live }: Env, userId: string, news: News) {
  if (!wants(state, userId, news)) return;
  const list = state.notifications.get(userId) ?? [];
  state.notifications.set(userId, list);
  const { act, isJoined, ...rest } = news;
  const at = isJoined
    ? list.findIndex((one) => one.type === news.type && subjectOf(one) === subjectOf(news))
    : -1;
  const [held] = at < 0 ? [] : list.splice(at, 1);
  const notification: Notification = {
    id: held?.id ?? randomUUID(),
    ...rest,
    transactionId: randomUUID(),
    acts: [act, ...(held?.acts ?? [])],
    isRead: false,
    isSeen: false,
    updatedAt: state.now(),
  };
  list.unshift(notification);
  if (!live.isConnected(userId)) return;
  const { locale } = state.members.get(userId)!;
  live.notification({ action: 'attach', ...notificationRecord(state, notification, locale) }, userId);
}

/** A comment was deleted or a reaction taken back: nobody needs to hear of it any more. */
export function takeBack({ state, live }: Env, actId: string) {
  for (const [userId, list] of state.notifications) {
    for (const notification of list.filter(({ acts }) => acts.some(({ id }) => id === actId))) {
      notification.acts = notification.acts.filter(({ id }) => id !== actId);
      if (notification.acts.length) continue;
      list.splice(list.indexOf(notification), 1);
      live.notification({ action: 'detach', id: notification.id }, userId);
    }
  }
}

const mentionedIn = ({ members }: State, text: string) => {
  const names = new Set([...text.matchAll(/@([a-z0-9.]*[a-z0-9])/g)].map(([, name]) => name));
  return names.size ? [...members.values()].filter(({ username }) => names.has(username)) : [];
};
const placesOf = ({ groupIds }: Content) => groupIds.map((id) => ({ id, type: 'group' }));
const mayRead = (state: State, content: Content, userId: string) =>
  userId === content.actorId ||
  content.groupIds.some((id) => {
    const group = state.groups.get(id)!;
    return !content.hiddenIn.includes(id) && canRead(state, group, userId);
  });

/** Those whom a new content mentions, and everybody in its groups. */
export function tellOfContent(env: Env, content: Content) {
  const { state } = env;
  const mentioned = new Set([
    ...Object.values(content.mentions ?? {}),
    ...mentionedIn(state, content.text).map(({ id }) => id),
  ]);
  const act = { id: content.id, actorId: content.actorId };
  const [mention, news] = [true, false].map((isMention) => contentNews(state, content, isMention));
  for (const id of mentioned) if (mayRead(state, content, id)) tell(env, id, { ...mention!, act });
  const members = new Set(content.groupIds.flatMap((id) => [...state.groups.get(id)!.members]));
  for (const id of members) if (!mentioned.has(id)) tell(env, id, { ...news!, act });
}

const commentPath = (content: Content, { id, parentId }: Comment) =>
  `${pathOf(content)}?comment_id=${id}${parentId ? `&parent_id=${parentId}` : ''}`;

/** Everybody whom a comment or reply concerns hears of it once, for the nearest reason. */
export function tellOfComment(env: Env, content: Content, comment: Comment, all: Comment[]) {
  const { state } = env;
  const { id, parentId, actorId, text } = comment;
  const parent = all.find((one) => one.id === parentId);
  const around = all.filter((one) => one !== comment && one.parentId === parentId);
  const reasons = new Map<string, NotificationType>();
  const add = (type: NotificationType, ids: string[]) => {
    for (const userId of ids) if (!reasons.has(userId)) reasons.set(userId, type);
  };
  const idsIn = (written = '') => mentionedIn(state, written).map((member) => member.id);
  const authors = around.map((one) => one.actorId);
  add('feed_comment_mention', idsIn(text));
  if (parent) add('feed_comment_reply', [parent.actorId]);
  add('feed_post_comment', [content.actorId]);
  add(parent ? 'feed_mention_comment_reply' : 'feed_mention_post_comment', idsIn((parent ?? content).text));
  add(parent ? 'feed_comment_also_reply' : 'feed_post_also_comment', authors);
  const about = objectOf(content);
  for (const [userId, type] of reasons) {
    if (!mayRead(state, content, userId)) continue;
    tell(env, userId, {
      type,
      act: { id, actorId },
      activity: { do: [{ id, type: 'comment' }], io: [about], po: placesOf(content) },
      path: commentPath(content, comment),
      quote: quoteOf(state, comment),
      isJoined: type !== 'feed_comment_mention',
    });
  }
}

/** The author of what somebody has reacted to. */
export function tellOfReaction(
  env: Env,
  content: Content,
  comment: Comment | undefined,
  act: { id: string; actorId: string },
) {
  const contentId = content.type === 'ARTICLE' ? { articleId: content.id } : { postId: content.id };
  tell(env, (comment ?? content).actorId, {
    type: 'feed_reaction_feedback',
    act,
    activity: {
      do: [{ id: act.id, type: 'reaction' }],
      io: [comment ? { id: comment.id, type: 'comment', data: contentId } : objectOf(content)],
      po: placesOf(content),
    },
    path: comment ? commentPath(content, comment) : pathOf(content),
    quote: quoteOf(env.state, comment ?? content),
    isJoined: true,
  });
}

export function tellOfInvitation(env: Env, invitation: Invitation) {
  const { inviteeId = '' } = invitation;
  // It waits among the invitations all the same.
  if (env.state.members.get(inviteeId)?.privacy.invitationPrivacy === 'HIDE_NOTIFICATION') return;
  const { acts, ...news } = invitationNews(env.state, invitation, 'group_invitation_created');
  tell(env, inviteeId, { ...news, act: acts[0]! });
}

/** Who has asked to join hears that an administrator has let them in. */
export function tellOfApproval(env: Env, group: Group, memberId: string, actorId: string) {
  const { id, communityId, isCommunity } = group;
  tell(env, memberId, {
    type: 'group_join_request_manager_feedback',
    act: { id: randomUUID(), actorId },
    activity: { do: [{ id, type: 'group' }], po: [{ id, type: 'group' }] },
    path: `communities/${communityId}${isCommunity ? '' : `/groups/${id}`}`,
  });
}

/** Those who look after the groups in which something was reported. */
export function tellOfReport(env: Env, content: Content, comment: Comment | undefined, actorId: string) {
  const admins = new Set(content.groupIds.flatMap((id) => [...env.state.groups.get(id)!.admins]));
  const { id, parentId = '' } = comment ?? {};
  const target = content.type === 'ARTICLE' ? 'ARTICLE' : 'POST';
  const reported = `post_id=${content.id}&comment_id=${id}&parent_id=${parentId}&target=${target}`;
  for (const userId of admins) {
    tell(env, userId, {
      type: 'feed_content_report_create',
      act: { id: randomUUID(), actorId },
      activity: {
        do: [{ id: randomUUID(), type: 'report' }],
        io: [comment ? { id: comment.id, type: 'comment' } : objectOf(content)],
        po: placesOf(content),
      },
      path: comment ? `notifications/report-comment?${reported}` : pathOf(content),
      quote: quoteOf(env.state, comment ?? content),
      isJoined: true,
    });
  }
}

/** The questions about a content are written, or could not be: its author may have gone on to something else. */
export function tellOfQuiz(env: Env, content: Content, quizId: string, isDone: boolean) {
  const type = content.type.toLowerCase();
  tell(env, content.actorId, {
    type: isDone ? 'feed_quiz_generate_success' : 'feed_quiz_generate_fail',
    act: { id: randomUUID(), actorId: '' },
    activity: { do: [{ id: quizId, type: 'quiz' }], io: [objectOf(content)], po: placesOf(content) },
    path: `notifications/quiz?content_id=${content.id}&content_type=${type}&quiz_id=${quizId}`,
    quote: quoteOf(env.state, content),
  });
}

/** A reported content was hidden: its author hears of it, and those who have reported it. */
export function tellOfHiding(env: Env, content: Content, groupIds: string[]) {
  const { groups, reports } = env.state;
  const communities = new Map(groupIds.map((id) => [groups.get(id)!.communityId, groups.get(id)!]));
  const shared = {
    act: { id: randomUUID(), actorId: '' },
    activity: {
      do: [{ id: randomUUID(), type: 'report' }],
      io: [objectOf(content)],
      po: [...communities.values()].map(({ id, name }) => ({ id, type: 'group', data: { name } })),
    },
  };
  tell(env, content.actorId, { ...shared, type: 'feed_content_report_feedback', path: pathOf(content) });
  for (const key of reports.keys()) {
    const [userId = '', targetId] = key.split(' ');
    const path = 'notifications/report-action?id_noti={id}';
    if (targetId === content.id) tell(env, userId, { ...shared, type: 'feed_update_report_action', path });
  }
}
