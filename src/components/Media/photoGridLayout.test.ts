import { expect, test } from 'vitest';

import { initLayoutImages } from './photoGridLayout';

const wide = { width: 1000, height: 500 };
const tall = { width: 600, height: 1000 };
const square = { width: 10, height: 10 };

test.each([
  ['one wide', [wide], { height: 187.5, largeWidth: 375 }],
  ['one tall', [tall], { height: 625, largeWidth: 375 }],
  [
    'one very tall',
    [{ width: 400, height: 1000 }],
    { height: 560, largeWidth: 292.5, isOnlyOneLongImage: true },
  ],
  ['one of unknown size', [{}], { height: 375 }],
  ['two wide', [wide, wide], { height: 375, direction: 'column', largeWidth: 375 }],
  ['a tall and a wide', [tall, wide], { height: 187.5, direction: 'row', largeWidth: 185.5 }],
  ['two square', [square, square], { height: 187.5, direction: 'row' }],
  ['two tall', [tall, tall], { height: 375, direction: 'row' }],
  ['many after a tall', [tall, wide, wide], { height: 375, direction: 'row', smallDirection: 'column' }],
  ['many after a wide', [wide, tall, wide], { height: 375, direction: 'column', smallDirection: 'row' }],
])('%s', (_, images, wanted) => {
  expect(initLayoutImages(images, 375, 800)).toMatchObject(wanted);
});
