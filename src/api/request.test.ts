import { createServer, type IncomingHttpHeaders } from 'node:http';
import type { AddressInfo } from 'node:net';
import { json } from 'node:stream/consumers';

import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { apiPorts, type Session, type Tokens } from './ports';
import { apiProviders, type ApiProvider } from './providers';
import { makeHttpRequest, type RequestConfig, withHttpRequestPromise } from './request';

let backend: Awaited<ReturnType<typeof startBackend>>;
let session: Session | undefined;
const portsBefore = { ...apiPorts };

const profile = (extra: Partial<RequestConfig> = {}): RequestConfig<{ username: string }> => ({
  provider: apiProviders.orveUser,
  url: `${apiProviders.orveUser.url}users/${session?.username}/profile`,
  useRetry: true,
  ...(extra as object),
});

const authenticate = async (path: string, data: object) => {
  const { data: answer } = await withHttpRequestPromise(
    (): RequestConfig<Omit<Tokens, 'expiration'> & { username: string; idTokenExpiredAt: number }> => ({
      provider: apiProviders.orveAuth,
      method: 'post',
      url: `${apiProviders.orveAuth.url}public/${path}`,
      data,
    }),
  );
  return { ...answer, expiration: answer.idTokenExpiredAt };
};

const spy = () => vi.fn<(...values: unknown[]) => void>();

const signIn = async (email = 'ann@example.com') => {
  const tokens = await authenticate('login', { email, password: 'Welcome-1' });
  session = { ...tokens, userId: tokens.username };
};

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.stop());

beforeEach(async () => {
  Object.assign(apiPorts, {
    session: () => session,
    refreshSession: vi.fn<typeof apiPorts.refreshSession>(() =>
      authenticate('refresh-session', { refreshToken: session?.refreshToken }).catch(() => undefined),
    ),
    storeTokens: (tokens: Tokens) => {
      session = { ...session!, ...tokens };
    },
    announceSessionExpire: spy(),
    signOut: spy(),
    reloadPermissions: spy(),
    setMaintenance: spy(),
    showUpdateRequired: spy(),
  });
  session = undefined;
  await signIn();
  backend.state.requests.length = 0;
});
afterEach(() => {
  Object.assign(apiPorts, portsBefore);
  backend.faults.clear();
});

const expireTokens = () => {
  backend.state.idTokensFrom = Date.now() + 1;
  return new Promise((resolve) => setTimeout(resolve, 3));
};

describe('an expired session', () => {
  it('is refreshed once for twenty requests, which all get their answer', async () => {
    await expireTokens();
    const answers = await Promise.all(Array.from({ length: 20 }, () => withHttpRequestPromise(profile)));
    expect(answers.map(({ data }) => data.username)).toEqual(Array(20).fill(session?.username));
    expect(apiPorts.refreshSession).toHaveBeenCalledTimes(1);
  });

  it('ends with the alert when three attempts bring nothing, and the requests fail', async () => {
    await expireTokens();
    backend.faults.set('POST /v1/auth/public/refresh-session', { status: 401 });
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const requests = Promise.allSettled([withHttpRequestPromise(profile), withHttpRequestPromise(profile)]);
    await vi.waitFor(async () => {
      await vi.advanceTimersByTimeAsync(500);
      expect(apiPorts.announceSessionExpire).toHaveBeenCalled();
    });
    vi.useRealTimers();
    expect((await requests).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
    expect(apiPorts.refreshSession).toHaveBeenCalledTimes(3);
    expect(apiPorts.announceSessionExpire).toHaveBeenCalledTimes(1);
  });

  it('is given up when a fresh token is refused too', async () => {
    backend.faults.set('GET /v1/user/users/:id/profile', { status: 401, code: 'app.auth_token.expired' });
    await expect(withHttpRequestPromise(profile)).rejects.toMatchObject({ code: 'app.auth_token.expired' });
    expect(apiPorts.refreshSession).toHaveBeenCalledTimes(1);
    expect(backend.requests('/profile')).toHaveLength(2);
  });

  it('does not give its tokens or its requests to the member who signs in meanwhile', async () => {
    await expireTokens();
    backend.faults.set('POST /v1/auth/public/refresh-session', { delay: 100 });
    const request = withHttpRequestPromise(profile);
    request.catch(() => undefined);
    await vi.waitFor(() => expect(apiPorts.refreshSession).toHaveBeenCalled());
    await signIn('lan@example.com');
    const { idToken } = session!;
    await expect(request).rejects.toThrow('session has expired');
    expect(session?.idToken).toBe(idToken);
    expect(backend.requests('/profile')).toHaveLength(1);
  });

  it('stays as it is for requests that say so', async () => {
    await expireTokens();
    const refused = await makeHttpRequest(profile({ useRetry: false }));
    expect(refused).toMatchObject({ code: 'app.auth_token.expired' });
    expect(apiPorts.refreshSession).not.toHaveBeenCalled();
  });
});

interface Received {
  url: URL;
  headers: IncomingHttpHeaders;
  body: unknown;
}

/** A service that answers to everything what the test has set. */
let answer = { status: 200, contentType: '', body: '' };
let received: Received[] = [];
const service = createServer((request, response) => {
  void json(request)
    .catch(() => undefined)
    .then((body) => {
      received.push({ url: new URL(request.url!, url), headers: request.headers, body });
      response.writeHead(answer.status, {
        'content-type': answer.contentType,
        'access-control-allow-origin': '*',
      });
      response.end(answer.body);
    });
});
let url = '';
beforeAll(async () => {
  await new Promise<void>((listening) => {
    service.listen(0, '127.0.0.1', listening);
  });
  url = `http://127.0.0.1:${(service.address() as AddressInfo).port}/`;
});
afterAll(() => service.close());

const answerWith = (status: number, body: unknown, contentType = 'application/json; charset=utf-8') => {
  received = [];
  answer = { status, contentType, body: typeof body === 'string' ? body : JSON.stringify(body) };
};

describe('headers', () => {
  const own = { 'x-version-id': '2.1.0', 'x-lang': 'vi', Authorization: 'own' };
  const anyClient = { accept: expect.any(String), 'content-type': 'application/json' };
  const common = { accept: 'application/json', 'content-type': 'application/json', 'x-platform': 'IOS' };
  it.each<[string, ApiProvider, object]>([
    ['own services', apiProviders.orve, { ...common, 'x-lang': 'vi', authorization: 'stored' }],
    ['the storage', apiProviders.orveUploadS3, { ...common, 'x-lang': 'vi', authorization: 'own' }],
    ['the maintenance page', apiProviders.orveMaintenance, { 'x-lang': 'vi', authorization: 'own' }],
    ['the wallet service', apiProviders.orveWallet, { 'x-lang': 'vi', authorization: 'stored' }],
  ])('go to %s', async (_, provider, expected) => {
    session = { ...session!, idToken: 'stored' };
    answerWith(200, { code: 'api.ok' });
    await makeHttpRequest({ provider, method: 'post', url, data: {}, headers: own });
    const sent = received[0]!.headers;
    const names = [...Object.keys(common), 'x-lang', 'authorization'];
    const ofInterest = Object.entries(sent).filter(([name]) => names.includes(name));
    expect(Object.fromEntries(ofInterest)).toEqual({ ...anyClient, ...expected });
    expect(sent['x-version-id']).toBe('2.1.0');
  });

  it('carry a token that is not stored yet, and leave out what has no value', async () => {
    answerWith(200, {});
    const headers = { Authorization: 'new', 'x-version-id': undefined };
    await makeHttpRequest({ provider: apiProviders.orveUser, url, headers }, true);
    expect(received[0]!.headers).toMatchObject({ authorization: 'new', 'x-lang': 'en' });
    expect(received[0]!.headers).not.toHaveProperty('x-version-id');
  });
});

describe('keys', () => {
  const request = {
    provider: apiProviders.orve,
    method: 'post',
    params: { groupId: 1, ids: ['a&b', 'c'] },
    data: { isImportant: true, audience: [{ groupIds: ['G_1'] }] },
  } as const;
  const send = (extra?: Partial<RequestConfig>) => makeHttpRequest({ ...request, url, ...extra });

  it('go out as the service writes them', async () => {
    answerWith(200, {});
    await send();
    await send({ useCamelCase: true });
    const [snake, camel] = received as [Received, Received];
    expect([...snake.url.searchParams]).toEqual([
      ['group_id', '1'],
      ['ids[]', 'a&b'],
      ['ids[]', 'c'],
    ]);
    expect(snake.url.search).not.toMatch(/[[\]]/); // iOS refuses bare brackets
    expect(snake.body).toEqual({ is_important: true, audience: [{ group_ids: ['G_1'] }] });
    expect(camel.url.searchParams.get('groupId')).toBe('1');
    expect(camel.body).toEqual(request.data);
  });

  it('come back as the app writes them, but for those that are values', async () => {
    const id = '0f1e2d3c-4b5a-4978-8695-a4b3c2d1e0f9';
    const body = {
      data: {
        created_at: 1,
        reactions_count: [{ react_thumbs_up: 3 }],
        [id]: { own_reactions: [] },
        WAITING_SCHEDULE: { top_1: 2 },
      },
    };
    answerWith(200, body);
    expect(await send()).toMatchObject({
      status: 200,
      data: {
        data: {
          createdAt: 1,
          reactionsCount: [{ react_thumbs_up: 3 }],
          [id]: { ownReactions: [] },
          WAITING_SCHEDULE: { top1: 2 },
        },
      },
    });
    answerWith(200, '{"created_at":1}', 'text/plain');
    expect(await send()).toMatchObject({ data: '{"created_at":1}' });
  });
});

describe('an outcome', () => {
  const endpoint = (extra: Partial<RequestConfig> = {}) => ({
    provider: apiProviders.orve,
    url,
    useRetry: true,
    ...extra,
  });
  const bare = { responseWithoutCode: true };

  it.each<[string, number, unknown, Partial<RequestConfig>, boolean]>([
    ['with data', 200, { code: 'odd', data: [] }, {}, true],
    ['that is only good', 200, { code: 'api.ok', data: null }, {}, true],
    ['with neither', 200, { code: 'odd', data: 0 }, {}, false],
    ['without envelope', 200, { reports: [] }, bare, true],
    ['with an error status', 400, { code: 'x', data: { a: 1 } }, {}, false],
    ['with an error status and no envelope', 503, { data: { a: 1 } }, bare, false],
  ])('%s resolves or rejects', async (_, status, body, extra, isGood) => {
    answerWith(status, body);
    const outcome = await withHttpRequestPromise(endpoint, extra).then(
      (resolved) => ({ resolved }),
      (rejected: unknown) => ({ rejected }),
    );
    const refusal = status === 200 ? { status, data: body } : body;
    expect(outcome).toMatchObject(isGood ? { resolved: body } : { rejected: refusal });
  });

  it.each<[string, unknown, keyof typeof apiPorts, unknown[]]>([
    ['api.is_under_maintenance', { enable_maintenance: true }, 'setMaintenance', [true]],
    ['api.is_under_maintenance', undefined, 'setMaintenance', [false]],
    ['api.unsupported_version', undefined, 'showUpdateRequired', []],
    ['auth.session_time_out', undefined, 'signOut', []],
    ['auth.user.deletion_scheduled', undefined, 'signOut', []],
  ])('%s concerns the whole app', async (code, data, port, values) => {
    answerWith(401, { code, data });
    const refusal = { code };
    await expect(withHttpRequestPromise(endpoint, { useRetry: false })).rejects.toMatchObject(refusal);
    expect(apiPorts[port]).toHaveBeenCalledExactlyOnceWith(...values);
  });

  it('with tokens for an account that will be deleted signs nobody out', async () => {
    answerWith(401, { code: 'auth.user.deletion_scheduled', data: { access_token: 'a' } });
    await expect(withHttpRequestPromise(endpoint)).rejects.toMatchObject({ data: { accessToken: 'a' } });
    expect(apiPorts.signOut).not.toHaveBeenCalled();
  });

  it('without permission has the permissions reloaded', async () => {
    answerWith(403, { code: 'api.forbidden' });
    await expect(withHttpRequestPromise(endpoint)).rejects.toMatchObject({ code: 'api.forbidden' });
    expect(apiPorts.reloadPermissions).toHaveBeenCalledTimes(1);
  });

  it('is an envelope too when no answer comes, or nothing was sent', async () => {
    backend.faults.set('GET /v1/user/users/:id/profile', { silent: true });
    expect(await makeHttpRequest(profile({ timeout: 50 }))).toMatchObject({ code: 0, data: null });
    backend.faults.set('GET /v1/user/users/:id/profile', { drop: true });
    expect(await makeHttpRequest(profile())).toMatchObject({ code: 0 });
    const message = 'unexpected error: canceled';
    const canceled = await makeHttpRequest(profile({ signal: AbortSignal.abort() }));
    expect(canceled).toEqual({ code: 600, data: null, meta: { message } });
  });

  it('says something that a member understands when a proxy answers', async () => {
    answerWith(502, '<html>Bad gateway</html>', 'text/html');
    const meta = { message: expect.not.stringContaining('html') };
    expect(await makeHttpRequest(endpoint())).toMatchObject({ code: 502, meta });
  });
});
