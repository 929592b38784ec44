import { expect, test } from 'vitest';

import { type Placement, placePopover } from './placePopover';

const window = { width: 390, height: 844 };
const anchorAt = (x: number, y: number) => ({ x, y, width: 20, height: 20 });

test.each<[string, Placement, number, number, object]>([
  ['above the middle of its anchor', 'top', 190, 400, { side: 'top', left: 150, top: 356 }],
  ['below when there is no room above', 'top', 190, 20, { side: 'bottom', left: 150, top: 44 }],
  ['above when there is no room below', 'bottom', 190, 810, { side: 'top', left: 150, top: 766 }],
  ['inside the window beside its left edge', 'top', 0, 400, { side: 'top', left: 8, top: 356 }],
  ['beside its anchor', 'right', 190, 400, { side: 'right', left: 214, top: 390 }],
  ['on the other side at the edge', 'right', 340, 400, { side: 'left', left: 236, top: 390 }],
])('a bubble stands %s', (_, side, x, y, place) => {
  const bubble = { width: 100, height: 40 };
  expect(placePopover(anchorAt(x, y), side, { bubble, window, gap: 4, inset: 8 })).toEqual(place);
});

test('a bubble that is too wide for either side stands above', () => {
  const bubble = { width: 300, height: 40 };
  const place = placePopover(anchorAt(190, 400), 'right', { bubble, window, gap: 4, inset: 8 });
  expect(place).toEqual({ side: 'top', left: 50, top: 356 });
});
