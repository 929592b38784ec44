import { render } from '@testing-library/react';
import { expect, test } from 'vitest';

import { NumericBadge } from './NumericBadge/NumericBadge';

test.each([
  [0, undefined, ''],
  [99, undefined, '99'],
  [100, undefined, '99+'],
  [12, 9, '9+'],
])('a badge for %i of at most %s says "%s"', (value, max, text) => {
  const { container } = render(<NumericBadge value={value} max={max} />);
  expect(container.textContent).toBe(text);
});
