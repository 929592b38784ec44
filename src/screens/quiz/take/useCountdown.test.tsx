import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { getTimeValues, useCountdown } from './useCountdown';

const now = '2026-05-01T10:00:00Z';
beforeEach(() => void vi.useFakeTimers({ now: new Date(now) }));
afterEach(() => void vi.useRealTimers());

test.each([
  [0, [0, 0, 0, 0]],
  [999, [0, 0, 0, 0]],
  [86_400_000 + 2 * 3_600_000 + 3 * 60_000 + 4999, [1, 2, 3, 4]],
  [-1500, [-1, -1, -1, -2]],
  [Number.NaN, [Number.NaN, Number.NaN, Number.NaN, Number.NaN]],
])('%d ms', (ms, values) => expect(Object.values(getTimeValues(ms))).toEqual(values));

test('a time limit counts down, begins anew with another start, and stops when it is told to', () => {
  const { result, rerender } = renderHook(({ start }) => useCountdown(start, 90), {
    initialProps: { start: now },
  });
  const left = () => result.current.minutes * 60 + result.current.seconds;
  const pass = (ms: number) => act(() => void vi.advanceTimersByTime(ms));
  expect(left()).toBe(90);
  pass(31_000);
  expect(left()).toBe(59);
  rerender({ start: new Date().toISOString() });
  expect(left()).toBe(90);
  clearInterval(result.current.timer);
  pass(5000);
  expect(left()).toBe(90);
});
