import { expect, test } from 'vitest';

import { comeToRest } from './comeToRest';

const band = { minX: 10, maxX: 110, minY: 100, maxY: 500 };

test.each([
  ['on the middle', { x: 60, y: 300 }, { x: 10, y: 300 }],
  ['right of the middle', { x: 61, y: 300 }, { x: 110, y: 300 }],
  ['over the header', { x: -40, y: 20 }, { x: 10, y: 100 }],
  ['over the tab bar', { x: 300, y: 700 }, { x: 110, y: 500 }],
])('let go %s', (_, from, to) => {
  expect(comeToRest(from, band)).toEqual(to);
});
