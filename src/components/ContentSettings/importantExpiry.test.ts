import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import type { Translate } from '../../locales/i18n';
import {
  chooseExpiry,
  expirySuggestions,
  getMinDateImportant,
  getTitleFromType,
  pickExpiry,
  roundDateTime,
  toggleImportant,
} from './importantExpiry';

/** "2 text_years" stands for the text of this key with the number 2. */
const t: Translate = (key, { number = '' } = {}) => `${number} ${key.replace('common:', '')}`.trim();
const at = (text: string) => new Date(`2026-${text}`); // of this device
beforeEach(() => void vi.useFakeTimers({ now: at('01-31T10:00:40') }));
afterEach(() => void vi.useRealTimers());

test.each([
  ['03-01T14:00:59.999', '03-01T14:00'],
  ['03-01T14:01', '03-01T14:30'],
  ['03-01T14:30:20', '03-01T14:30'],
  ['03-01T14:31', '03-01T15:00'],
  ['03-01T23:45', '03-02T00:00'],
])('%s is rounded to %s', (time, rounded) => {
  expect(roundDateTime(at(time))).toEqual(at(rounded));
});

test.each([
  ['01-31T09:00:30', '01-31T09:30'],
  ['01-31T09:01:00', '01-31T10:00'],
  ['01-31T09:30:59', '01-31T10:00'],
])('at %s a content can be important until %s at least', (now, earliest) => {
  vi.setSystemTime(at(now));
  expect(getMinDateImportant()).toEqual(at(earliest));
});

test.each([
  ['day', '02-01T10:00'],
  ['week', '02-07T10:00'],
  ['month', '03-03T10:00'],
  ['custom', '01-31T10:30'],
  ['never', undefined],
])('the suggestion "%s" ends at %s', (wanted, end) => {
  const { expiresTime } = chooseExpiry(expirySuggestions.find(({ id }) => id === wanted)!);
  expect(expiresTime).toBe(end ? at(end).toISOString() : null);
});

test.each([
  ['DAY', 1, '1 text_day', '02-01T10:00'],
  ['DAY', 30, '30 text_days', '03-02T10:00'],
  ['MONTH', 2, '2 text_months', '03-31T10:00'],
  ['YEAR', 2, '2 text_year', '01-31T10:00', 2028],
  [undefined, -1, 'text_never', '01-31T10:30'],
  [undefined, 0, 'text_custom', '01-31T10:30'],
] as const)('an end %s × %i from now is called "%s"', (unit, count, title, end, year: number = 2026) => {
  expect(getTitleFromType(t, unit, count)).toBe(title);
  expect(getMinDateImportant(unit, count)).toEqual(new Date(`${year}-${end}`));
});

test('an end that was picked too early becomes the earliest one', () => {
  const state = { active: true, expiresTime: at('02-03T08:00').toISOString() };
  expect(pickExpiry(state, 'date', at('01-31T00:00')).expiresTime).toBe(at('01-31T10:30').toISOString());
  expect(pickExpiry(state, 'time', at('01-31T16:30')).expiresTime).toBe(at('02-03T16:30').toISOString());
});

test.each([
  ['month', 'day'],
  ['custom', 'custom'],
] as const)('what is switched off and on again is important for a day: %s, %s', (before, chosen) => {
  const off = toggleImportant({ active: true, expiresTime: null, chosen: before });
  expect(off).toMatchObject({ active: false, expiresTime: null });
  const end = at('02-01T10:00').toISOString();
  expect(toggleImportant(off)).toEqual({ active: true, expiresTime: end, chosen });
});
