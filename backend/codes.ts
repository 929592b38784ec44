// Six-digit codes that go to a member by e-mail: each for one purpose, for ten minutes, for a few tries.
import { randomInt, timingSafeEqual } from 'node:crypto';

import { type Call, languageOf, refuse } from './http.ts';
import { mail, type MailKind } from './mails.ts';
import type { Account } from './world/people.ts';

const minute = 60_000;
const [lifetime, mostAnHour, mostTries, pause] = [10 * minute, 5, 5, minute];

const keyOf = (account: Account, kind: MailKind) => `${account.id} ${kind}`;
const recent = (c: Call, key: string) =>
  (c.env.state.codesSent.get(key) ?? []).filter((sentAt) => sentAt > c.env.state.now() - 60 * minute);

export const mayMailCode = (c: Call, account: Account, kind: MailKind) =>
  recent(c, keyOf(account, kind)).length < mostAnHour;

/** Seconds until another code may be asked for. */
export function secondsToWait(c: Call, account: Account, kind: MailKind) {
  const last = recent(c, keyOf(account, kind)).at(-1);
  return last ? Math.max(Math.ceil((last + pause - c.env.state.now()) / 1000), 0) : 0;
}

/** A code that still works lies in the inbox. */
export const hasCode = (c: Call, account: Account, kind: MailKind) =>
  (c.env.state.codes.get(keyOf(account, kind))?.expiresAt ?? 0) > c.env.state.now();

export function mailCode(c: Call, account: Account, kind: MailKind, exceeded: string) {
  const { state } = c.env;
  if (!mayMailCode(c, account, kind)) refuse(400, exceeded);
  const code = account.fixedCode ?? String(randomInt(1_000_000)).padStart(6, '0');
  const key = keyOf(account, kind);
  state.codes.set(key, { code, expiresAt: state.now() + lifetime, tries: 0 });
  state.codesSent.set(key, [...recent(c, key), state.now()]);
  mail(state, account.email, languageOf(c), kind, code);
}

export const isSame = (given: unknown, wanted: string) => {
  const [one, other] = [Buffer.from(typeof given === 'string' ? given : ''), Buffer.from(wanted)];
  return one.length === other.length && timingSafeEqual(one, other);
};

type Outcome = 'mismatch' | 'expired' | 'exceeded';

/** Uses a code up, or refuses with the code that the service has for what is wrong. */
export function spendCode(
  c: Call,
  account: Account,
  kind: MailKind,
  given: unknown,
  refusals: Record<'mismatch' | 'expired', string> & Partial<Record<Outcome, string>>,
) {
  const { state } = c.env;
  const key = keyOf(account, kind);
  const held = state.codes.get(key);
  if (!held) return refuse(400, refusals.mismatch);
  if (held.tries >= mostTries) refuse(400, refusals.exceeded ?? refusals.expired);
  if (held.expiresAt < state.now()) refuse(400, refusals.expired);
  held.tries++;
  if (!isSame(given, held.code)) refuse(400, refusals.mismatch);
  state.codes.delete(key);
}
