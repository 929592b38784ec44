import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import type { ContentRecord } from '../../api/contentTypes';
import { getDefaultValues, initDefaultValuesForm } from './seoForm';

let backend: Awaited<ReturnType<typeof startBackend>>;
let mine: ContentRecord;
beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const post = [...backend.state.contents.values()].find(
    ({ actorId, type, status }) => actorId === userId && type === 'POST' && status === 'PUBLISHED',
  )!;
  post.seo = { slug: 'soup', title: 'Soup for twelve', description: '' };
  mine = { id: post.id, type: 'POST', content: '**Soup** at seven' };
});
afterAll(() => backend.stop());

const picture = { url: '/a.jpg' };
test.each([
  [
    { type: 'POST', content: `**${'a'.repeat(200)}**` },
    { title: 64, description: 160, images: 0 },
  ],
  [
    { type: 'POST', content: 'Hi', media: { images: [picture, picture] } },
    { title: 2, description: 2, images: 1 },
  ],
  [
    { type: 'ARTICLE', title: 'T', summary: 'Sum', coverMedia: picture },
    { title: 1, description: 3, images: 1 },
  ],
  [
    { type: 'SERIES', title: 'T', summary: 'Sum' },
    { title: 0, description: 0, images: 0 },
  ],
] as const)('what %j offers for its page', (content, lengths) => {
  const { title, description, images } = getDefaultValues(content as unknown as ContentRecord);
  expect({ title: title.length, description: description.length, images: images.length }).toEqual(lengths);
});

test('a page that is public begins with what it says', async () => {
  expect(await initDefaultValuesForm(mine)).toMatchObject({ title: 'Soup at seven' });
  const published = await initDefaultValuesForm({ ...mine, isPublishedSeo: true });
  expect(published).toEqual({ title: 'Soup for twelve', description: '', images: [] });
});
