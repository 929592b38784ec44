import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { MarkdownView } from './MarkdownView';

const show = (text: unknown, limitMarkdownTypes = false) => {
  const { container, unmount } = render(
    <MarkdownView limitMarkdownTypes={limitMarkdownTypes}>{text}</MarkdownView>,
  );
  const found = {
    text: container.textContent,
    links: screen.queryAllByRole('link').map(({ textContent }) => textContent),
    headings: screen.queryAllByRole('heading').length,
  };
  unmount();
  return found;
};

test.each([
  ['# Title', { text: 'Title', headings: 1 }],
  ['line<br>next', { text: 'line\nnext' }],
  ['line\nnext', { text: 'line\nnext' }],
  ['see [x](https://y.com) or z.com', { links: ['x', 'z.com'] }],
  ['Hello @[u:12:Ann Whitfield]!', { text: 'Hello @Ann Whitfield!' }],
  ['3 == 4, and 4 == 4 **too**', { text: '3 == 4, and 4 == 4 too' }],
  [12, { text: '' }],
])('%j', (text, wanted) => {
  expect(show(text)).toMatchObject(wanted);
});

test.each([
  ['# Title', { text: '# Title', headings: 0 }],
  ['- item', { text: '- item' }],
  ['[x](y) and z.com', { text: '[x](y) and z.com', links: ['z.com'] }],
  [
    '==so== https://y.com/==so==up?a==',
    { text: 'so https://y.com/soup?a==', links: ['https://y.com/soup?a=='] },
  ],
  ['==https://y.com/soup==', { links: ['https://y.com/soup'] }],
  ['@[u:12:==Ann== Whitfield]', { text: '@Ann Whitfield' }],
])('a few lines of %j', (text, wanted) => {
  expect(show(text, true)).toMatchObject(wanted);
});

test('what was found stands out, with its own marks', () => {
  render(<MarkdownView limitMarkdownTypes>{'a ==very **good**== soup'}</MarkdownView>);
  const mark = screen.getByText(/^very/);
  expect(mark.textContent).toBe('very good');
  expect(getComputedStyle(mark).backgroundColor).toContain('246, 239, 121');
});
