import { hashPassword } from '../passwords.ts';
import { plain } from '../words.ts';
import type { Random } from './random.ts';
import { fullName, type Language } from './texts.ts';

export type TwoFactorMethod = 'EMAIL' | 'DEDICATED_APP';

/** What a person signs in with; its first profile is the main one. */
export interface Account {
  id: string;
  email: string;
  /** Absent until the member of another service's sign-in creates one. */
  password?: string;
  isVerified: boolean;
  isDeactivated?: boolean;
  /** When the account is deleted, unless its owner signs in again. */
  deletionAt?: number;
  twoFactor: TwoFactorMethod[];
  otpSecret?: string;
  /** It was signed in to from several devices before. */
  hasPastLogins?: boolean;
  /** Its mailed codes are always this one, so that a journey needs no inbox. */
  fixedCode?: string;
  /** The group or the member whose link brought the person here. */
  referrerGroupId?: string;
  referrerId?: string;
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
  /** The wallet of this person is activated. */
  hasWallet?: boolean;
  referralCode: string;
  needOnboarding: boolean;
  chatId: string;
  createdAt: number;
  privacy: { visibilityPrivacy: string; invitationPrivacy: string; directMessagePrivacy: string };
}

/** An account that the world begins with. */
export interface SeededAccount extends Partial<Omit<Account, 'id' | 'email' | 'password' | 'profiles'>> {
  email: string;
  purpose: string;
  /** Of its profiles; the first is the main one. */
  names: [string, ...string[]];
  member?: Partial<Member>;
  hasNoPassword?: boolean;
  /** Days until its deletion. */
  deletedIn?: number;
}

export const password = 'Welcome-1';
/** Of all wallets that the world begins with. */
export const walletPassword = 'Wallet-1';
export const recoveryKey = '#ThisKeyLiesInABlueNotebook$2026';

export const usernameOf = (name: string) =>
  plain(name)
    .replaceAll(/[^a-z ]/g, '')
    .trim()
    .replaceAll(/ +/g, '.');

/** A new profile of an account, with nothing but its names. */
export function newMember(
  uuid: () => string,
  { id: accountId, profiles }: Account,
  names: Pick<Member, 'username' | 'fullname'>,
  now: number,
): Member {
  const id = uuid();
  profiles.push(id);
  return {
    id,
    accountId,
    primaryId: profiles.length > 1 ? profiles[0] : undefined,
    ...names,
    locale: 'en',
    language: [],
    interests: [],
    isVerified: false,
    isDeactivated: false,
    referralCode: names.username.replaceAll('.', '').slice(0, 6).toUpperCase() + id.slice(0, 4).toUpperCase(),
    needOnboarding: true,
    chatId: uuid().replaceAll('-', '').slice(0, 26),
    createdAt: now,
    privacy: {
      visibilityPrivacy: 'EVERYONE',
      invitationPrivacy: 'MANUALLY_ACCEPT',
      directMessagePrivacy: 'EVERYONE',
    },
  };
}

/** The given accounts, and many others to meet. */
export function people(
  r: Random,
  now: number,
  seeded: SeededAccount[],
  others = 240,
  // Hashing takes milliseconds, so all seeded people share one.
  shared = hashPassword(password, 'seed'),
) {
  const accounts = new Map<string, Account>();
  const members = new Map<string, Member>();
  const usernames = new Set<string>();

  const add = (account: Account, fullname: string, given: Partial<Member> = {}) => {
    const plain = usernameOf(fullname);
    let username = plain;
    for (let n = 2; usernames.has(username); n++) username = `${plain}${n}`;
    usernames.add(username);
    const { locale = 'en' } = given;
    const member: Member = {
      ...newMember(r.uuid, account, { username, fullname }, now - (30 + r.int(700)) * 86_400_000),
      avatar: r.chance(0.85) ? `/pictures/avatars/${username}.jpg` : undefined,
      backgroundImgUrl: r.chance(0.5) ? `/pictures/covers/${username}.jpg` : undefined,
      locale,
      language: [locale],
      interests: r.some(['LIFESTYLE', 'FOOD', 'TECHNOLOGY', 'SPORT', 'TRAVEL', 'PHOTOGRAPHY'], 2 + r.int(3)),
      isVerified: r.chance(0.2),
      needOnboarding: false,
      ...given,
    };
    members.set(member.id, member);
    return member;
  };

  for (const { names, member, deletedIn, hasNoPassword, purpose: _, ...given } of seeded) {
    const account: Account = {
      id: r.uuid(),
      password: hasNoPassword ? undefined : shared,
      isVerified: true,
      twoFactor: [],
      ...given,
      deletionAt: deletedIn && now + deletedIn * 86_400_000,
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
      isVerified: true,
      twoFactor: [],
      profiles: [],
    };
    accounts.set(account.id, account);
    account.email = `${add(account, fullName(locale, r), { locale, hasWallet: n % 3 > 0 }).username}@example.com`;
  }
  return { accounts, members };
}
