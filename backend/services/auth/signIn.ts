import { randomUUID } from 'node:crypto';

import { TOTP } from 'otpauth';

import { hasCode, mailCode, mayMailCode, secondsToWait, spendCode } from '../../codes.ts';
import { answer, body, type Call, done, iso, languageOf, me, refuse, routes, signedIn } from '../../http.ts';
import { messageOf } from '../../messages.ts';
import { checkPassword } from '../../passwords.ts';
import type { Account, Device } from '../../state.ts';
import { endSession, issueTokens, spendRefreshToken, verifyToken } from '../../tokens.ts';
import { usernameOf } from '../../world/people.ts';
import { accountOf, addAccount, checkNames, invitationFor, type Referral } from './people.ts';

const minute = 60_000;
const mostTries = 5;

const seen = (c: Call, device?: Device): Device => ({
  ...device,
  userAgent: c.req.header('user-agent'),
  ip: c.env.incoming.socket.remoteAddress,
});

type Tokens = Awaited<ReturnType<typeof issueTokens>>;
/** Where a refused sign-in has its tokens: they lie deeper when another provider's account was used. */
const plain = (tokens: Tokens): object => tokens;
const ofProvider = (authentication: Tokens) => ({ authentication });

/** The tokens of somebody who has proved who they are. */
async function enter(c: Call, account: Account, device?: Device, placed = plain) {
  if (account.isDeactivated) refuse(400, 'auth.user_deactivated');
  const tokens = await issueTokens(c.env.state, account.profiles[0]!, seen(c, device));
  if (account.deletionAt) {
    const willDeletedAt = iso(account.deletionAt);
    refuse(401, 'auth.user.deletion_scheduled', { data: { ...placed(tokens), willDeletedAt } });
  }
  return tokens;
}

const isLocked = ({ state }: Call['env'], { id }: Account) =>
  (state.failedFactors.get(id) ?? []).filter((failedAt) => failedAt > state.now() - 60 * minute).length >=
  mostTries;

/** Goes on to the second factor where the account has one. */
async function enterOrAsk(c: Call, account: Account, device?: Device, placed = plain) {
  if (!account.twoFactor.length || account.isDeactivated) return enter(c, account, device, placed);
  const { state } = c.env;
  const text = (code: string) => messageOf(code, languageOf(c));
  const isMailed = account.twoFactor.includes('EMAIL');
  const [locked, mailed] = [isLocked(c.env, account), mayMailCode(c, account, 'signIn')];
  const isWaiting = hasCode(c, account, 'signIn') && secondsToWait(c, account, 'signIn');
  if (isMailed && !locked && mailed && !isWaiting) {
    mailCode(c, account, 'signIn', 'auth.two_factor.email.resend_exceeded');
  }
  const session = randomUUID();
  state.challenges.set(session, { accountId: account.id, device, expiresAt: state.now() + 15 * minute });
  return refuse(400, 'auth.two_factor.required', {
    data: {
      session,
      methods: account.twoFactor,
      resent: {
        isExceeded: isMailed && !mailed,
        message: isMailed && !mailed ? text('auth.two_factor.email.resend_exceeded') : '',
      },
      countdown: isMailed && mailed ? secondsToWait(c, account, 'signIn') : 0,
      login: { isExceeded: locked, message: locked ? text('auth.two_factor.login.attempt_exceeded') : '' },
    },
  });
}

export const signIn = routes();

interface Credentials {
  email: string;
  password: string;
  device: Device;
  referral: Partial<Referral>;
}
signIn.post('/public/login', async (c) => {
  const { email, password, device, referral } = await body<Credentials>(c);
  const account = accountOf(c.env.state, email) ?? refuse(400, 'user.get.not_found');
  if (!account.password || !checkPassword(password, account.password)) {
    refuse(400, 'auth.user_password_not_correct');
  }
  if (!account.isVerified) refuse(400, 'auth.user_email_not_verified');
  invitationFor(c.env.state, referral, account.email);
  return answer(c, await enterOrAsk(c, account, device));
});

function challenged(c: Call, session?: string) {
  const { challenges, accounts, now } = c.env.state;
  const challenge = challenges.get(session ?? '');
  if (!challenge || challenge.expiresAt < now()) return refuse(400, 'auth.two_factor.session_invalid');
  return { challenge, account: accounts.get(challenge.accountId)! };
}

signIn.post('/public/login/two-factor', async (c) => {
  const { otp, session } = await body<{ otp: string; session: string }>(c);
  const { state } = c.env;
  const { challenge, account } = challenged(c, session);
  if (isLocked(c.env, account)) refuse(400, 'auth.two_factor.login.attempt_exceeded');
  if (!isRight(c, account, otp)) {
    state.failedFactors.set(account.id, [...(state.failedFactors.get(account.id) ?? []), state.now()]);
    refuse(400, `auth.two_factor.login.${isLocked(c.env, account) ? 'attempt_exceeded' : 'code_invalid'}`);
  }
  state.challenges.delete(session!);
  state.failedFactors.delete(account.id);
  return answer(c, await enter(c, account, challenge.device));
});

/** Either factor will do, and so will a code that was asked for by e-mail in place of the app's. */
function isRight(c: Call, account: Account, otp: unknown) {
  const token = typeof otp === 'string' ? otp : '';
  if (account.twoFactor.includes('DEDICATED_APP')) {
    const steps = new TOTP({ secret: account.otpSecret }).validate({ token, timestamp: c.env.state.now() });
    if (steps !== null) return true; // 0 steps off is right
  }
  const wrong = 'auth.two_factor.login.code_invalid';
  try {
    spendCode(c, account, 'signIn', token, { mismatch: wrong, expired: wrong });
    return true;
  } catch {
    return false;
  }
}

signIn.put('/public/login/two-factor/email/resend', async (c) => {
  const { session } = await body<{ session: string }>(c);
  const { account } = challenged(c, session);
  mailCode(c, account, 'signIn', 'auth.two_factor.email.resend_exceeded');
  return done(c);
});

interface SocialSignIn {
  provider: string;
  token: string;
  device: Device;
  referral: Partial<Referral>;
  basicInfo: { fullname: string; username: string };
}

/** In place of a provider's token stands what the provider knows: `Nina Park <nina@example.com>`. */
function providerKnows(token: unknown) {
  const text = typeof token === 'string' ? token : '';
  const [, fullname = '', email] = /^(?:([^<>]*) )?<?([^\s<>@]+@[^\s<>@]+\.[^\s<>@]+)>?$/.exec(text) ?? [];
  return email ? { fullname, email } : refuse(400, 'auth.oath.invalid_token');
}

signIn.post('/public/social-login', async (c) => {
  const { provider, token, device, referral, basicInfo } = await body<SocialSignIn>(c);
  if (!['Google', 'Apple', 'Facebook'].includes(provider ?? '')) refuse(400, 'api.validation_error');
  const { state } = c.env;
  const { email, fullname } = providerKnows(token);
  const invitation = invitationFor(state, referral, email);
  let account = accountOf(state, email);
  if (!account && !basicInfo) {
    const username =
      usernameOf(fullname) ||
      email
        .split('@')[0]!
        .toLowerCase()
        .replaceAll(/[^a-z0-9]+/g, '.');
    refuse(400, 'auth.oath.basic_info_required', { data: { email, fullname, username } });
  }
  if (!account) {
    const names = checkNames(state, basicInfo!.username, basicInfo!.fullname);
    account = addAccount(state, {
      email,
      isVerified: true,
      names,
      locale: languageOf(c),
      referral,
      invitation,
    });
  }
  account.isVerified = true; // the provider vouches for the address
  return answer(c, { authentication: await enterOrAsk(c, account, device, ofProvider) });
});

signIn.post('/public/refresh-session', async (c) => {
  const { refreshToken } = await body<{ refreshToken: string }>(c);
  const { sub, sid } = await spendRefreshToken(c.env.state, refreshToken);
  return answer(c, await issueTokens(c.env.state, sub, {}, sid));
});

// A session of its own from one that stays: the companion app keeps its refresh token.
signIn.post('/public/new-session', async (c) => {
  const { refreshToken, device } = await body<{ refreshToken: string; device: Device }>(c);
  const { sub } = await verifyToken(c.env.state, 'refresh', refreshToken);
  return answer(c, await issueTokens(c.env.state, sub, seen(c, device)));
});

signIn.post('/public/logout', async (c) => {
  const { refreshToken } = await body<{ refreshToken: string }>(c);
  const { sid } = await verifyToken(c.env.state, 'refresh', refreshToken);
  endSession(c.env.state, sid);
  return done(c);
});

interface Switch {
  toProfileId: string;
  device: Device;
  pushDevice: { token?: string; pushDeviceId?: string };
}
signIn.post('/profiles/switch', signedIn, async (c) => {
  const { toProfileId = '', device, pushDevice } = await body<Switch>(c);
  const { state } = c.env;
  const { accountId } = me(c);
  if (state.members.get(toProfileId)?.accountId !== accountId) refuse(403, 'api.forbidden');
  // One that was begun before, but whose answer was lost, is of no use.
  const sid = c.get('sessionId');
  for (const { id, replaces } of state.sessions.values()) if (replaces === sid) endSession(state, id);
  const tokens = await issueTokens(state, toProfileId, seen(c, device), undefined, sid);
  const { token, pushDeviceId } = pushDevice ?? {};
  if (token && pushDeviceId) state.deviceTokens.set(pushDeviceId, { token, memberId: toProfileId });
  return answer(c, tokens);
});
