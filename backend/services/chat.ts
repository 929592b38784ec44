// What the chat tells of a member's own messages that were hidden. It answers without an envelope.
import { type Call, iso, query, refuse, routes, signedIn } from '../http.ts';
import { type HiddenMessage, hiddenMessages } from '../world/ownContents.ts';
import { shortProfile } from './user/records.ts';

export const chat = routes();
chat.use(signedIn);

const mine = (c: Call) => {
  const { state } = c.env;
  state.hiddenMessages ??= hiddenMessages(state.members, state.startedFrom);
  return state.hiddenMessages.filter(({ senderId }) => senderId === c.get('userId'));
};

const recordOf = (c: Call, { id, senderId, message, files, reasons, sentAt, hiddenAt }: HiddenMessage) => ({
  id,
  reportedMember: shortProfile(c, c.env.state.members.get(senderId)!),
  targetCreateAt: iso(sentAt),
  message,
  files,
  reasonStats: reasons.map((reasonType) => ({ reasonType, total: 1 })),
  processedAt: iso(hiddenAt),
});

chat.get('/me/reports', (c) => {
  const all = mine(c);
  const start = all.findIndex(({ id }) => id === query(c, 'before')) + 1;
  const shown = all.slice(start, start + (Number(query(c, 'perPage')) || 20));
  return c.json({
    reports: shown.map((message) => recordOf(c, message)),
    hasNextPage: start + shown.length < all.length,
    before: shown.at(-1)?.id ?? null,
  });
});
chat.get('/me/reports/:id', (c) => {
  const message = mine(c).find(({ id }) => id === c.req.param('id'));
  return message ? c.json(recordOf(c, message)) : refuse(404, 'report.not_found');
});
