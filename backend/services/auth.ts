import { answer, body, type Call, done, refuse, routes } from '../http.ts';
import { checkPassword } from '../passwords.ts';
import type { Account } from '../state.ts';
import { type Device, endSession, issueTokens, useRefreshToken, verifyToken } from '../tokens.ts';

const accountOf = (c: Call, email = '') =>
  [...c.env.state.accounts.values()].find(
    (account) => account.email.toLowerCase() === email.trim().toLowerCase(),
  );

/** The answer to somebody who has proved who they are. */
async function enter(c: Call, account: Account, device?: Device) {
  if (account.deactivated) refuse(403, 'auth.user_deactivated');
  const tokens = await issueTokens(c.env.state, account.profiles[0]!, device);
  if (account.deletionAt) {
    const willDeletedAt = new Date(account.deletionAt).toISOString();
    refuse(401, 'auth.user.deletion_scheduled', { data: { ...tokens, willDeletedAt } });
  }
  return tokens;
}

export const auth = routes();

auth.post('/public/login', async (c) => {
  const { email, password, device } = await body<{ email: string; password: string; device: Device }>(c);
  const account = accountOf(c, email) ?? refuse(404, 'user.get.not_found');
  if (!account.password || !checkPassword(String(password), account.password)) {
    refuse(400, 'auth.user_password_not_correct');
  }
  if (!account.verified) refuse(400, 'auth.user_email_not_verified');
  return answer(c, await enter(c, account, device));
});

auth.post('/public/refresh-session', async (c) => {
  const { refreshToken } = await body<{ refreshToken: string }>(c);
  const { sub, sid } = await useRefreshToken(c.env.state, refreshToken);
  return answer(c, await issueTokens(c.env.state, sub, {}, sid));
});

// A session of its own from one that stays: the companion app keeps its refresh token.
auth.post('/public/new-session', async (c) => {
  const { refreshToken, device } = await body<{ refreshToken: string; device: Device }>(c);
  const { sub } = await verifyToken(c.env.state, 'refresh', refreshToken);
  return answer(c, await issueTokens(c.env.state, sub, device));
});

auth.post('/public/logout', async (c) => {
  const { refreshToken } = await body<{ refreshToken: string }>(c);
  const { sid } = await verifyToken(c.env.state, 'refresh', refreshToken);
  endSession(c.env.state, sid);
  return done(c);
});
