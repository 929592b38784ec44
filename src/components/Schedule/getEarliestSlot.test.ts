import { expect, test } from 'vitest';

import { getEarliestSlot } from './getEarliestSlot';

test.each([
  ['10:00:59', '10:30'],
  ['10:01:00', '11:00'],
  ['10:29:59', '11:00'],
  ['10:30:00', '11:00'],
  ['10:31:00', '11:30'],
  ['23:40:00', '00:30'],
])('at %s the earliest slot is %s', (now, slot) => {
  const found = getEarliestSlot(new Date(`2026-12-24T${now}.500`));
  expect(found.toTimeString().slice(0, 8)).toBe(`${slot}:00`);
  expect(found.getMilliseconds()).toBe(0);
});
