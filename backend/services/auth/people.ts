import { randomUUID } from 'node:crypto';

import { type Call, me, refuse } from '../../http.ts';
import type { State } from '../../state.ts';
import type { Invitation } from '../../world/invitations.ts';
import { type Account, newMember } from '../../world/people.ts';

export function accountOf(state: State, email: unknown) {
  const wanted = typeof email === 'string' ? email.trim().toLowerCase() : '';
  return [...state.accounts.values()].find((account) => account.email.toLowerCase() === wanted);
}

export const myAccount = (c: Call) => c.env.state.accounts.get(me(c).accountId)!;

export const memberByName = (state: State, username: string) => {
  const wanted = username.toLowerCase();
  return [...state.members.values()].find((member) => member.username === wanted);
};

const usernameForm = /^[a-z][a-z0-9.]{2,31}$/;
const fullnameForm = /^[\p{L}\p{M}\s'’*-]{3,64}$/u;

/** Names that a new profile may have, or the refusal that says why not. */
export function checkNames(state: State, username: unknown, fullname: unknown) {
  const name = typeof username === 'string' ? username.trim().toLowerCase() : '';
  if (!usernameForm.test(name)) refuse(400, 'user.username.invalid');
  if (typeof fullname !== 'string' || !fullnameForm.test(fullname)) refuse(400, 'user.fullname.invalid');
  if (memberByName(state, name)) refuse(400, 'user.username.existed');
  return { username: name, fullname: (fullname as string).trim() };
}

export interface Referral {
  code: string;
  type: string;
}

/** The e-mail invitation of a code that an account may use: it counts for the invited address only. */
export function invitationFor(state: State, referral: Partial<Referral> | undefined, email: string) {
  if (referral?.type !== 'EMAIL') return;
  const invitation = [...state.invitations.values()].find(({ code }) => code === referral.code);
  if (!invitation || invitation.status !== 'WAITING' || invitation.expiresAt < state.now()) {
    return refuse(400, 'invitation.status.expired');
  }
  if (invitation.email?.toLowerCase() !== email.toLowerCase()) refuse(400, 'auth.invitation.email_mismatch');
  return invitation;
}

interface NewAccount {
  email: string;
  password?: string;
  isVerified: boolean;
  names: { username: string; fullname: string };
  locale: 'en' | 'vi';
  referral?: Partial<Referral>;
  invitation?: Invitation;
}

export function addAccount(state: State, { names, locale, referral, invitation, ...given }: NewAccount) {
  const referrer = [...state.groups.values()].find(({ referralCode }) => referralCode === referral?.code);
  const friend = [...state.members.values()].find(({ referralCode }) => referralCode === referral?.code);
  const account: Account = {
    id: randomUUID(),
    twoFactor: [],
    referrerGroupId: invitation?.groupId ?? referrer?.id,
    referrerId: friend?.id,
    profiles: [],
    ...given,
  };
  state.accounts.set(account.id, account);
  const member = newMember(randomUUID, account, names, state.now());
  state.members.set(member.id, Object.assign(member, { locale, language: [locale] }));
  return account;
}
