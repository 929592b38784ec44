import { expect, test } from 'vitest';

import { createColorArgs, fillToMultipleOf } from './paletteEntries';

test('the steps of a hue come from the darkest to the lightest', () => {
  const colors = createColorArgs({ 1: '#fff', 5: '#ccc', 10: '#999', 70: '#000' }, 'Gray');
  expect(colors.map(({ name }) => name)).toEqual(['Gray-70', 'Gray-10', 'Gray-5', 'Gray-1']);
});

test.each([
  [10, 12],
  [12, 12],
  [0, 0],
])('%i colours stand in %i cells', (count, cells) => {
  expect(fillToMultipleOf(Array<string>(count).fill('#fff'), 4)).toHaveLength(cells);
});
