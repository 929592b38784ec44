import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';

import { startBackend } from '../../test/backend';
import { startService } from '../../test/service';
import { isRefusal } from '../utils/isRefusal';
import { endMemberSession } from './memberSession';
import { apiPorts, type Session, type Tokens } from './ports';
import { apiProviders } from './providers';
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
      authenticate('refresh-session', { refreshToken: session?.refreshToken }).catch((failure) => {
        if (isRefusal(failure)) return undefined;
        throw failure;
      }),
    ),
    storeTokens: (tokens: Tokens) => {
      session = { ...session!, ...tokens };
    },
    announceSessionExpire: spy(),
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

  it.each([
    ['is down', { status: 503, code: 'internal' }],
    ['is maintained', { status: 400, code: 'api.is_under_maintenance' }],
    ['does not answer', { drop: true }],
    ['asks for patience', { status: 429, code: 'api.too_many_requests' }],
  ] as const)('lives on while the service %s, and the request goes out afterwards', async (_, fault) => {
    await expireTokens();
    backend.faults.set('POST /v1/auth/public/refresh-session', fault);
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const answered = vi.fn<(answer: unknown) => void>();
    void withHttpRequestPromise(profile).then(answered);
    const timePasses = (check: () => void) =>
      vi.waitFor(async () => {
        await vi.advanceTimersByTimeAsync(1000);
        check();
      });
    await timePasses(() => expect(vi.mocked(apiPorts.refreshSession).mock.calls.length).toBeGreaterThan(4));
    backend.faults.clear();
    await timePasses(() => expect(answered).toHaveBeenCalled());
    expect(answered).toHaveBeenCalledWith(expect.objectContaining({ code: 'api.ok' }));
    expect(apiPorts.announceSessionExpire).not.toHaveBeenCalled();
  });

  it('lets nobody wait for ever while the service is down', async () => {
    await expireTokens();
    const refreshSession = vi.fn<typeof apiPorts.refreshSession>().mockRejectedValue(new Error('no answer'));
    Object.assign(apiPorts, { refreshSession });
    vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
    const request = withHttpRequestPromise(profile);
    request.catch(() => undefined);
    await vi.waitFor(() => expect(refreshSession).toHaveBeenCalled());
    await vi.advanceTimersByTimeAsync(120_000);
    await expect(request).rejects.toMatchObject({ code: 0 });
    expect(apiPorts.announceSessionExpire).not.toHaveBeenCalled();
    session = undefined; // ends the attempts
    await vi.advanceTimersByTimeAsync(60_000);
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
    endMemberSession();
    await signIn('lan@example.com');
    const { idToken } = session!;
    await expect(request).rejects.toMatchObject({ code: 0 }); // as if no answer had come
    expect(session?.idToken).toBe(idToken);
    expect(backend.requests('/profile')).toHaveLength(1);
  });

  it('waits for the network, and asks it every five seconds', async () => {
    await expireTokens();
    vi.useFakeTimers({ toFake: ['setTimeout'] });
    const network = vi.spyOn(apiPorts, 'isOnline').mockReturnValue(false);
    const request = withHttpRequestPromise(profile);
    await vi.waitFor(() => expect(network).toHaveBeenCalledTimes(1));
    await vi.advanceTimersByTimeAsync(5000);
    expect(network).toHaveBeenCalledTimes(2);
    network.mockReturnValue(true);
    await vi.advanceTimersByTimeAsync(4000);
    expect(apiPorts.refreshSession).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(await request).toMatchObject({ code: 'api.ok' });
  });

  it('is no matter for a request without a token', async () => {
    const signedIn = session;
    session = undefined;
    await expect(
      withHttpRequestPromise(profile, { url: profile().url.replace('undefined', 'ann') }),
    ).rejects.toThrow('expired');
    session = signedIn;
    expect(apiPorts.refreshSession).not.toHaveBeenCalled();
  });

  it('has an identity check repeated as it was', async () => {
    const service = await startService();
    service.answerWith(401, { code: 'app.auth_token.expired' });
    await makeHttpRequest({
      provider: apiProviders.orveUserEkyc,
      method: 'post',
      url: service.url,
      data: { imageId: '1' },
      headers: { 'x-security-token': 'secure' },
      useRetry: true,
    });
    const [first, second] = service.received;
    expect(second!.headers).toMatchObject({
      'x-security-token': 'secure',
      'content-type': 'application/json',
      authorization: session?.idToken,
    });
    expect([first!.body, second!.body]).toEqual([{ image_id: '1' }, { image_id: '1' }]);
    service.stop();
  });

  it('stays as it is for requests that say so', async () => {
    await expireTokens();
    const refused = await makeHttpRequest(profile({ useRetry: false }));
    expect(refused).toMatchObject({ code: 'app.auth_token.expired' });
    expect(apiPorts.refreshSession).not.toHaveBeenCalled();
  });
});
