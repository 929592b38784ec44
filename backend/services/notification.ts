/*
 * Keeps push tokens per device and serves a member's notifications as a paged feed, with single
 * records, read and seen marks, and removal. A feed request takes the member's list, drops what
 * the cursor has passed, keeps what fits the flag, cuts a page and turns each item into a record.
 * Marks are set directly on the items that listOf returns, with no further step to save them. The
 * handlers that work on a member's own list rely on the userId in the context.
 */
import {
  type Call,
  answer,
  body,
  done,
  languageOf,
  number,
  query,
  refuse,
  routes,
  signedIn,
} from '../http.ts';
import { verifyToken } from '../tokens.ts';
import { flagOf, type Notification, notificationRecord } from '../world/notificationRecords.ts';
import { listOf } from './news.ts';
import { notificationSettings } from './notificationSettings.ts';

const mine = (c: Call) => listOf(c.env.state, c.get('userId'));
const one = (c: Call, id: string) =>
  mine(c).find((notification) => notification.id === id) ?? refuse(404, 'notification.not_found');

/** Who has not heard of the latest act yet changes nothing about it. */
const isLatest = (c: Call, { transactionId }: Notification) =>
  [undefined, '', transactionId].includes(query(c, 'transactionId'));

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

// Hono runs middleware only for routes registered after it, so the removal of device tokens above
// stays outside this check, while everything below, the mounted settings included, stands behind
// it.
notification.use(signedIn);

notification.patch('/device-tokens', async (c) => {
  const { token, deviceId } = await body<{ token: string; deviceId: string }>(c);
  if (!token || !deviceId) return refuse(400, 'api.validation_error');
  c.env.state.deviceTokens.set(deviceId, { token, memberId: c.get('userId') });
  return done(c);
});

/** ALL, UNREAD or a notification's own flag. */
const fits = (item: Notification, wanted = 'ALL') =>
  wanted === 'ALL' || (wanted === 'UNREAD' ? !item.isRead : flagOf(item) === wanted);

const record = (c: Call, item: Notification) => notificationRecord(c.env.state, item, languageOf(c));

const cursorOf = ({ updatedAt, id }: Notification) => `${updatedAt}_${id}`;
/** What lies behind a cursor, also when its notification was read, removed or has come to the top since. */
function behind(list: Notification[], cursor = '') {
  if (!cursor) return list;
  const at = list.findIndex((item) => cursorOf(item) === cursor);
  // With the cursor 1700_a and no such item left, parseInt stops at the underscore and gives 1700,
  // so items with a smaller updatedAt remain. Both branches make the same cut only in a list that
  // runs from newest to oldest.
  return at < 0 ? list.filter(({ updatedAt }) => updatedAt < parseInt(cursor, 10)) : list.slice(at + 1);
}
notification.get('/feeds', (c) => {
  const all = mine(c);
  const list = behind(all, query(c, 'idLt')).filter((item) => fits(item, query(c, 'flag') || undefined));
  const shown = list.slice(0, number(c, 'limit', 20));
  return answer(
    c,
    { list: shown.map((item) => record(c, item)) },
    {
      unseen: all.filter(({ isSeen }) => !isSeen).length,
      next: shown.length < list.length ? cursorOf(shown.at(-1)!) : null,
      previous: null,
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
    const item = one(c, c.req.param('id') ?? '');
    // Marking as unread spreads false, which adds no field, so isSeen stays as it was.
    if (isLatest(c, item)) Object.assign(item, { isRead, ...(isRead && { isSeen: true }) });
    return done(c);
  });
}
notification.delete('/notifications/:id', (c) => {
  const item = one(c, c.req.param('id'));
  // The splice changes the array that listOf returns, so that must be the stored list and not a
  // copy.
  if (isLatest(c, item)) mine(c).splice(mine(c).indexOf(item), 1);
  return done(c);
});

notification.route('/', notificationSettings);
