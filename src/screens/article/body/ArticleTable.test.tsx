import { expect, test } from 'vitest';

import { widened } from './ArticleTable';

test.each([1, 1.5, 2.625, 2.75, 3, 3.5])(
  'a column stays as wide as its widest cell at %s pixels a point',
  (density) => {
    /** What a phone tells of a cell that begins somewhere and is so wide. */
    const laidOut = (left: number, width: number) =>
      (Math.round((left + width) * density) - Math.round(left * density)) / density;
    for (let left = 0; left < 400; left += 7.3) {
      const width = widened(undefined, laidOut(left, 61.4));
      expect(width).toBeGreaterThan(61.4);
      expect(widened(width, laidOut(left, width), 1 / density)).toBe(width);
    }
  },
);
