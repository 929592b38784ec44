/*
 * Checks that parsing an article's body copes with input of any shape, and that lines and pictures
 * are found at any level.
 */
import { expect, test } from 'vitest';

import { getListImage, getListItems, parseArticleBody } from './articleBody';

const parse = (value: unknown) => parseArticleBody(JSON.stringify(value));

test('what others wrote wrongly is left out', () => {
  // JSON that breaks off and JSON that is no list both give an empty body instead of an error.
  expect(parseArticleBody('[{"type":"p","chil')).toEqual([]);
  expect(parse({ type: 'p' })).toEqual([]);
  const [paragraph, image, table] = parse([
    { type: 'p', children: [{ text: 7 }, null, 'text', { text: 'a', bold: 'yes' }], align: {} },
    { type: 'img', url: ['x'], caption: 'none' },
    { type: 'table', colSizes: ['5', -3, 80], children: 'rows' },
    4,
  ]);
  // The null and the bare string are dropped, while a run whose text is a number stays as an empty
  // one.
  expect(paragraph!.children).toMatchObject([{ text: '' }, { text: 'a', bold: false }]);
  expect(paragraph!.align).toBeUndefined();
  expect([image!.url, image!.caption]).toEqual([undefined, undefined]);
  // Bad widths become 0 rather than vanish, so 80 still belongs to the third column.
  expect([table!.colSizes, table!.children]).toEqual([[0, 0, 80], undefined]);
});

test('a body that goes on and on inwards ends somewhere', () => {
  // 3000 paragraphs, each inside the last. The parser stops at its own limit of 40 levels, and the
  // loop below counts how many are left.
  const deep = `${'{"type":"p","children":['.repeat(3000)}${']}'.repeat(3000)}`;
  let depth = 0;
  for (let node = parseArticleBody(`[${deep}]`)[0]; node; node = node.children?.[0]) depth++;
  expect(depth).toBeLessThan(100);
});

test('lists within lists give further lines, and pictures are found wherever they stand', () => {
  const line = (text: string) => ({ type: 'lic', children: [{ text }] });
  const [list, quote] = parse([
    {
      type: 'ul',
      children: [
        { type: 'li', children: [line('one')] },
        {
          type: 'li',
          children: [line('two'), { type: 'ol', children: [{ type: 'li', children: [line('three')] }] }],
        },
        { type: 'li', children: [{ type: 'p', children: [{ text: 'no line' }] }] },
      ],
    },
    { type: 'blockquote', children: [{ text: 'a' }, { type: 'img', url: 'b', children: [{ type: 'img' }] }] },
  ]);
  // Only lic elements count as lines, so the item that holds a paragraph adds none.
  expect(getListItems(list).map(({ children }) => children![0]!.text)).toEqual(['one', 'two', 'three']);
  // The search doesn't look inside a picture it has found, so the one within b is not listed.
  expect(getListImage(quote).map(({ url }) => url)).toEqual(['b']);
});
