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
