import { expect, test } from 'vitest';

import { addDecimals, multiplyDecimals, plainDecimal } from './decimals';
import { validateAddress } from './walletAddress';
import {
  formatNumberDecimalDigits as digits,
  formatNumberLargeUSD as largeUSD,
  formatNumberTokenBalance as balance,
  formatNumberUSD as usd,
  shortenAddress,
} from './walletNumbers';

test.each([
  [digits('1234.56789'), '1,234.56789000'],
  [digits('1234.56789', 2), '1,234.56'],
  [digits('0.1', 2, false), '0.1'],
  [digits('0'), '0.00000000'],
  [digits('abc'), '0'],
  [digits(1e-7), '0.00000010'],
  [digits('-1234567.5', 1), '-1,234,567.5'],
  [digits('-0.001', 2), '0.00'],
  [balance('0.00009'), '0'],
  [balance('0.0001'), '0.0001'],
  [balance('12.3'), '12.3000'],
  [balance('12.3', false), '12.3'],
  [balance('9999.99999'), '9,999.9999'],
  [balance('10000.129'), '10,000.12'],
  [balance('1000000.75'), '1,000,000'],
  [balance('123456789012.99'), '123,456,789,012'],
  [balance(2.5e12), '2.50T'],
  [balance('5e15'), '5000.00T'],
  [usd(''), '--'],
  [usd('0.00', 3), '$0.00'],
  [usd('1234.5'), '$1,234.50'],
  [usd('0.0123', 3), '$0.012'],
  [usd('0.005'), '$0.00'],
  [largeUSD('1.5e12'), '$1.50T'],
  [largeUSD('999.999'), '$999.99'],
  [largeUSD(undefined), '--'],
  [shortenAddress('abcdefghijklmnop'), 'abcdef...mnop'],
])('writes %s', (written, expected) => expect(written).toBe(expected));

test('adds amounts to the last digit', () => {
  expect(addDecimals('0.7', 0.1)).toBe('0.8');
  expect(addDecimals('123456789012345678.000000000000000001', '0.5', undefined)).toBe(
    '123456789012345678.500000000000000001',
  );
  expect(addDecimals('1', '-1.25')).toBe('-0.25');
  expect([plainDecimal('1.25e1'), plainDecimal('.5'), plainDecimal('1e21'), plainDecimal('0x1')]).toEqual([
    '12.5',
    '0.5',
    '1000000000000000000000',
    undefined,
  ]);
});

test.each([
  ['1.15', '100', '115'],
  ['0.1', 3e-7, '0.00000003'],
  [undefined, '2', '0'],
])('%s times %s is exactly %s', (amount, factor, product) =>
  expect(multiplyDecimals(amount, factor)).toBe(product),
);

test.each([
  ['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAed', true],
  ['0x5aaeb6053f3e94c9b9a09f33669435e7ef1beaed', true],
  ['0x5aAeb6053F3E94C9b9A09f33669435E7Ef1BeAeD', false], // one letter's case is a slip
  ['0x5aaeb6053f3e94c9b9a09f33669435e7ef1beae', false],
  ['5aaeb6053f3e94c9b9a09f33669435e7ef1beaed', false],
  [undefined, false],
])('%s is an address: %s', (address, isAddress) => expect(validateAddress(address)).toBe(isAddress));
