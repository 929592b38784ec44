import { expect, test } from 'vitest';

import { placesWhile } from './slotPositions';

const drag = (slot: number, ...lefts: number[]) =>
  lefts.reduce<readonly number[]>((places, left) => placesWhile(places, slot, left), [0, 1, 2]);

test.each([
  ['to the far right', 0, [10, 65, 129], [2, 0, 1]],
  ['right, but not past the neighbour’s edge', 0, [64], [0, 1, 2]],
  ['a little to the left', 1, [63], [1, 0, 2]],
  ['left and back to where it began', 1, [63, 64], [1, 0, 2]],
  ['right past its neighbour and back over its first place', 0, [65, 63], [0, 1, 2]],
  ['further left than there is a place', 0, [-30], [0, 1, 2]],
])('a slot that is dragged %s', (_, slot, lefts, places) => {
  expect(drag(slot, ...lefts)).toEqual(places);
});
