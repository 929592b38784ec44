/*
 * Checks balances around the limits where the number of decimals changes. 9999.99999 stays below
 * 10,000 because its digits are cut, not rounded.
 */
import { expect, test } from 'vitest';

import { formatNumberTokenBalance } from './tokenAmounts';

test.each([
  ['', '0'],
  ['abc', '0'],
  ['-3', '0'],
  ['0.00009', '0'],
  ['0.0001', '0.0001'],
  ['12.3', '12.3000'],
  ['9999.99999', '9,999.9999'],
  ['10000.129', '10,000.12'],
  ['1000000.75', '1,000,000'],
  ['2500000000000', '2.50T'],
])('a balance of "%s" shows as %s', (value, shown) => {
  expect(formatNumberTokenBalance(value)).toBe(shown);
});
