import { Dimensions, PixelRatio } from 'react-native';
import { beforeAll, expect, test, vi } from 'vitest';

let helpers: typeof import('./videoHelpers');
const full = 358;

beforeAll(async () => {
  // The width is read once, when the module loads.
  vi.spyOn(Dimensions, 'get').mockReturnValue({ width: 390, height: 844, scale: 1, fontScale: 1 });
  helpers = await import('./videoHelpers');
});

test.each([
  ['https://a.test/film.MOV', 'MOV'],
  ['https://a.test/film.mp4?x=1', 'mp4?x=1'], // a page of the provider's
  ['https://a.test/watch', 'test/watch'],
  ['stream', 'm3u8'],
  ['.mp4', 'm3u8'],
  ['film.', 'm3u8'],
  [undefined, 'm3u8'],
])('%s ends in %s', (src, expected) => expect(helpers.getVideoExtention(src)).toBe(expected));

test.each([
  ['https://www.youtube.com/watch?list=a&v=aqz-KE-bpKQ&t=1', 'aqz-KE-bpKQ'],
  ['https://youtu.be/aqz-KE-bpKQ?si=a', 'aqz-KE-bpKQ'],
  ['https://m.youtube.com/shorts/aqz-KE-bpKQ', 'aqz-KE-bpKQ'],
  ['https://youtube.com.evil.test/watch?v=aqz-KE-bpKQ', undefined],
  ['https://evil.test/?u=https://youtu.be/aqz-KE-bpKQ', undefined],
])('the video of %s is %s', (src, id) => expect(helpers.parseVideoUrl(src)?.id).toBe(id));

test.each([
  ['https://a.test/v', 'https://a.test/v?autoplay=1'],
  ['https://a.test/v?b=1', 'https://a.test/v?b=1&autoplay=1'],
  ['https://a.test/v?autoplay=0&b=1', 'https://a.test/v?autoplay=1&b=1'],
  ['https://a.test/v?autoplay=1', 'https://a.test/v?autoplay=1'],
])('%s plays at once as %s', (url, expected) => expect(helpers.getAutoplayUrl(url)).toBe(expected));

const stills = [1280, 320, 640].map((width) => ({ url: `${width}.jpg`, width }));
test.each([
  ['wide', { width: 1920, height: 1080 }, { videoWidth: full, videoHeight: (full * 9) / 16 }],
  ['high', { width: 1080, height: 1920 }, { videoWidth: 225, videoHeight: 400 }],
  ['of unknown size', {}, { videoWidth: full, videoHeight: full }],
])('a %s video keeps its form', (_, size, expected) => {
  expect(helpers.getVideoPosterInfo({ ...size, thumbnails: stills })).toMatchObject(expected);
});

test.each([
  [1, '320.jpg'],
  [2, '640.jpg'],
  [9, '1280.jpg'],
])('at density %i the still picture is %s', (density, url) => {
  vi.spyOn(PixelRatio, 'get').mockReturnValue(density);
  const high = { width: 1080, height: 1920 }; // 225 points wide
  expect(helpers.getVideoPosterInfo({ ...high, thumbnails: stills }).url).toBe(url);
});
