// Passwords, second factors and the devices on which an account is signed in.
import { Secret, TOTP } from 'otpauth';

import { mailCode, spendCode } from '../../codes.ts';
import { answer, body, type Call, done, iso, number, query, refuse, routes, signedIn } from '../../http.ts';
import { checkPassword, hashPassword, isPassword } from '../../passwords.ts';
import type { Session } from '../../state.ts';
import { endSession, verifyToken } from '../../tokens.ts';
import type { TwoFactorMethod } from '../../world/people.ts';
import { accountOf, myAccount } from './people.ts';

export const security = routes();

security.post('/public/reset-password', (c) => {
  const account = accountOf(c.env.state, query(c, 'email')) ?? refuse(400, 'user.get.not_found');
  if (!account.isVerified) refuse(400, 'auth.user_email_not_verified');
  mailCode(c, account, 'resetPassword', 'auth.limit_attempts_exceed');
  return done(c);
});
security.post('/public/confirm-forgot-password', async (c) => {
  const { email, code, newPassword } = await body<{ email: string; code: string; newPassword: string }>(c);
  const account = accountOf(c.env.state, email) ?? refuse(400, 'user.get.not_found');
  if (!isPassword(newPassword)) return refuse(400, 'api.validation_error');
  spendCode(c, account, 'resetPassword', code, {
    mismatch: 'auth.confirmation_code.mismatch',
    expired: 'auth.confirmation_code.expired',
    exceeded: 'auth.limit_attempts_exceed',
  });
  account.password = hashPassword(newPassword);
  endSessions(c, account.profiles);
  return done(c);
});

security.use('/me/*', signedIn);
security.use('/two-factor/*', signedIn);
security.use('/device/*', signedIn);

security.post('/me/password', async (c) => {
  const { password } = await body<{ password: string }>(c);
  const account = myAccount(c);
  if (account.password) refuse(400, 'user.password_created');
  if (!isPassword(password)) return refuse(400, 'api.validation_error');
  account.password = hashPassword(password);
  return done(c, 'password.created');
});
security.put('/me/password', async (c) => {
  const sent = await body<Record<'accessToken' | 'currentPassword' | 'newPassword', string>>(c);
  const { sub } = await verifyToken(c.env.state, 'access', sent.accessToken);
  const account = myAccount(c);
  if (sub !== c.get('userId')) refuse(403, 'api.forbidden');
  const now = c.env.state.now();
  const failed = (c.env.state.failedPasswords.get(account.id) ?? []).filter((at) => at > now - 3_600_000);
  if (failed.length >= 5) refuse(400, 'auth.limit_attempts_exceed');
  if (!account.password || !checkPassword(sent.currentPassword, account.password)) {
    c.env.state.failedPasswords.set(account.id, [...failed, now]);
    refuse(400, 'auth.current_password_not_correct');
  }
  if (!isPassword(sent.newPassword)) return refuse(400, 'api.validation_error');
  account.password = hashPassword(sent.newPassword);
  endSessions(c, account.profiles, c.get('sessionId'));
  return done(c, 'password.changed');
});

const sessionsOf = (c: Call, profiles: string[]) =>
  [...c.env.state.sessions.values()].filter(({ memberId }) => profiles.includes(memberId));
function endSessions(c: Call, profiles: string[], except?: string) {
  for (const { id } of sessionsOf(c, profiles)) if (id !== except) endSession(c.env.state, id);
}

security.get('/two-factor', (c) =>
  answer(
    c,
    myAccount(c).twoFactor.map((type) => ({ type })),
  ),
);
const mailExceeded = 'auth.two_factor.email.resend_exceeded';
security.put('/two-factor/email/otp', (c) => {
  mailCode(c, myAccount(c), 'twoFactorEmail', mailExceeded);
  return done(c);
});
security.put('/two-factor/email/toggle', async (c) => {
  const { otp } = await body<{ otp: string }>(c);
  const account = myAccount(c);
  spendCode(c, account, 'twoFactorEmail', otp, {
    mismatch: 'auth.two_factor.email.setting_code_not_valid',
    expired: 'auth.two_factor.email.setting_code_expired',
  });
  toggle(c, 'EMAIL', !account.twoFactor.includes('EMAIL'));
  return done(c);
});
function toggle(c: Call, method: TwoFactorMethod, isOn: boolean) {
  const account = myAccount(c);
  account.twoFactor = account.twoFactor.filter((held) => held !== method);
  if (isOn) account.twoFactor.push(method);
}

const isFromApp = (c: Call, secret: string | undefined, otp: unknown) =>
  typeof otp === 'string' &&
  Boolean(secret) &&
  new TOTP({ secret }).validate({ token: otp, timestamp: c.env.state.now() }) !== null;

security.get('/two-factor/dedicated-app/secret/generate', (c) => {
  const account = myAccount(c);
  if (account.twoFactor.includes('DEDICATED_APP')) refuse(400, 'auth.two_factor.app.setting_cannot_create');
  const secret = new Secret({ size: 20 });
  const keyUri = new TOTP({ issuer: 'Talvimo', label: account.email, secret }).toString();
  c.env.state.offeredSecrets.set(account.id, secret.base32);
  return answer(c, { secret: secret.base32, keyUri });
});
security.post('/two-factor/dedicated-app', async (c) => {
  const { otp, secret } = await body<{ otp: string; secret: string }>(c);
  const account = myAccount(c);
  const offered = c.env.state.offeredSecrets.get(account.id);
  if (!offered || secret !== offered) refuse(400, 'auth.two_factor.app.setting_cannot_create');
  if (!isFromApp(c, offered, otp)) refuse(400, 'auth.two_factor.app.setting_code_not_valid');
  account.otpSecret = offered;
  toggle(c, 'DEDICATED_APP', true);
  return done(c);
});
security.put('/two-factor/dedicated-app/email-otp', (c) => {
  mailCode(c, myAccount(c), 'twoFactorApp', mailExceeded);
  return done(c);
});
security.delete('/two-factor/dedicated-app', async (c) => {
  const { otp } = await body<{ otp: string }>(c);
  const account = myAccount(c);
  if (!account.twoFactor.includes('DEDICATED_APP')) refuse(400, 'auth.two_factor.app.setting_cannot_delete');
  const wrong = 'auth.two_factor.app.setting_code_not_valid';
  if (!isFromApp(c, account.otpSecret, otp)) {
    spendCode(c, account, 'twoFactorApp', otp, { mismatch: wrong, expired: wrong });
  }
  account.otpSecret = undefined;
  toggle(c, 'DEDICATED_APP', false);
  return done(c);
});

const here = 'This machine';

/** One page of a list that goes on at a cursor. */
function page<Item extends { id: string }>(c: Call, list: Item[]) {
  const after = query(c, 'after');
  const start = after ? list.findIndex(({ id }) => id === after) + 1 : 0;
  const shown = list.slice(start, start + number(c, 'limit', 25));
  const next = start + shown.length < list.length ? shown.at(-1)!.id : null;
  return answer(c, shown, { cursors: { next, prev: start ? (shown[0]?.id ?? null) : null } });
}

const clientOf = ({ device }: Session) => ({
  application: device.application ?? 'QAV_GROUP',
  platform: device.platform ?? 'WEB',
  // Browsers are known by what they say of themselves, phones by their model.
  name: (device.platform === 'WEB' ? device.userAgent : device.deviceName) ?? '',
});

security.get('/device/login-logs', (c) => {
  const { profiles } = myAccount(c);
  const logins = c.env.state.logins.filter(({ memberId }) => profiles.includes(memberId)).toReversed();
  return page(
    c,
    logins.map((session) => ({
      id: session.id,
      createdAt: iso(session.createdAt),
      ...clientOf(session),
      ip: session.device.ip,
      location: session.device.location ?? here,
    })),
  );
});

/** The asking device comes first, and in it the asking session: the app knows them by their place. */
security.get('/device/me', (c) => {
  const mine = c.get('sessionId');
  const sessions = sessionsOf(c, myAccount(c).profiles).toSorted(
    (one, other) => Number(other.id === mine) - Number(one.id === mine) || other.lastSeenAt - one.lastSeenAt,
  );
  const devices = Map.groupBy(sessions, ({ device, id }) => device.deviceId ?? id);
  return page(
    c,
    [...devices].map(([deviceId, held]) => {
      const { application: _, ...client } = clientOf(held[0]!);
      return {
        id: deviceId,
        deviceId,
        ...client,
        sessions: held.map((session) => ({
          refreshTokenId: session.id,
          application: clientOf(session).application,
          location: session.device.location ?? here,
          issuedAt: iso(session.createdAt),
          updatedAt: iso(session.lastSeenAt),
        })),
      };
    }),
  );
});
security.put('/device/:id/force-logout', (c) => {
  const wanted = c.req.param('id');
  const held = sessionsOf(c, myAccount(c).profiles).filter(
    ({ device, id }) => (device.deviceId ?? id) === wanted,
  );
  if (!held.length) refuse(404, 'auth.device.not_found');
  for (const { id } of held) endSession(c.env.state, id);
  return done(c);
});
security.put('/device/session/:id/force-logout', (c) => {
  const held = sessionsOf(c, myAccount(c).profiles).find(({ id }) => id === c.req.param('id'));
  endSession(c.env.state, (held ?? refuse(404, 'auth.session.not_found')).id);
  return done(c);
});
