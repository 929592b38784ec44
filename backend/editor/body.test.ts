/*
 * Checks that a stored body survives its way into the editor's form and back. The sample is taken
 * apart with `createBody`, left alone or changed in one place, and put together again with `give`.
 */
import type { Descendant, TElement } from 'platejs';
import { expect, test } from 'vitest';

import { createBody, inlineImage, type StoredNode } from './body';

const leaf = (text: string) => ({ text });
/**
 * Holds odd cases on purpose: a picture within a line and one on its own, extra fields, and a
 * heading without children.
 */
const stored: StoredNode[] = [
  {
    type: 'p',
    id: 7,
    children: [leaf('Soup '), { type: 'img', url: 'https://a.example/b', children: [leaf('img')] }],
  },
  { type: 'img', url: 'https://a.example/c', caption: [leaf('Pot')], children: [leaf('img')] },
  {
    type: 'table',
    colSizes: [0, 90],
    children: [{ type: 'tr', children: [{ type: 'td', children: [{ type: 'h4' }] }] }],
  },
];

test('a body that nobody touches comes out as it went in', () => {
  const { value, give } = createBody(stored);
  expect(give(value as Descendant[])).toEqual(stored);
});

test('of a changed body only the changed node differs', () => {
  const { value, give } = createBody(stored);
  const [first, ...others] = value as [TElement, ...Descendant[]];
  expect((first.children[1] as TElement).type).toBe(inlineImage); // the editor knows those of their own line otherwise
  // A new object for the paragraph alone; its picture remains the very node that `createBody`
  // remembers.
  const changed = { ...first, children: [leaf('Stew '), ...first.children.slice(1)] };
  const given = give([changed, ...others]);
  expect(given).toEqual([
    { ...stored[0], children: [leaf('Stew '), stored[0]!.children![1]] },
    ...stored.slice(1),
  ]);
  // The same object, not just an equal one: `write` keeps its results by node and would otherwise
  // write the table anew.
  expect(given[2]).toBe(stored[2]);
});

test('what is no body begins empty, and each element has something to stand in', () => {
  const empty = [{ type: 'p', children: [leaf('')] }];
  for (const broken of [undefined, 'text', [], [null, 3]]) expect(createBody(broken).value).toEqual(empty);
  expect(createBody([{ type: 'p' }, { children: 'x', type: 'h1' }]).value).toMatchObject([
    { children: [leaf('')] },
    { children: [leaf('')] },
  ]);
});
