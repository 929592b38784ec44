import { randomUUID } from 'node:crypto';

import { sign, verify } from 'hono/jwt';

import { refuse } from './refusal.ts';
import type { Device, State } from './state.ts';

interface Claims {
  aud: 'id' | 'access' | 'refresh';
  sub: string;
  /** The session: one sign-in on one device. */
  sid: string;
  jti: string;
  /** When it was made, in milliseconds, for `expireIdTokens`. */
  at: number;
  exp: number;
  [claim: string]: string | number;
}

/** The token set of a new or continued session. Each refresh token is good for one use. */
export async function issueTokens(
  state: State,
  memberId: string,
  device: Device = {},
  sid: string = randomUUID(),
  /** Another session of the device, which ends once this one is used. */
  replaces?: string,
) {
  const at = Date.now();
  const exp = (seconds: number) => Math.floor(at / 1000) + seconds;
  const make = (aud: Claims['aud'], seconds: number) =>
    sign(
      { aud, sub: memberId, sid, jti: randomUUID(), at, exp: exp(seconds) } satisfies Claims,
      state.secret,
    );
  const { idTokenSeconds, refreshTokenSeconds } = state.settings;
  const [idToken, accessToken, refreshToken] = await Promise.all([
    make('id', idTokenSeconds),
    make('access', idTokenSeconds),
    make('refresh', refreshTokenSeconds),
  ]);
  const known = state.sessions.get(sid);
  const session = {
    id: sid,
    memberId,
    device: known?.device ?? device,
    createdAt: known?.createdAt ?? state.now(),
    lastSeenAt: state.now(),
    replaces: replaces ?? known?.replaces,
  };
  state.sessions.set(sid, session);
  if (!known) state.logins.push(session);
  return {
    accessToken,
    idToken,
    refreshToken,
    username: state.members.get(memberId)?.username,
    idTokenExpiredAt: exp(idTokenSeconds),
  };
}

export async function verifyToken(state: State, aud: Claims['aud'], token = ''): Promise<Claims> {
  const claims = (await verify(token, state.secret, { alg: 'HS256', aud }).catch(() =>
    refuse(401, 'app.auth_token.expired'),
  )) as unknown as Claims;
  const ended = state.endedSessions.has(claims.sid) || !state.members.has(claims.sub);
  if (ended || (aud !== 'refresh' && claims.at < state.idTokensFrom)) refuse(401, 'app.auth_token.expired');
  const session = state.sessions.get(claims.sid);
  if (session?.replaces) endSession(state, session.replaces);
  delete session?.replaces;
  return claims;
}

/** Takes a refresh token out of use: each is good for one renewal. */
export async function spendRefreshToken(state: State, token?: string) {
  const claims = await verifyToken(state, 'refresh', token);
  if (state.usedRefreshTokens.has(claims.jti)) refuse(401, 'auth.oath.invalid_token');
  state.usedRefreshTokens.add(claims.jti);
  return claims;
}

export function endSession(state: State, sid: string) {
  state.sessions.delete(sid);
  state.endedSessions.add(sid);
}
