/*
 * Pins down the exact output of four formatters, mostly with tables that pair the expected text
 * with an input. Dates without a zone are read and written in the device's zone, so the expected
 * text does not depend on where the tests run. The cases for recent dates count from the current
 * time instead of a fixed day.
 */
import { describe, expect, it } from 'vitest';

import { escapeMarkDown } from './escapeMarkDown';
import { formatBytes } from './formatBytes';
import { formatDate } from './formatDate';
import { formatLargeNumber } from './formatLargeNumber';

describe('formatBytes', () => {
  // 1,048,575 is one byte short of 1MB: the unit stays KB although the rounded number reads 1024.
  // Negative decimals count as 0, which turns 1.5 into 2.
  it.each<[string, number, number?]>([
    ['0 Bytes', 0],
    ['0 Bytes', -5],
    ['1023 Bytes', 1023],
    ['1KB', 1024],
    ['1.5KB', 1536],
    ['1024KB', 1_048_575],
    ['1GB', 1024 ** 3],
    ['5MB', 5_242_880, 0],
    ['1.43MB', 1_500_000, 2],
    ['2KB', 1536, -1],
  ])('writes %s', (text, bytes, decimals) => {
    expect(formatBytes(bytes, decimals)).toBe(text);
  });
});

describe('formatLargeNumber', () => {
  // 12,350 gives 12.3K because the double nearest to 12.35 lies slightly below it; 99.95 lies
  // slightly above and rounds up to 100.
  it.each([
    ['999', 999],
    ['1K', 1005],
    ['1.23K', 1234],
    ['10K', 9999],
    ['12.3K', 12_350],
    ['100K', 99_950],
    ['123.456K', 123_456],
    ['3M', 2_500_000],
    ['1000M', 999_500_000],
    ['10B', 10_000_000_000],
  ])('writes %s', (text, count) => {
    expect(formatLargeNumber(count)).toBe(text);
  });
});

describe('formatDate', () => {
  const local = 'YYYY-MM-DD HH:mm:ss';
  // The slashed form needs asterisks in its time, and a bare number is refused even where it could
  // be a timestamp.
  it.each<[string, unknown]>([
    ['2024-01-31 10:20:30', '2024-01-31T10:20:30'],
    ['2024-01-31 00:00:00', '2024-01-31'],
    ['2024-01-31 10:20:30', '01/31/2024 10*20*30'],
    ['2024-01-31 10:20:30', new Date(2024, 0, 31, 10, 20, 30)],
    ['', '2024-02-30'],
    ['', '2024-01-31T25:00'],
    ['', '31/01/2024'],
    ['', '01/31/2024 10:20:30'],
    ['', 'yesterday'],
    ['', 1_706_696_430_000],
    ['', new Date('')],
    ['', undefined],
  ])('writes "%s"', (text, value) => {
    expect(formatDate(value, local)).toBe(text);
  });

  it('reads the zone that a text names', () => {
    const utc = new Date(Date.UTC(2024, 0, 31, 3, 20));
    expect(formatDate('2024-01-31T10:20:00.000+07:00', local)).toBe(formatDate(utc, local));
  });

  it('writes a recent date in words, an older one as a date', () => {
    const hours = (count: number) => new Date(Date.now() - count * 3_600_000);
    // Only the form for older dates contains a year, so its presence tells which form was chosen.
    const year = `${hours(100).getFullYear()}`;
    expect(formatDate(hours(5))).not.toContain(year);
    // 48 hours ahead gives a negative age, which is below the threshold too.
    expect(formatDate(hours(-48))).not.toContain(year);
    expect(formatDate(hours(100))).toContain(year);
    // An empty pattern counts as none; with a threshold of 30, four days are still recent.
    expect(formatDate(hours(100), '', undefined, 30)).not.toContain(year);
    expect(formatDate(hours(100), undefined, undefined, 1, false)).toMatch(/^\d+\/\d+\/\d{4}$/);
  });
});

describe('escapeMarkDown', () => {
  // In the nested case the first pass leaves "@[u:2:A name]", which the second pass resolves to "A
  // name".
  it.each([
    ['Hello Team Lead, hi', 'Hello @[u:12:Team Lead], hi'],
    ['Costs $& and $1', '@[u:1:Costs $&] and $1'],
    ['A name', '@[u:1:@[u:2:A] name]'],
    ['@[u:x:Ann]', '@[u:x:Ann]'],
    [
      'Title\nbold, code and a link\nsecond',
      '# Title\n\n**bold**, `code` and a [link](https://a.example)\nsecond',
    ],
    ['one\ntwo\nquoted\nx = 1', '- one\n- two\n\n> quoted\n\n```js\nx = 1\n```'],
    ['1 < 2 <b>', '1 < 2 <b>'],
    ['', undefined],
  ])('leaves %j', (text, markdown) => {
    expect(escapeMarkDown(markdown)).toBe(text);
  });
});
