import { expect, test } from 'vitest';

import { displayAmount, formatValueNumeric, type NumericKey } from './numericKeys';

const press = (keys: string, decimals = 6, separator?: string) => {
  const names: Record<string, NumericKey> = { '.': 'PERIOD', '<': 'BACK', x: 'RESET' };
  return keys
    .split('')
    .reduce(
      (text, key) => formatValueNumeric(text, names[key] ?? (key as NumericKey), decimals, separator),
      '',
    );
};

test.each([
  ['<', '0'],
  ['00', '0'],
  ['05', '5'],
  ['0..5', '0.5'],
  ['.', '0.'],
  ['0.<', '0'],
  ['12<<', '0'],
  ['1.1234567', '1.123456'],
  ['1.1234567<', '1.12345'],
  ['123.45x', '0'],
])('keys %s give %s', (keys, amount) => expect(press(keys)).toBe(amount));

test('another separator stands in the same place, and without one there are whole amounts', () => {
  expect([press('1.2.345', 2, ','), press('1.2', 6, ''), press('12345', 2, '')]).toEqual([
    '1,23',
    '12',
    '12345',
  ]);
});

test('an amount shows as it was typed, in groups of three digits', () => {
  expect(['', '2500', '1234.', '2500.125000', '0.10', '.5'].map(displayAmount)).toEqual([
    '0',
    '2,500',
    '1,234.',
    '2,500.125000',
    '0.10',
    '0.5',
  ]);
});
