// For browser journeys and developers: the switches that a test in the process sets directly.
import { type Fault, type Switch, switches } from '../faults.ts';
import { answer, type Call, refuse, routes } from '../http.ts';
import type { ChainFaults } from '../chain/bundler.ts';
import { comeDue } from './content/publishing.ts';
import { react } from './content/reactions.ts';
import { endSession } from '../tokens.ts';

export const control = routes();

// A page of another site can't send JSON here unasked, and this part answers no preflight.
control.use(async (c, next) => {
  if (c.req.method !== 'GET' && !c.req.header('content-type')?.startsWith('application/json')) {
    refuse(415, 'control.json_only');
  }
  await next();
});

control.get('/faults', (c) => answer(c, c.env.faults.list()));
/** `{ "route": "GET /v1/content/*", "status": 503 }` or `{ "name": "maintenance", "times": 1 }` */
control.post('/faults', async (c) => {
  const { route, name, ...fault } = (await c.req.json()) as Fault & { route?: string; name?: Switch };
  if (name && Object.hasOwn(switches, name)) c.env.faults.turnOn(name, fault.times);
  else if (route) c.env.faults.set(route, fault);
  else refuse(400, 'control.no_route');
  return answer(c, c.env.faults.list());
});
/** `{ "revert": "Paused" }`, `{ "delay": 60000 }`, `{ "forget": true }`: what becomes of payments from now on. */
control.post('/chain', async (c) => {
  const { faults } = c.env.chain;
  for (const name of Object.keys(faults)) delete faults[name as keyof ChainFaults];
  return answer(c, Object.assign(faults, await c.req.json()));
});
control.delete('/faults', (c) => {
  c.env.faults.clear();
  return answer(c);
});

/** Token lifetimes, the maintenance window, the status of the picture storage ... */
control.post('/settings', async (c) => answer(c, Object.assign(c.env.state.settings, await c.req.json())));

control.post('/expire-tokens', (c) => {
  c.env.state.idTokensFrom = Date.now() + 1;
  return answer(c);
});
control.post('/end-sessions', (c) => {
  for (const sid of c.env.state.sessions.keys()) endSession(c.env.state, sid);
  return answer(c);
});

control.post('/event', async (c) => {
  const { kind, event, data, to } = (await c.req.json()) as Record<'kind' | 'event' | 'to', string> & {
    data: object;
  };
  if (kind === 'notification') c.env.live.notification(data, to);
  else if (kind === 'chat') c.env.live.chat(event, data, {}, to);
  else c.env.live.internalEvent(event, data, to);
  return answer(c, c.env.live.connected());
});

/** The member whose username is given, or anybody else who may read the content. */
function reader({ state }: Call['env'], contentId = '', username?: string) {
  const content = state.contents.get(contentId) ?? refuse(404, 'content.not_found');
  const members = [...state.groups.get(content.groupIds[0]!)!.members].map((id) => state.members.get(id)!);
  const found = username ? members.find((member) => member.username === username) : members.at(-1);
  return { content, member: found ?? refuse(404, 'user.get.not_found') };
}
/** `{ "contentId": "…", "reactionName": "react_fire", "username": "nguyen.thi.lan" }` */
control.post('/react', async (c) => {
  const { contentId, reactionName, username } = (await c.req.json()) as Record<string, string>;
  const { content, member } = reader(c.env, contentId, username);
  const reaction = { reactionName: reactionName ?? 'react_fire', targetId: content.id, actorId: member.id };
  return answer(c, react(c.env, reaction));
});
/** `{ "contentId": "…" }`: what waits for its time goes out now. With `"fails": true` its author has lost a group. */
control.post('/come-due', async (c) => {
  const { contentId = '', fails } = (await c.req.json()) as { contentId?: string; fails?: boolean };
  const content = c.env.state.contents.get(contentId) ?? refuse(404, 'content.not_found');
  c.set('userId', content.actorId);
  comeDue(c, content, fails ? [c.env.state.groups.get(content.groupIds[0]!)!] : undefined);
  return answer(c, { status: content.status });
});
/** Somebody gives for a content, as the wallet would tell once the gift has arrived. */
control.post('/donate', async (c) => {
  const { contentId } = (await c.req.json()) as Record<string, string>;
  const { content } = reader(c.env, contentId);
  content.donors++;
  const extra = { donorsCount: content.donors, donation: { contentId: content.id } };
  c.env.live.internalEvent('content.donation.success', extra);
  return answer(c, extra);
});

control.get('/requests', (c) =>
  answer(
    c,
    c.env.state.requests.map(({ headers: _, ...request }) => request),
  ),
);
