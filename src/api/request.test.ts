/*
 * Drives the request layer against a local service: a test sets the answer, sends a request, then
 * checks what the service received or what the caller got. `makeHttpRequest` returns an envelope
 * for failures such as a 502 or a lost connection, whereas `withHttpRequestPromise` and
 * `sendQuietly` reject. The ports to the rest of the app are replaced before each test and
 * restored after it, so that sign-out and the like can be observed.
 */
import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';

import { startService } from '../../test/service';
import { endMemberSession } from './memberSession';
import { apiPorts, type Session } from './ports';
import { apiProviders, type ApiProvider } from './providers';
import { makeHttpRequest, type RequestConfig, sendQuietly, withHttpRequestPromise } from './request';

let service: Awaited<ReturnType<typeof startService>>;
let url = '';
/**
 * A copy, because `Object.assign` below writes into `apiPorts` itself.
 */
const portsBefore = { ...apiPorts };
const spy = () => vi.fn<(...values: unknown[]) => void>();

beforeAll(async () => {
  service = await startService();
  ({ url } = service);
});
afterAll(() => service.stop());

beforeEach(() => {
  // New spies for each test keep the call counts apart; ports not named here stay as they were.
  Object.assign(apiPorts, {
    session: () => ({ userId: '1', idToken: 'stored', refreshToken: 'r' }),
    signOut: spy(),
    reloadPermissions: spy(),
    setMaintenance: spy(),
    showUpdateRequired: spy(),
  });
});
afterEach(() => {
  Object.assign(apiPorts, portsBefore);
});

describe('headers', () => {
  const own = { 'x-version-id': '2.1.0', 'x-lang': 'vi', Authorization: 'own' };
  // Arrives whatever the provider, so a row names only what differs; `expected` is spread last and
  // wins.
  const anyClient = { accept: expect.any(String), 'content-type': 'application/json' };
  const common = { accept: 'application/json', 'content-type': 'application/json', 'x-platform': 'IOS' };
  it.each<[string, ApiProvider, object]>([
    ['own services', apiProviders.orve, { ...common, 'x-lang': 'vi', authorization: 'stored' }],
    ['the storage', apiProviders.orveUploadS3, { ...common, 'x-lang': 'vi', authorization: 'own' }],
    ['the maintenance page', apiProviders.orveMaintenance, { 'x-lang': 'vi', authorization: 'own' }],
    ['the wallet service', apiProviders.orveWallet, { 'x-lang': 'vi', authorization: 'stored' }],
  ])('go to %s', async (_, provider, expected) => {
    service.answerWith(200, { code: 'api.ok' });
    await makeHttpRequest({ provider, method: 'post', url, data: {}, headers: own });
    const sent = service.received[0]!.headers;
    const names = [...Object.keys(common), 'x-lang', 'authorization'];
    // Compares only these names, but exactly: an `x-platform` sent to the wallet service would
    // fail, while the client's other headers don't matter.
    const ofInterest = Object.entries(sent).filter(([name]) => names.includes(name));
    expect(Object.fromEntries(ofInterest)).toEqual({ ...anyClient, ...expected });
    expect(sent['x-version-id']).toBe('2.1.0');
  });

  it('carry a token that is not stored yet, and leave out what has no value', async () => {
    service.answerWith(200, {});
    const headers = { Authorization: 'new', 'x-version-id': undefined };
    // The `true` lets the caller's own token go out, where the table above has `orve` replace it
    // with the stored one.
    await makeHttpRequest({ provider: apiProviders.orveUser, url, headers }, true);
    expect(service.received[0]!.headers).toMatchObject({ authorization: 'new', 'x-lang': 'en' });
    expect(service.received[0]!.headers).not.toHaveProperty('x-version-id');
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
    service.answerWith(200, {});
    await send();
    await send({ useCamelCase: true });
    const [snake, camel] = service.received;
    // An array becomes one `ids[]` pair per element. The `&` in `a&b` has to be escaped, or it
    // would begin another pair.
    expect([...snake!.url.searchParams]).toEqual([
      ['group_id', '1'],
      ['ids[]', 'a&b'],
      ['ids[]', 'c'],
    ]);
    expect(snake!.url.search).not.toMatch(/[[\]]/); // iOS refuses bare brackets
    // Renaming reaches objects inside arrays but leaves values alone: `G_1` stays.
    expect(snake!.body).toEqual({ is_important: true, audience: [{ group_ids: ['G_1'] }] });
    expect(camel!.url.searchParams.get('groupId')).toBe('1');
    expect(camel!.body).toEqual(request.data);
  });

  it('come back as the app writes them, but for those that are values', async () => {
    const id = '0f1e2d3c-4b5a-4978-8695-a4b3c2d1e0f9';
    // The keys below `reactions_count`, the uuid and the name in capitals are data and must
    // survive. Renaming still goes on beneath the last two, so `top_1` becomes `top1`.
    const body = {
      data: {
        created_at: 1,
        reactions_count: [{ react_thumbs_up: 3 }],
        [id]: { own_reactions: [] },
        WAITING_SCHEDULE: { top_1: 2 },
      },
    };
    service.answerWith(200, body);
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
    // Written as text because `__proto__` in an object literal sets the prototype and would never
    // be serialised. Once parsed it is an ordinary key, and copying it by plain assignment would
    // make `isAdmin` readable through the prototype.
    service.answerWith(200, '{"data":{"__proto__":{"is_admin":true}}}');
    expect(await send()).not.toHaveProperty('data.data.isAdmin');
    service.answerWith(200, '{"created_at":1}', 'text/plain');
    expect(await send()).toMatchObject({ data: '{"created_at":1}' });
  });
});

describe('an outcome', () => {
  // Handed over uncalled to `withHttpRequestPromise`, which takes the arguments after it; the
  // other functions get its result.
  const endpoint = (extra: Partial<RequestConfig> = {}) => ({
    provider: apiProviders.orve,
    url,
    useRetry: true,
    ...extra,
  });
  const bare = { responseWithoutCode: true };

  // At status 200 either a good code or data is enough: an empty array counts as data, 0 does not.
  // An error status rejects even when there is data.
  it.each<[string, number, unknown, Partial<RequestConfig>, boolean]>([
    ['with data', 200, { code: 'odd', data: [] }, {}, true],
    ['that is only good', 200, { code: 'api.ok', data: null }, {}, true],
    ['with neither', 200, { code: 'odd', data: 0 }, {}, false],
    ['without envelope', 200, { reports: [] }, bare, true],
    ['that is a page of the network’s own', 200, '<html>Sign in</html>', bare, false],
    ['with an error status', 400, { code: 'x', data: { a: 1 } }, {}, false],
    ['with an error status and no envelope', 503, { data: { a: 1 } }, bare, false],
  ])('%s resolves or rejects', async (_, status, body, extra, isGood) => {
    service.answerWith(status, body);
    // Keeps the two ways apart by key, so a request that resolves where it should reject can't
    // pass.
    const outcome = await withHttpRequestPromise(endpoint, extra).then(
      (resolved) => ({ resolved }),
      (rejected: unknown) => ({ rejected }),
    );
    // A refused 200 rejects with the response, the body under `data`; an error status rejects with
    // the fields of the body itself.
    const refusal = status === 200 ? { status, data: body } : body;
    expect(outcome).toMatchObject(isGood ? { resolved: body } : { rejected: refusal });
  });

  it('that is a page of the network’s own brings no empty list', async () => {
    service.answerWith(200, '<html>Sign in</html>', 'text/html');
    await expect(sendQuietly(endpoint())).rejects.toMatchObject({ data: '<html>Sign in</html>' });
  });

  it.each<[string, unknown, keyof typeof apiPorts, unknown[]]>([
    ['api.is_under_maintenance', { enable_maintenance: true }, 'setMaintenance', [true]],
    ['api.is_under_maintenance', undefined, 'setMaintenance', [false]],
    ['api.unsupported_version', undefined, 'showUpdateRequired', []],
    ['auth.session_time_out', undefined, 'signOut', []],
    ['auth.user.deletion_scheduled', undefined, 'signOut', []],
  ])('%s concerns the whole app', async (code, data, port, values) => {
    service.answerWith(401, { code, data });
    const refusal = { code };
    // With `useRetry` on, `recover` would take the 401 for an expired token and try a refresh
    // first.
    await expect(withHttpRequestPromise(endpoint, { useRetry: false })).rejects.toMatchObject(refusal);
    expect(apiPorts[port]).toHaveBeenCalledExactlyOnceWith(...values);
  });

  it('with tokens for an account that will be deleted signs nobody out', async () => {
    service.answerWith(401, { code: 'auth.user.deletion_scheduled', data: { access_token: 'a' } });
    // The same code without data signs out in the table above; here the tokens in the data prevent
    // it.
    await expect(withHttpRequestPromise(endpoint)).rejects.toMatchObject({ data: { accessToken: 'a' } });
    expect(apiPorts.signOut).not.toHaveBeenCalled();
  });

  it('without permission has the permissions reloaded', async () => {
    service.answerWith(403, { code: 'api.forbidden' });
    // Needs the `useRetry` of `endpoint`, since `recover` reloads permissions only for such
    // requests.
    await expect(withHttpRequestPromise(endpoint)).rejects.toMatchObject({ code: 'api.forbidden' });
    expect(apiPorts.reloadPermissions).toHaveBeenCalledTimes(1);
  });

  it.each([
    ['good', 200, { code: 'api.ok', data: ['of the former member'] }],
    ['a refusal that would sign out', 401, { code: 'auth.session_time_out' }],
  ])('that is %s reaches nobody but the member who asked', async (_, status, body) => {
    service.answerWith(status, body);
    // Not awaited yet, so that the session ends while the request is under way.
    const request = withHttpRequestPromise(endpoint, { useRetry: false });
    endMemberSession();
    apiPorts.session = () => ({ userId: '2', username: 'lan', idToken: 'new' }) as Session;
    // Compared as a whole, so nothing from the former member's answer can slip through; acting on
    // the refusal would sign out the new member.
    await expect(request).rejects.toEqual({ code: 0, data: null, hasLostSession: true });
    expect(apiPorts.signOut).not.toHaveBeenCalled();
  });

  it('is an envelope too when no answer comes, or nothing was sent', async () => {
    const unanswered = { code: 0, data: null };
    // The connection fails after a request was made, so `recover` finds a request without a
    // response and reports its status, 0.
    expect(await makeHttpRequest(endpoint({ url: 'http://127.0.0.1:1/' }))).toMatchObject(unanswered);
    const message = 'unexpected error: canceled';
    // Aborted beforehand, it never gets a request object, which is why the code is 600 and not 0.
    const canceled = await makeHttpRequest(endpoint({ signal: AbortSignal.abort() }));
    expect(canceled).toEqual({ code: 600, data: null, meta: { message } });
  });

  it('says something that a member understands when a proxy answers', async () => {
    service.answerWith(502, '<html>Bad gateway</html>', 'text/html');
    const meta = { message: expect.not.stringContaining('html') };
    // The body is text and holds no code, so the HTTP status stands in for it beside a general
    // message.
    expect(await makeHttpRequest(endpoint())).toMatchObject({ code: 502, meta });
  });
});
