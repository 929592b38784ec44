import type { SeededAccount } from './people.ts';

/** The accounts to sign in with, one for each way of doing so. The README lists them. */
export const accounts: SeededAccount[] = [
  {
    email: 'ann@example.com',
    purpose:
      'A member like most: start here. Looks after the community “Supper Club”, and has quizzes in every state',
    names: ['Ann Whitfield'],
    member: { isVerified: true },
    hasPastLogins: true,
  },
  {
    email: 'lan@example.com',
    purpose: 'Reads the app in Vietnamese, and is signed in on many devices',
    names: ['Nguyễn Thị Lan'],
    member: { locale: 'vi' },
    hasPastLogins: true,
  },
  {
    email: 'bao@example.com',
    purpose: 'Signs in with a second factor by e-mail; the code is 123456',
    names: ['Trần Quốc Bảo'],
    member: { locale: 'vi' },
    twoFactor: ['EMAIL'],
    fixedCode: '123456',
  },
  {
    email: 'clara@example.com',
    purpose:
      'Signs in with a second factor by authenticator app, whose key is `GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ`; the page `/outbox` shows the current code',
    names: ['Clara Novak'],
    twoFactor: ['DEDICATED_APP'],
    otpSecret: 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ',
  },
  {
    email: 'daniel@example.com',
    purpose: 'Is scheduled for deletion; signing in offers to keep the account',
    names: ['Daniel Reid'],
    deletedIn: 5,
  },
  {
    email: 'ella@example.com',
    purpose: 'Has not confirmed the e-mail address yet',
    names: ['Ella Moreno'],
    isVerified: false,
  },
  {
    email: 'felix@example.com',
    purpose: 'Is new and chooses topics first',
    names: ['Felix Sato'],
    member: { needOnboarding: true, interests: [] },
  },
  {
    email: 'grace@example.com',
    purpose:
      'Has a wallet with two months of payments, and two profiles to switch between; the first one has as many drafts as are allowed',
    names: ['Grace Okafor', 'Okafor Ceramics'],
    member: { hasWallet: true },
  },
  {
    email: 'hugo@example.com',
    purpose: 'Was deactivated and can’t sign in',
    names: ['Hugo Laurent'],
    isDeactivated: true,
    member: { isDeactivated: true },
  },
  {
    email: 'ivy@example.com',
    purpose:
      'Signs in with Google only and has no password yet; for a browser, call `standIns.socialSignIn.answer("Google", { token: "ivy@example.com" })` in its console first',
    names: ['Ivy Lindqvist'],
    hasNoPassword: true,
  },
];
