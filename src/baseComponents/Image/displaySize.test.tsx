import { Dimensions } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';

let sizes: typeof import('./displaySize');

beforeAll(async () => {
  // The width is read once, when the module loads.
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 1, fontScale: 1 });
  sizes = await import('./displaySize');
});

test.each([
  ['getImageSizeDisplaySingle', 4000, 3000, 358, 268.5],
  ['getImageSizeDisplaySingle', 3000, 4000, 300, 400],
  ['getImageSizeDisplaySingle', undefined, undefined, 358, 358],
  ['getImageSizeDisplaySingleInComment', 2000, 1000, 177, 88.5],
  ['getImageSizeDisplaySingleInComment', 1000, 2000, 177, 265],
  ['getImageSizeDisplayInSlide', 1000, 2000, 120, 240],
  ['getImageSizeDisplayInSlide', 2000, 1000, 318, 240],
] as const)('%s of %s × %s is %d × %d', (name, width, height, shownWidth, shownHeight) => {
  expect(sizes[name]({ width, height })).toEqual({ width: shownWidth, height: shownHeight });
});

test('a slide comes to rest where each picture begins', () => {
  const images = [
    { width: 1, height: 2 },
    { width: 2, height: 1 },
    { width: 1, height: 1 },
  ];
  expect(sizes.getOffsetImagesDisplayInSlide(images)).toEqual([0, 136, 462]);
});

test('fetches ahead what the cards will ask for', () => {
  const url = 'https://pictures.example/a.jpg';
  const images = [{ url: `${url}?1`, width: 1, height: 2 }, { url: `${url}?2` }];
  const contents = [
    { type: 'ARTICLE', media: { images } },
    { type: 'SERIES', coverMedia: { url } },
    { type: 'POST', media: { images } },
    { type: 'POST' },
    { type: 'POST', media: { images: images.slice(0, 1) } },
  ];
  expect(sizes.getImageUrlsForPreloadImagesOnNewsFeed(contents)).toEqual([
    `${url}?width=384`,
    `${url}?1&width=128`,
    `${url}?2&width=256`,
    `${url}?1&width=256`,
  ]);
});
