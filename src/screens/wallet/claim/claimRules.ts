import { APP_ENV, getEnv } from '../../../config/env';
import type { ClaimRecord } from '../../../wallet-core/records';

/** Of a cycle, after which it begins anew. */
const lastDay = 5;
const twoMinutes = 120_000;

type Latest = Partial<Pick<ClaimRecord, 'createdAt' | 'dayStreak'>>;

/** Members claim once a day, by their own calendar. Everywhere but in production it is every two minutes. */
export function isClaimed(
  { createdAt }: Latest,
  now = new Date(),
  isProduction = getEnv('APP_ENV') === APP_ENV.PRODUCTION,
) {
  if (!createdAt) return false;
  const then = new Date(createdAt);
  return isProduction
    ? then.toDateString() === now.toDateString()
    : now.getTime() <= then.getTime() + twoMinutes;
}

/** Which day of the cycle it is, and how many are behind the member. */
export function placeInCycle({ dayStreak = 0 }: Latest, isClaimedToday: boolean) {
  if (isClaimedToday) return { today: dayStreak, checked: dayStreak };
  const checked = dayStreak === lastDay ? 0 : dayStreak;
  return { today: checked + 1, checked };
}
