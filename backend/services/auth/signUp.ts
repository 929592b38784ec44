import { randomUUID } from 'node:crypto';

import { isSame } from '../../codes.ts';
import { answer, body, type Call, done, languageOf, query, refuse, routes } from '../../http.ts';
import { mail } from '../../mails.ts';
import { hashPassword, isPassword } from '../../passwords.ts';
import type { Account, Device } from '../../state.ts';
import { issueTokens } from '../../tokens.ts';
import { addMember } from '../group/membership.ts';
import { accountOf, addAccount, checkNames, invitationFor, memberByName, type Referral } from './people.ts';

export const signUp = routes();
export const emailForm = /^[^\s@]+@[^\s@]+\.[^\s@]{2,}$/;
const hour = 3_600_000;

function mailConfirmation(c: Call, account: Account, redirectTo = 'login') {
  const { state } = c.env;
  const code = randomUUID();
  state.confirmations.set(account.id, { code, expiresAt: state.now() + 24 * hour });
  const { username } = state.members.get(account.profiles[0]!)!;
  const details = new URLSearchParams({ confirmation_code: code, redirect_to: redirectTo, username });
  mail(state, account.email, languageOf(c), 'confirmEmail', `/confirm-user?${details.toString()}`);
}

interface SignUpBody {
  email: string;
  password: string;
  username: string;
  fullname: string;
  device: Device;
  referral: Partial<Referral>;
}
signUp.post('/public/signup', async (c) => {
  const { email: sent = '', password, username, fullname, device, referral } = await body<SignUpBody>(c);
  const { state } = c.env;
  const email = sent.trim();
  if (!c.req.header('x-security-token')) refuse(403, 'auth.security_token.invalid');
  if (!emailForm.test(email) || !isPassword(password)) return refuse(400, 'api.validation_error');
  const [isKnown, isTaken] = [accountOf(state, email), memberByName(state, username ?? '')];
  if (isKnown) refuse(400, isTaken ? 'user.existed' : 'user.email.existed');
  const names = checkNames(state, username, fullname);
  const invitation = invitationFor(state, referral, email);
  const account = addAccount(state, {
    email,
    password: hashPassword(password),
    isVerified: Boolean(invitation), // its code has reached the address
    names,
    locale: languageOf(c),
    referral,
    invitation,
  });
  if (invitation) {
    invitation.status = 'ACCEPTED';
    addMember(c, state.groups.get(invitation.groupId)!, account.profiles[0]!);
    return answer(c, await issueTokens(state, account.profiles[0]!, device));
  }
  mailConfirmation(c, account);
  return answer(c, { email });
});

signUp.post('/public/confirm-email', async (c) => {
  const { username = '', code } = await body<{ username: string; code: string }>(c);
  const { state } = c.env;
  const member = memberByName(state, username);
  const account = state.accounts.get(member?.accountId ?? '');
  const held = state.confirmations.get(account?.id ?? '');
  if (account?.isVerified) refuse(400, 'auth.user_already_confirmed');
  if (!account || !held || !isSame(code, held.code)) return refuse(400, 'auth.confirmation_code.mismatch');
  if (held.expiresAt < state.now()) refuse(400, 'auth.confirmation_code.expired');
  state.confirmations.delete(account.id);
  account.isVerified = true;
  return answer(c, { userId: member!.id });
});

signUp.post('/public/resend-confirmation-code', (c) => {
  const { state } = c.env;
  const account = accountOf(state, query(c, 'email')) ?? refuse(400, 'user.get.not_found');
  if (account.isVerified) refuse(400, 'auth.user_already_confirmed');
  const sent = state.outbox.filter(
    ({ to, kind, sentAt }) =>
      to === account.email && kind === 'confirmEmail' && Date.parse(sentAt) > state.now() - hour,
  );
  if (sent.length >= 5) refuse(400, 'auth.email_limit_attempts_exceeded');
  mailConfirmation(c, account, query(c, 'redirectPage'));
  return done(c);
});

const referrer = (c: Call) =>
  [...c.env.state.members.values()].find(
    ({ referralCode, isDeactivated }) => referralCode === c.req.param('code') && !isDeactivated,
  ) ?? refuse(400, 'user.get.not_found');
signUp.get('/public/users/personal-ref/:code/public-info', (c) => {
  const { id, fullname, isVerified } = referrer(c);
  return answer(c, { id, fullname, isVerified });
});
signUp.get('/public/users/personal-ref/:code/verify', (c) => answer(c, { isValid: Boolean(referrer(c)) }));
