import { expect, test } from 'vitest';

import { cursorPlace, getStateBottomButtom, readAmount, withPoint } from './amounts';

test.each([
  ['1234.5', '1,234.5', '1,234.5'],
  ['1,234.50', '1,234.50', '1,234.5'], // a zero may be followed by another digit
  ['1.', '1.', '1'],
  ['007', '7', '7'],
  ['.5', '0.5', '0.5'],
  ['1.2.3', '1.23', '1.23'],
  ['..5', '5', '5'],
  ['1,,000', '1,000', '1,000'],
  ['1.123456789', '1.12345678', '1.12345678'],
  ['12345678901234567890', '12,345,678,901,234,567,890', '12,345,678,901,234,567,890'],
  ['.', '0.', '0'],
  ['QAV 12', '12', '12'],
  ['abc', '', ''],
])('shows “%s” as “%s” and keeps “%s”', (typed, shown, value) =>
  expect(readAmount(typed)).toEqual({ shown, value }),
);

test.each([
  ['1,234,', '1,234', ',', '1,234.'],
  ['1,234,', '1,234', '.', '1,234,'],
  ['1,2', '12', ',', '1.2'], // typed between the two
  ['1,23', '1,234', ',', '1,23'], // a digit was taken away, the comma is the field's own
  ['1,2345', '1,234', ',', '1,2345'],
  ['1.5,', '1.5', ',', '1.5,'],
  // pasted
  ['1,234', '', ',', '1,234'],
  ['0,5', '', ',', '0.5'],
  ['0,125', '', ',', '0.125'],
  ['1.234,5', '', ',', '1234.5'],
  ['0,5', '', '.', '0,5'],
])('“%s” after “%s”, where “%s” begins the decimals, is %s', (typed, before, sign, text) =>
  expect(withPoint(typed, before, sign)).toBe(text),
);

test.each([
  ['1,29', '12,934', '12,9'],
  ['1,234.5', '1,234.5', '1,234.5'],
  ['.', '0.', '0.'],
  ['0.19', '0.19234567', '0.19'],
  ['', '234', ''],
])('after “%s” was typed, the cursor of “%s” stands behind “%s”', (before, shown, left) =>
  expect(shown.slice(0, cursorPlace(shown, before))).toBe(left),
);

const prevStateInfo = { addressTo: '0xAb', amount: '1234.5' };
const checked = { recipientInfo: {}, estimateTransactionFee: { amount: '1234.5' }, prevStateInfo };
test.each([
  ['the same in other letters', '0xaB', '1,234.5', checked, false],
  ['another amount', '0xAb', '1,234.6', checked, true],
  ['another address', '0xAc', '1,234.5', checked, true],
  ['nothing looked up yet', '0xAb', '1,234.5', { ...checked, estimateTransactionFee: {} }, true],
  ['no recipient found', '0xAb', '1,234.5', { ...checked, prevStateInfo: { amount: '1234.5' } }, true],
])('with %s, a payment needs a new check: %5$s', (_, address, amount, state, isNeeded) =>
  expect(getStateBottomButtom(state, address, amount)).toBe(isNeeded),
);
