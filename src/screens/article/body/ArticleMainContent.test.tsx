import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

import { start } from '../../../../backend/server';
import { useMediaEmbedStore } from '../embed/mediaEmbedStore';
import { ArticleMainContent } from './ArticleMainContent';

test('every element of an article shows, and a video plays', async () => {
  const backend = await start();
  const article = [...backend.state.contents.values()].find(({ title }) =>
    title?.startsWith('Supper for twelve'),
  )!;
  await backend.stop();
  render(
    <ArticleMainContent
      isWhole
      data={{ id: article.id, type: 'ARTICLE', title: 'T', content: article.body }}
    />,
  );
  expect(screen.getByText('@ann.whitfield').getAttribute('role')).toBe('link');
  expect(screen.getByText(/3\. Turn everything off/)).toBeTruthy();
  expect(screen.getAllByRole('cell')).toHaveLength(9);
  expect(screen.getAllByRole('checkbox').map((box) => box.getAttribute('aria-checked'))).toEqual([
    'true',
    'false',
  ]);
  fireEvent.click(screen.getByText(/Media Embed/));
  expect(useMediaEmbedStore.getState()).toMatchObject({
    isOpen: true,
    url: expect.stringContaining('watch'),
  });
});

test('a line of a list that begins with a picture keeps its marker', () => {
  const picture = { type: 'img', url: 'https://pictures.example/pan.jpg', children: [{ text: '' }] };
  const line = {
    type: 'li',
    children: [{ type: 'lic', children: [{ text: '' }, picture, { text: 'Stir.' }] }],
  };
  const content = JSON.stringify([{ type: 'ol', children: [line, line] }]);
  render(<ArticleMainContent isWhole data={{ id: 'one', type: 'ARTICLE', title: 'T', content }} />);
  expect(screen.getAllByRole('listitem').map(({ textContent }) => textContent)).toEqual([
    '1. Stir.',
    '2. Stir.',
  ]);
});
