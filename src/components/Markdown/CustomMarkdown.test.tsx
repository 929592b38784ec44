import { render } from '@testing-library/react';
import { expect, it } from 'vitest';

import { CustomMarkdown } from './CustomMarkdown';
import { getFirstMention, type MentionKey } from './highlightMentions';

const ann = { key: 'Ann' };

it.each<[string, MentionKey[], number, string?]>([
  ['alice and bob', [{ key: 'bob' }, { key: 'alice' }], 0, 'alice'],
  ['see alice_ now', [{ key: ' ' }, { key: 'alice' }], 4, 'alice'],
  ['alicex', [{ key: 'alice' }], -1],
  ['昨日東京で', [{ key: '東京' }], 2, '東京'],
  ['ann, Ann', [{ ...ann, caseSensitive: true }], 5, 'Ann'],
  ['c++ (ann)', [{ key: '(ann)' }, ann], 5, 'Ann'],
])('finds who is meant first in "%s"', (text, keys, index, key) => {
  const found = getFirstMention(text, keys);
  expect([found.index, found.mention?.key]).toEqual([index, key]);
});

it.each([
  ['hi ann and **Ann**, not annex', ['ann', 'Ann']],
  ['- ann_ says\n\n> "ann"', ['ann', 'ann']],
  ['@ann @ann.smith @annx', ['@ann', '@ann.smith']],
])('marks every mention in "%s"', (value, marked) => {
  const { container } = render(<CustomMarkdown value={value} mentionKeys={[ann]} />);
  const marks = [...container.querySelectorAll('*')].filter((element) =>
    /255, ?212, ?112/.test(getComputedStyle(element).backgroundColor),
  );
  expect(marks.map(({ textContent }) => textContent)).toEqual(marked);
});

it('draws hashtags, pictures and inner lists plainly where it is told to', () => {
  const value = 'A #sourdoughbread\n\n![x](https://a.example/b.png)\n\n- outer\n  - inner';
  const { container } = render(<CustomMarkdown value={value} disableHashtags disableImage flatList />);
  expect(container.textContent).toBe('A #sourdoughbreadhttps://a.example/b.png•outer•inner');
  expect(container.querySelector('img')).toBeNull();
});
