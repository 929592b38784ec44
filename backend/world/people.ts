import { hashPassword } from '../passwords.ts';
import type { Random } from './random.ts';
import { fullName, type Language } from './texts.ts';

/** What a person signs in with; its first profile is the main one. */
export interface Account {
  id: string;
  email: string;
  password?: string;
  verified: boolean;
  deactivated?: boolean;
  deletionAt?: number;
  twoFactor: ('EMAIL' | 'DEDICATED_APP')[];
  otpSecret?: string;
  /** Its one-time codes are always this one, so that a journey needs no inbox. */
  fixedCode?: string;
  social?: { provider: string; subject: string }[];
  profiles: string[];
}

/** A profile: what other members see. */
export interface Member {
  id: string;
  accountId: string;
  primaryId?: string;
  username: string;
  fullname: string;
  avatar?: string;
  backgroundImgUrl?: string;
  locale: Language;
  gender?: string;
  birthday?: string;
  phone?: string;
  countryCode?: string;
  city?: string;
  relationshipStatus?: string;
  language: string[];
  interests: string[];
  isVerified: boolean;
  isDeactivated: boolean;
  referralCode: string;
  needOnboarding: boolean;
  chatId: string;
  createdAt: number;
  privacy: { visibilityPrivacy: string; invitationPrivacy: string; directMessagePrivacy: string };
}

export const password = 'Welcome-1';

type Named = Partial<Omit<Account, 'profiles'>> &
  Pick<Account, 'email'> & { names: [string, ...string[]]; member?: Partial<Member> };

// The accounts of the README, one for each way of signing in.
const named: Named[] = [
  { email: 'ann@example.com', names: ['Ann Whitfield'], member: { isVerified: true } },
  { email: 'lan@example.com', names: ['Nguyễn Thị Lan'], member: { locale: 'vi' } },
  { email: 'ben@example.com', names: ['Ben Carter'], twoFactor: ['EMAIL'], fixedCode: '123456' },
  {
    email: 'clara@example.com',
    names: ['Clara Novak'],
    twoFactor: ['DEDICATED_APP'],
    otpSecret: 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ',
  },
  { email: 'daniel@example.com', names: ['Daniel Reid'], deletionAt: 12 },
  { email: 'ella@example.com', names: ['Ella Moreno'], verified: false, fixedCode: '123456' },
  { email: 'felix@example.com', names: ['Felix Sato'], member: { needOnboarding: true, interests: [] } },
  { email: 'grace@example.com', names: ['Grace Okafor', 'Okafor Ceramics'] },
  { email: 'hugo@example.com', names: ['Hugo Laurent'], deactivated: true, member: { isDeactivated: true } },
];

const usernameOf = (name: string) =>
  name
    .toLowerCase()
    .replaceAll('đ', 'd')
    .normalize('NFD')
    .replace(/[^a-z ]/g, '')
    .replaceAll(' ', '.');

export function people(r: Random, now: number, others = 240) {
  const accounts = new Map<string, Account>();
  const members = new Map<string, Member>();
  const usernames = new Set<string>();
  const shared = hashPassword(password, 'seed'); // hashing takes milliseconds, so all seeded people share one

  const add = (account: Account, fullname: string, given: Partial<Member> = {}) => {
    const plain = usernameOf(fullname);
    let username = plain;
    for (let n = 2; usernames.has(username); n++) username = `${plain}${n}`;
    usernames.add(username);
    const id = r.uuid();
    const locale = given.locale ?? 'en';
    members.set(id, {
      id,
      accountId: account.id,
      primaryId: account.profiles[0],
      username,
      fullname,
      avatar: r.chance(0.85) ? `/pictures/avatars/${username}.jpg` : undefined,
      backgroundImgUrl: r.chance(0.5) ? `/pictures/covers/${username}.jpg` : undefined,
      locale,
      language: [locale],
      interests: r.some(['ARTS', 'FOOD', 'TECHNOLOGY', 'SPORTS', 'TRAVEL', 'MUSIC'], 2 + r.int(3)),
      isVerified: r.chance(0.2),
      isDeactivated: false,
      referralCode: username.replaceAll('.', '').slice(0, 6).toUpperCase() + String(100 + r.int(900)),
      needOnboarding: false,
      chatId: r.uuid().replaceAll('-', '').slice(0, 26),
      createdAt: now - (30 + r.int(700)) * 86_400_000,
      privacy: { visibilityPrivacy: 'PUBLIC', invitationPrivacy: 'PUBLIC', directMessagePrivacy: 'PUBLIC' },
      ...given,
    });
    account.profiles.push(id);
  };

  for (const { names, member, deletionAt, ...given } of named) {
    const account: Account = {
      id: r.uuid(),
      password: shared,
      verified: true,
      twoFactor: [],
      ...given,
      deletionAt: deletionAt && now + deletionAt * 86_400_000,
      profiles: [],
    };
    accounts.set(account.id, account);
    for (const name of names) add(account, name, member);
  }
  for (let n = 0; n < others; n++) {
    const locale = r.chance(0.5) ? 'en' : 'vi';
    const account: Account = {
      id: r.uuid(),
      email: '',
      password: shared,
      verified: true,
      twoFactor: [],
      profiles: [],
    };
    accounts.set(account.id, account);
    add(account, fullName(locale, r), { locale });
    account.email = `${members.get(account.profiles[0]!)!.username}@example.com`;
  }
  return { accounts, members };
}
