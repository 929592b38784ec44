import { expect, test } from 'vitest';

import { isClaimed, placeInCycle } from './claimRules';

const noon = new Date(2026, 4, 7, 12);
const before = (minutes: number) => new Date(noon.getTime() - minutes * 60_000).toISOString();

test.each([
  [undefined, true, false],
  [before(12 * 60), true, true],
  [before(12 * 60 + 1), true, false], // the day before, a minute to midnight
  [before(2), false, true],
  [before(2.01), false, false],
])('what was claimed at %s (in production: %s) is of now: %s', (createdAt, isProduction, expected) =>
  expect(isClaimed({ createdAt }, noon, isProduction)).toBe(expected),
);

test.each([
  [undefined, false, { today: 1, checked: 0 }],
  [3, false, { today: 4, checked: 3 }],
  [3, true, { today: 3, checked: 3 }],
  [5, false, { today: 1, checked: 0 }],
  [5, true, { today: 5, checked: 5 }],
])('after day %s, claimed now: %s', (dayStreak, isNow, place) =>
  expect(placeInCycle({ dayStreak }, isNow)).toEqual(place),
);
