const hour = 3_600_000;
const day = 24 * hour;
/** The platform's days begin at midnight in Vietnam, its weeks on Monday. */
const zone = 7 * hour;

type Period = 'DAILY' | 'WEEKLY' | 'ACHIEVEMENT' | undefined;

const dayOf = (time: number) => Math.floor((time + zone) / day);
/** The first of January 1970 was a Thursday. */
const weekOf = (time: number) => Math.floor((dayOf(time) + 3) / 7);

/** Whether a mission of this type that was claimed then still is: daily and weekly ones come back. */
export function isStillClaimed(type: Period, claimedAt: number | undefined, now = Date.now()) {
  if (claimedAt === undefined) return false;
  if (type === 'DAILY') return dayOf(claimedAt) === dayOf(now);
  return type !== 'WEEKLY' || weekOf(claimedAt) === weekOf(now);
}

/** When the missions of a day next begin anew, and those of a week. */
export const nextReset = (type: 'DAILY' | 'WEEKLY', now = Date.now()) => {
  const next = type === 'DAILY' ? dayOf(now) + 1 : weekOf(now) * 7 + 4;
  return new Date(next * day - zone);
};
