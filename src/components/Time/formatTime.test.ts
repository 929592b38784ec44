import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import {
  formatDateTime,
  formatDateWithSameDayLabel,
  formatFullTime,
  formatLongTime,
  formatLongTimeV2,
  formatShortTime,
  formatWithPattern,
  getDisplayTime,
} from './formatTime';

const now = Date.parse('2026-06-15T03:00:00Z');
const [minute, hour, day] = [60, 3600, 86_400];
const ago = (seconds: number) => new Date(now - seconds * 1000).toISOString();

beforeAll(async () => {
  vi.stubEnv('TZ', 'Asia/Ho_Chi_Minh'); // seven hours ahead: it is 10 in the morning
  await changeTexts('vi');
  await changeTexts('en');
});
afterAll(() => void vi.unstubAllEnvs());
beforeEach(() => void vi.useFakeTimers({ now, toFake: ['Date'] }));

test.each([
  [59, 'now', 'now', 'now'],
  [minute, '1m', '1 minute ago', '1 minute ago'],
  [-5 * minute, '5m', '5 minutes ago', '5 minutes ago'],
  [hour - 1, '59m', '59 minutes ago', '59 minutes ago'],
  [hour, '1h', '1 hour ago', '1 hour ago'],
  [day - 1, '23h', '23 hours ago', '23 hours ago'],
  [day, '1d', '1 day ago', 'Jun 14, 2026'],
  [7 * day - 1, '6d', '6 days ago', 'Jun 08, 2026'],
  [7 * day, '1w', '1 week ago', 'Jun 08, 2026'],
  [364 * day - 1, '51w', '51 weeks ago', 'Jun 16, 2025'],
  [364 * day, 'Jun 16, 2025', 'Jun 16, 2025', 'Jun 16, 2025'],
])('what is %i seconds old is "%s", "%s" or "%s"', (seconds, short, long, untilDays) => {
  const time = ago(seconds);
  expect([formatShortTime(time, 'en'), formatLongTime(time, 'en'), formatLongTimeV2(time, 'en')]).toEqual([
    short,
    long,
    untilDays,
  ]);
});

test.each([
  ['2026-06-15T02:05:00', 'Today at 09:05 AM', 'Today'],
  ['2026-06-14T16:30:00Z', 'Yesterday at 11:30 PM', 'Yesterday'],
  ['2026-06-14T17:30:00Z', 'Today at 12:30 AM', 'Today'],
  ['2026-02-01T05:00:00Z', 'Feb 01 at 12:00 PM', 'Feb 01, 2026'],
  ['2025-12-31T05:00:00Z', 'Dec 31, 2025', 'Dec 31, 2025'],
  ['2027-01-15T01:00:00Z', 'Jan 15, 2027 at 08:00 AM', 'Jan 15, 2027'],
  ['nonsense', '', ''],
])('%s reads "%s" with its time and "%s" without', (time, full, date) => {
  expect([formatFullTime(time, 'en'), formatDateTime(time, 'en')]).toEqual([full, date]);
});

test('dates can be asked for as they are, in a range and in a pattern', () => {
  const [monday, tuesday] = ['2026-06-15T03:00:00Z', '2026-06-16T03:00:00Z'];
  expect(formatDateTime(monday, 'en', true)).toBe('Jun 15, 2026');
  expect(formatDateWithSameDayLabel(monday, monday, 'en')).toBe('Today');
  expect(formatDateWithSameDayLabel(tuesday, monday, 'vi')).toBe('16/06/2026 - 15/06/2026');
  expect(formatWithPattern(monday, 'en', 'MMM DD, yyyy hh:mm A')).toBe('Jun 15, 2026 10:00 AM');
  expect(['short', 'fullDateTime'].map((type) => getDisplayTime('', type, 'en'))).toEqual(['', '']);
});

test('Vietnamese sets a blank between number and unit, and the day first', async () => {
  await changeTexts('vi');
  expect([5 * minute, 364 * day].map((seconds) => formatShortTime(ago(seconds), 'vi'))).toEqual([
    '5 phút',
    '16/06/2025',
  ]);
  expect(formatFullTime('2026-02-01T05:00:00Z', 'vi')).toBe('01/02, 12:00 PM');
  await changeTexts('en');
});
