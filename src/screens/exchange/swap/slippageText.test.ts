import { expect, test } from 'vitest';

import { cleanSlippage } from './slippageText';

test.each([
  ['60', '50'],
  ['1.239', '1.23'],
  ['1..5', '1.5'],
  ['..5', '5'],
  ['.', ''],
  ['1.2.3', '1.23'],
  ['1,5', '1,5'],
  ['a1b', '1'],
])('%s becomes %s', (typed, kept) => expect(cleanSlippage(typed)).toBe(kept));

test('a comma is a decimal point where the region writes it so', () => {
  expect(['1,5', '0,', '1.5', '60,1'].map((typed) => cleanSlippage(typed, ','))).toEqual([
    '1.5',
    '0.',
    '1.5',
    '50',
  ]);
});
