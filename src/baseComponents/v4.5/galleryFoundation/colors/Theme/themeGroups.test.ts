import { expect, test } from 'vitest';

import { createColorArgs } from './themeGroups';

test('colours stand together by the word behind “color”, the others where the first of them came', () => {
  const groups = createColorArgs({
    colorTextLink: '1',
    tint: '2',
    colorBorder: '3',
    colorTextTitle: '4',
    colorful: '5',
  });
  expect(groups.map(({ title, data }) => [title, data.map(({ name }) => name)])).toEqual([
    ['Text', ['colorTextLink', 'colorTextTitle']],
    ['Others', ['tint', 'colorful']],
    ['Border', ['colorBorder']],
  ]);
});
