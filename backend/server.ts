// The platform, small and on this machine: all services, pictures and sockets on one loopback port.
import { once } from 'node:events';
import type { Server } from 'node:http';
import type { AddressInfo } from 'node:net';

import { createAdaptorServer, type HttpBindings } from '@hono/node-server';
import { cors } from 'hono/cors';

import { lazyChain } from './chain/open.ts';
import { Faults } from './faults.ts';
import { Refusal, refused, routes } from './http.ts';
import { dated, faulty, logged, snakeCase } from './middleware.ts';
import { auth } from './services/auth.ts';
import { chain } from './services/chain.ts';
import { chat } from './services/chat.ts';
import { content } from './services/content.ts';
import { react } from './services/content/reactions.ts';
import { control } from './services/control.ts';
import { editor } from './services/editor.ts';
import { group } from './services/group.ts';
import { luckyWheel } from './services/luckyWheel.ts';
import { mission } from './services/mission.ts';
import { notification } from './services/notification.ts';
import { outbox } from './services/outbox.ts';
import { names, pictures } from './services/pictures.ts';
import { status } from './services/status.ts';
import { identityStorage, storage, uploaded, uploads } from './services/uploads.ts';
import { user } from './services/user.ts';
import { wallet } from './services/wallet.ts';
import { chatPath, openSockets } from './sockets.ts';
import { newState, type StateOptions } from './state.ts';

const app = routes()
  .route('/_control', control) // before CORS: for scripts, not for pages
  .route('/', outbox)
  .route('/article/webview', editor)
  .route('/lucky-wheel', luckyWheel)
  .use(
    cors({ origin: (origin) => origin, credentials: true, maxAge: 600, exposeHeaders: ['date'] }),
    logged,
    dated,
  )
  .use('/:version/:service{auth|user|group|mission|notification|upload}/*', snakeCase)
  .use('/v4/users/*', snakeCase)
  .use(faulty)
  .route('/v1/auth', auth)
  .route('/v1/user', user)
  .route('/v1/group', group)
  .route('/v1/content', content)
  .route('/v1/mission', mission)
  .route('/v1/upload', uploads)
  .route('/v1/wallet', wallet)
  .route('/chain', chain)
  .route('/v3/notification', notification)
  .route('/v4/users', chat)
  .route('/upload', storage)
  .route('/ekyc', identityStorage)
  .route('/uploads', uploaded)
  .route('/pictures', pictures)
  .route('/nfts', names)
  .route('/', status)
  .notFound((c) => c.json({ code: 'route.not_found' }, 404))
  .onError((error, c) => {
    if (error instanceof Refusal) return refused(error, c);
    if (c.env.incoming.destroyed) return c.body(null, 400); // an upload that its sender has cut off
    console.error(error);
    return c.json({ code: 'internal' }, 500);
  });

export interface StartOptions extends Partial<StateOptions> {
  /** 0 takes a free one. */
  port?: number;
  /** This machine's name in its network, whose phones then reach the backend. Without it nobody else does. */
  host?: string;
}

export async function start({ port = 0, host, ...options }: StartOptions = {}) {
  const faults = new Faults(app.routes);
  const respond = (request: Request, node: HttpBindings) =>
    app.fetch(request, { ...node, state, faults, live, chain: localChain, url: state.url });
  const server = createAdaptorServer({ fetch: respond as never, overrideGlobalObjects: false }) as Server;
  await once(server.listen(port, host ? undefined : '127.0.0.1'), 'listening');
  const url = options.url ?? `http://${host ?? '127.0.0.1'}:${(server.address() as AddressInfo).port}`;
  const state = newState({ ...options, url });
  const { live, close } = openSockets(server, state);
  const localChain = lazyChain({ state, live });
  return {
    url,
    state,
    faults,
    live,
    /** Starts with the first request for it. `chain.faults` says what goes wrong with payments. */
    chain: localChain,
    /** Another member reacts, and everyone who is connected hears of it. */
    react: (reaction: Parameters<typeof react>[1]) => react({ state, live }, reaction),
    stop: async () => {
      await Promise.all([close(), localChain.close()]);
    },
    env: settingsFor(url),
  };
}
export type Backend = Awaited<ReturnType<typeof start>>;

/** The build settings that point the app to this backend. */
const settingsFor = (url: string) => ({
  ORVE_API: url,
  AUTH_API: url,
  ORVE_CHAT_API: url,
  ORVE_CHAT_SOCKET: `${url.replace('http', 'ws')}${chatPath}`,
  EKYC_UPLOAD: `${url}/ekyc`,
  MAINTENANCE_URL: `${url}/maintenance`,
  FEATURE_FLAG_API: url,
  CHAIN_RPC_URL: `${url}/chain/node`,
  PRICE_TICKER_URL: `${url}/chain`,
  ARTICLE_EDITOR_URL: `${url}/article/webview/v1`,
  LUCKY_WHEEL_URL: `${url}/lucky-wheel/mobile?isWebview=true`,
});
