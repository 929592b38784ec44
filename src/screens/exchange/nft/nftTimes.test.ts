import { beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../../locales/i18n';
import { formatTime } from './nftTimes';

beforeAll(() => changeTexts('en'));

const now = Date.parse('2026-03-14T12:00:00Z');
const minute = 60_000;

test.each([
  [-5, '1 minute ago'],
  [1.9, '1 minute ago'],
  [25, '25 minutes ago'],
  [59.9, '59 minutes ago'],
  [90, '1 hour ago'],
  [24 * 60 - 1, '23 hours ago'],
  [24 * 60, '13/03/2026'],
])('%s minutes ago reads “%s”', (past, text) => {
  expect(formatTime(new Date(now - past * minute).toISOString(), now)).toBe(text);
});

test('no date is made up for an unknown time', () => {
  expect([formatTime(undefined, now), formatTime('soon', now)]).toEqual(['', '']);
});
