import { expect, test } from 'vitest';

import { EVENT_SHOW_BOTTOM_BAR } from '../../navigation/navigation';
import { deviceEvents } from '../../platform/deviceEvents';
import { createScrollRule, SHOW_HEADER } from './feedEvents';

test.each([
  ['a fast move down', 0, 50, { header: false, bar: false }],
  ['a slow one further down', 53, 93, { header: false }],
  ['a slow one near the top', 50, 90, {}],
  ['a fast move up', 500, 450, { header: true, bar: true }],
  ['a slow one up', 63, 60, { bar: true }],
  ['a slow one up, near the top', 43, 40, { header: true, bar: true }],
  ['a tremble', 300, 298, {}],
  ['the end of a pull', 0, -80, {}],
])('%s', (_, from, to, expected) => {
  const shown: { header?: boolean; bar?: boolean } = {};
  const follow = createScrollRule(1000);
  follow(from);
  const stops = [
    deviceEvents.on<boolean>(SHOW_HEADER, (isShown) => (shown.header = isShown)),
    deviceEvents.on<boolean>(EVENT_SHOW_BOTTOM_BAR, (isShown) => (shown.bar = isShown)),
  ];
  follow(to);
  stops.forEach((stop) => stop());
  expect(shown).toEqual(expected);
});
