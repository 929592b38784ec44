import { expect, test } from 'vitest';

import { doubleTapped, drawnSize, pinched, settled, unzoomed } from './zoom';

const page = { width: 400, height: 800 };
const drawn = drawnSize(page, 2); // 400 × 200
const middle = { x: 0, y: 0 };

test('what lies between two fingers stays there', () => {
  const before = { scale: 2, x: 30, y: 0 };
  const from = { x: 50, y: 20 };
  const to = { x: 60, y: 10 };
  const { scale, x, y } = pinched(before, from, to, 2);
  const spot = { x: (from.x - before.x) / before.scale, y: (from.y - before.y) / before.scale };
  expect(scale).toBe(3);
  expect([spot.x * scale + x, spot.y * scale + y]).toEqual([to.x, to.y]);
});

test.each([
  ['too small', { scale: 0.8, x: 12, y: 7 }, unzoomed],
  ['too large', { scale: 6, x: 100, y: 0 }, { scale: 3, x: 50, y: 0 }],
  ['over an edge', { scale: 2, x: -500, y: 0 }, { scale: 2, x: -200, y: 0 }],
  ['away from edges that the page shows anyway', { scale: 2, x: 0, y: 90 }, { scale: 2, x: 0, y: 0 }],
])('a picture comes to rest: %s', (_, zoom, wanted) => {
  const rest = settled(zoom, page, drawn, 3);
  expect([rest.scale, rest.x + 0, rest.y + 0]).toEqual([wanted.scale, wanted.x, wanted.y]);
});

test('a double tap zooms into its point, and out again', () => {
  const into = doubleTapped(unzoomed, { x: -50, y: 0 }, page, drawn, 3);
  expect([into.scale, into.x]).toEqual([3, 100]);
  expect(doubleTapped(into, middle, page, drawn, 3)).toEqual(unzoomed);
});
