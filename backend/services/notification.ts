import { randomUUID } from 'node:crypto';

import {
  type Call,
  answer,
  body,
  done,
  flag,
  languageOf,
  number,
  query,
  refuse,
  routes,
  signedIn,
} from '../http.ts';
import { verifyToken } from '../tokens.ts';
import type { Content } from '../world/contents.ts';
import { newsOf, type Notification, notificationsOf } from '../world/notifications.ts';

function listOf({ state }: Pick<Call['env'], 'state'>, userId: string) {
  const known = state.notifications.get(userId) ?? notificationsOf(state, userId);
  state.notifications.set(userId, known);
  return known;
}
const mine = (c: Call) => listOf(c.env, c.get('userId'));

/** Tells a member at once of a post that speaks to them. */
export function tellMentioned(env: Pick<Call['env'], 'state' | 'live'>, userId: string, content: Content) {
  const list = listOf(env, userId);
  const news = newsOf(env.state, content, true, randomUUID);
  list.unshift(news);
  const { texts, ...rest } = news;
  const { locale } = env.state.members.get(userId)!;
  env.live.notification({ action: 'attach', ...rest, ...texts[locale] }, userId);
}
const one = (c: Call, id: string) =>
  mine(c).find((notification) => notification.id === id) ?? refuse(404, 'notification.not_found');

export const notification = routes();

// Leaving the device counts also when the session has ended; a token ends its own member's pushes only.
notification.delete('/device-tokens/:id', async (c) => {
  const { deviceTokens } = c.env.state;
  const id = c.req.param('id');
  const token = c.req.header('authorization');
  if (token) {
    const { sub } = await verifyToken(c.env.state, 'id', token);
    if (deviceTokens.has(id) && deviceTokens.get(id)!.memberId !== sub) refuse(403, 'api.forbidden');
  }
  deviceTokens.delete(id);
  return done(c);
});

notification.use(signedIn);

notification.patch('/device-tokens', async (c) => {
  const { token, deviceId } = await body<{ token: string; deviceId: string }>(c);
  if (!token || !deviceId) return refuse(400, 'api.validation_error');
  c.env.state.deviceTokens.set(deviceId, { token, memberId: c.get('userId') });
  return done(c);
});

/** ALL, UNREAD or a notification's own flag. */
const fits = (item: Notification, wanted = 'ALL') =>
  wanted === 'ALL' || (wanted === 'UNREAD' ? !item.isRead : item.notificationFlag === wanted);

const record = (c: Call, { texts, ...rest }: Notification) => ({ ...rest, ...texts[languageOf(c)] });

notification.get('/feeds', (c) => {
  const all = mine(c);
  const list = all.filter((item) => fits(item, query(c, 'flag') || undefined));
  const after = query(c, 'idLt');
  const start = after ? list.findIndex(({ id }) => id === after) + 1 : 0;
  const shown = list.slice(start, start + number(c, 'limit', 20));
  const hasNext = start + shown.length < list.length;
  return answer(
    c,
    { list: shown.map((item) => record(c, item)) },
    {
      unseen: all.filter(({ isSeen }) => !isSeen).length,
      next: hasNext ? shown.at(-1)!.id : null,
      previous: start ? shown[0]?.id : null,
    },
  );
});
notification.get('/feeds/:id', (c) => answer(c, record(c, one(c, c.req.param('id')))));

notification.patch('/notifications/mark-read/:flag', (c) => {
  for (const item of mine(c)) if (fits(item, c.req.param('flag'))) item.isRead = item.isSeen = true;
  return done(c);
});
notification.patch('/notifications/mark-seen', (c) => {
  for (const item of mine(c)) item.isSeen = true;
  return done(c);
});
for (const [path, isRead] of [
  ['mark-read', true],
  ['mark-unread', false],
] as const) {
  notification.patch(`/notifications/:id/${path}`, (c) => {
    Object.assign(one(c, c.req.param('id') ?? ''), { isRead, ...(isRead && { isSeen: true }) });
    return done(c);
  });
}
notification.delete('/notifications/:id', (c) => {
  const list = mine(c);
  list.splice(list.indexOf(one(c, c.req.param('id'))), 1);
  return done(c);
});

interface Setting {
  name: string;
  enable?: boolean;
  child?: Setting[];
  channels?: { inApp?: boolean; push?: boolean };
}
const settingTexts: Record<string, { en: [string, string]; vi: [string, string] }> = {
  generic: {
    en: ['All notifications', 'Turn everything on or off.'],
    vi: ['Tất cả thông báo', 'Bật hoặc tắt toàn bộ.'],
  },
  comment: {
    en: ['Comments', 'When somebody comments on your contents.'],
    vi: ['Bình luận', 'Khi có người bình luận bài của bạn.'],
  },
  mention: {
    en: ['Mentions', 'When somebody mentions you.'],
    vi: ['Nhắc tên', 'Khi có người nhắc đến bạn.'],
  },
  reaction: {
    en: ['Reactions', 'When somebody reacts to your contents.'],
    vi: ['Bày tỏ cảm xúc', 'Khi có người thả cảm xúc cho bài của bạn.'],
  },
  email: { en: ['E-mails', 'A summary of what you missed.'], vi: ['Email', 'Tóm tắt những gì bạn bỏ lỡ.'] },
};

notification.get('/settings', (c) => {
  const held = c.env.state.notificationSettings.get(c.get('userId')) ?? {};
  return answer(
    c,
    Object.entries(settingTexts).map(([name, texts]) => {
      const [title, subtitle] = texts[languageOf(c)];
      const { enable = true, channels } = held[name] ?? {};
      return { name, title, subtitle, enable, child: [], channels: { inApp: true, push: true, ...channels } };
    }),
  );
});
notification.patch('/settings', async (c) => {
  const sent = await body<Setting | Setting[]>(c);
  const { notificationSettings } = c.env.state;
  const held = notificationSettings.get(c.get('userId')) ?? {};
  for (const { name, enable, channels } of [sent].flat() as Setting[]) {
    if (!Object.hasOwn(settingTexts, name)) refuse(400, 'api.validation_error');
    const known = held[name];
    held[name] = { enable: enable ?? known?.enable ?? true, channels: { ...known?.channels, ...channels } };
  }
  notificationSettings.set(c.get('userId'), held);
  return done(c);
});

/** Whether a member hears of one content or group. */
notification.get('/settings/specific/:id', (c) =>
  answer(c, { enable: !c.env.state.muted.has(`${c.get('userId')} ${c.req.param('id')}`) }),
);
notification.put('/settings/specific/:id', async (c) => {
  const { enable = flag(c, 'enable') } = await body<{ enable: boolean }>(c);
  const key = `${c.get('userId')} ${c.req.param('id')}`;
  if (enable) c.env.state.muted.delete(key);
  else c.env.state.muted.add(key);
  return done(c, enable ? 'notification.on' : 'notification.off');
});
