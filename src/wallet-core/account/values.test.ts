import { expect, test } from 'vitest';

import { readBalance } from './TransferringAccount';
import { UserOperationBuilder } from './UserOperationBuilder';
import { parseEstGasToNumber, toHex } from './values';

test.each([
  ['0x64', undefined, 120n],
  ['64', undefined, 120n],
  ['0x64', 0, 100n],
  [100, undefined, 100n],
  [0, undefined, 7n],
  ['', undefined, 7n],
])('a fee of %j, raised by %j, becomes %d', (value, bump, fee) => {
  const builder = new UserOperationBuilder().setPartial({ maxFeePerGas: 7, maxPriorityFeePerGas: 7 });
  const op = builder.setMaxFeePerGas(value, bump).setMaxPriorityFeePerGas(value, bump).getOp();
  expect([op.maxFeePerGas, op.maxPriorityFeePerGas]).toEqual([fee, fee]);
});

test('gas is read from hexadecimal digits, and written with a quarter on top', () => {
  expect(['0x5208', '5208', '0x5208z', 'z'].map(parseEstGasToNumber)).toEqual([21000, 21000, 21000, NaN]);
  expect([100, '3', '0x64', 10n ** 20n].map(toHex)).toEqual(['0x7d', '0x3', '0x7d', '0x6c6b935b8bbd40000']);
});

const word = (value: number) => `0x${value.toString(16).padStart(64, '0')}`;
test.each([
  [word(1500), word(3), true, '1.5'],
  [word(7), word(0), true, '7'],
  [word(1500), word(3), false, '0'],
  ['0x', word(3), true, '0'],
  [word(1), word(200), true, '0'],
])('a balance of %s with %s decimals (answered: %s) is %s', (balance, decimals, success, shown) => {
  const answers = [
    { success: true, returnData: balance },
    { success, returnData: decimals },
  ];
  expect(readBalance(answers)).toBe(shown);
});
