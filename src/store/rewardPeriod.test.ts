import { expect, test } from 'vitest';

import { isStillClaimed, nextReset } from './rewardPeriod';

const time = (text: string) => Date.parse(text);

test.each([
  ['DAILY', '2026-12-23T16:59:00Z', '2026-12-23T17:00:00Z', false],
  ['DAILY', '2026-12-22T17:00:00Z', '2026-12-23T16:59:00Z', true],
  ['WEEKLY', '2026-12-20T17:00:00Z', '2026-12-27T16:59:00Z', true],
  ['WEEKLY', '2026-12-27T16:59:00Z', '2026-12-27T17:00:00Z', false],
  ['ACHIEVEMENT', '2025-01-01T00:00:00Z', '2026-12-27T17:00:00Z', true],
] as const)('a %s mission claimed at %s is still claimed at %s: %s', (type, claimed, now, isClaimed) => {
  expect(isStillClaimed(type, time(claimed), time(now))).toBe(isClaimed);
});

test('missions begin anew at midnight in Vietnam, those of a week on Monday', () => {
  const now = time('2026-12-23T22:00:00Z');
  expect(nextReset('DAILY', now).toISOString()).toBe('2026-12-24T17:00:00.000Z');
  expect(nextReset('WEEKLY', now).toISOString()).toBe('2026-12-27T17:00:00.000Z');
  expect(nextReset('WEEKLY', time('2026-12-27T17:00:00Z')).toISOString()).toBe('2027-01-03T17:00:00.000Z');
});
