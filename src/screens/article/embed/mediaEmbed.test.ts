import { expect, test } from 'vitest';

import { buildMediaEmbedLink, isMediaSourceSupported } from './mediaEmbed';
import { playerSource } from './playerSource.ts'; // the phones' one

test.each([
  ['https://www.youtube.com/watch?v=abc&t=4', 'https://www.youtube.com/embed/abc'],
  ['https://youtu.be/abc/', 'https://www.youtube.com/embed/abc'],
  ['https://youtu.be/watch?v=../a"b', 'https://www.youtube.com/embed/..%2Fa%22b'],
  ['https://vimeo.com/channels/staff/77', 'https://player.vimeo.com/video/77'],
  ['https://dai.ly/x8', 'https://www.dailymotion.com/embed/video/x8'],
  ['https://v.youku.com/v_show/id_XNDg.html', 'https://player.youku.com/embed/XNDg'],
  ['https://coub.com/view/2k', 'https://coub.com/embed/2k'],
  ['http://media.publit.io/file/a.html', 'https://media.publit.io/file/a.html'],
])('%s plays at %s', (link, expected) => {
  expect(isMediaSourceSupported(link)).toBe(true);
  expect(buildMediaEmbedLink(link)).toBe(expected);
});

test.each([
  'https://youtube.com.evil.example/watch?v=a',
  'https://notvimeo.com/1',
  'https://evil.example/?vimeo.com',
  'javascript://vimeo.com/%0aalert(1)',
  'vimeo.com/1',
  '',
])('%s is no provider’s', (link) => {
  expect(isMediaSourceSupported(link)).toBe(false);
});

test('a provider that plays within a page gets one, and nothing gets out of it', () => {
  const { html, baseUrl } = playerSource('https://media.publit.io/a?"><script>1</script>');
  expect(html).toContain('<iframe src="https://media.publit.io/a?&quot;>&lt;script>1&lt;/script>"');
  expect(baseUrl).toMatch(/^https:/);
  expect(playerSource('https://vimeo.com/1')).toMatchObject({ headers: { Referer: baseUrl } });
});
