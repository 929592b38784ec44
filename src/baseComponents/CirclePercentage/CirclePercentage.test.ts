import { expect, test } from 'vitest';

import { rotationsOf } from './CirclePercentage';

test.each([
  [0, '0deg', '0deg'],
  [30, '0deg', '108deg'],
  [50, '0deg', '180deg'],
  [60, '36deg', '180deg'],
  [100, '180deg', '180deg'],
])('%i percent turn the halves by %s and %s', (percent, left, right) => {
  expect(rotationsOf(percent)).toEqual({ left, right });
});
