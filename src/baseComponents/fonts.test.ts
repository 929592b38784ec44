import { readFileSync } from 'node:fs';

import { expect, test } from 'vitest';

test('all parts of a font name the same weights: browsers leave out those that differ', () => {
  const weights: Record<string, string[]> = {};
  for (const [face] of readFileSync('public/fonts/inter.css', 'utf8').matchAll(/@font-face \{.*?\}/gs)) {
    const [family, style, weight = ''] = ['family', 'style', 'weight'].map(
      (name) => new RegExp(`font-${name}: (.*);`).exec(face)?.[1],
    );
    (weights[`${family} ${style}`] ??= []).push(weight);
  }
  expect(weights["'Inter' normal"]!.length).toBeGreaterThan(1);
  expect(Object.values(weights).filter((some) => new Set(some).size > 1)).toEqual([]);
});
