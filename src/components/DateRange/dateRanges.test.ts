import { afterEach, expect, test, vi } from 'vitest';

import { getCurrentFilterByTimeRange, rangeOf, TypeFilter } from './dateRanges';

afterEach(() => vi.useRealTimers());

test('a range is known by its days, also when they have passed', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 12, 23, 30) });
  const [today, week] = [rangeOf('TODAY'), rangeOf('LAST_SEVEN_DAYS')];
  expect(week).toEqual({
    startDate: new Date(2026, 2, 6).toISOString(),
    endDate: new Date(2026, 2, 12, 23, 59, 59, 999).toISOString(),
  });
  const kind = ({ startDate, endDate }: typeof today) => getCurrentFilterByTimeRange(startDate, endDate);
  expect([kind(today), kind(week)]).toEqual([TypeFilter.Today, TypeFilter.LastSevenDays]);
  vi.setSystemTime(new Date(2026, 2, 13, 0, 30));
  expect([kind(today), kind(week)]).toEqual([TypeFilter.Yesterday, TypeFilter.FromTo]);
  expect(getCurrentFilterByTimeRange()).toBe(TypeFilter.All);
});
