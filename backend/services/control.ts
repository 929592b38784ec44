// For browser journeys and developers: the switches that a test in the process sets directly.

import type { ChainFaults } from '../chain/bundler.ts';
import type { Release } from '../chain/ledger.ts';
import { mainProfile, type Redemption, walletOf } from '../chain/wallets.ts';
import { type Fault, type Switch, switches } from '../faults.ts';
import { answer, type Call, refuse, routes } from '../http.ts';
import { endSession } from '../tokens.ts';
import type { Holding } from '../world/holdings.ts';
import { comeDue } from './content/publishing.ts';
import { react } from './content/reactions.ts';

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
/** The wallet of the member whose username is given. Who had none has one from now on, with the key of seeded ones. */
async function walletFor(c: Call, username?: string) {
  const { state } = c.env;
  const member = [...state.members.values()].find((one) => one.username === username);
  if (!member) return refuse(404, 'user.get.not_found');
  mainProfile(state, member).hasWallet = true;
  return (await walletOf(state, member))!;
}
/** `{ "username": "nguyen.thi.lan", "tokens": 500, "nfts": { "ounft": ["lan"] } }`: gives a wallet, and something to hold. */
control.post('/wallet', async (c) => {
  const { username, ...holding } = (await c.req.json()) as { username: string } & Holding;
  const wallet = await walletFor(c, username);
  await (await c.env.chain.open()).give(wallet.smartAccountAddress, holding);
  return answer(c, { address: wallet.smartAccountAddress });
});
/** `{ "username": "uma.castell", "state": "confirmed_rate", "release": "due" }`: how far a redemption is. */
control.post('/redemption', async (c) => {
  const { username, state, release } = (await c.req.json()) as {
    username: string;
    state?: Redemption['state'];
    release?: Release;
  };
  const wallet = await walletFor(c, username);
  await (await c.env.chain.open()).setRedemption(wallet, state, release);
  return answer(c, wallet.redemption);
});
/** `{ "tokens": 20000 }`: somebody sells so many, or buys them when there is a minus, and the price follows. */
control.post('/trade', async (c) => {
  const { tokens } = (await c.req.json()) as { tokens: number };
  return answer(c, { price: await (await c.env.chain.open()).trade(tokens) });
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
control.get('/requests', (c) =>
  answer(
    c,
    c.env.state.requests.map(({ headers: _, ...request }) => request),
  ),
);
