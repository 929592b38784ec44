/*
 * Checks that parts compare as numbers, so 2 comes before 10, that a missing part counts as 0, and
 * that text which is no version gives false on either side.
 */
import { expect, test } from 'vitest';

import { isOlderVersion } from './isOlderVersion';

test.each([
  ['1.2.3', '1.10.0', true],
  ['1.10.0', '1.2.3', false],
  ['1.2.3', '1.2.3', false],
  ['1.2', '1.2.1', true],
  ['', '9.0.0', false],
  ['1.2.3', 'soon', false],
])('%s before %s: %s', (version, other, expected) => {
  expect(isOlderVersion(version, other)).toBe(expected);
});
