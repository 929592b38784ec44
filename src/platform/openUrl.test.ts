import { expect, test, vi } from 'vitest';

import { links } from './links';
import { openUrl, openURLWithNotiId } from './openUrl';

const opened = () => {
  const open = vi.spyOn(links, 'open').mockResolvedValue();
  return () => open.mock.calls.flat();
};

test.each([
  ['https://group.talvimo.test/posts/1?a=b', 'talvimo:///posts/1?a=b'],
  ['https://elsewhere.test/group.talvimo.test', 'https://elsewhere.test/group.talvimo.test'],
  [
    'talvimochat://chat.talvimo.test/team/channels/town-square',
    'talvimochat://chat.talvimo.test/team/channels/town-square',
  ],
  ['MAILTO:ann@example.com', 'MAILTO:ann@example.com'],
])('%s is opened as %s', async (link, expected) => {
  const urls = opened();
  await openUrl(link);
  expect(urls()).toEqual([expected]);
});

test.each([
  'javascript:alert(1)',
  ' javascript:alert(1)',
  'file:///etc/passwd',
  'intent://x',
  'data:text/html,x',
  '//x',
])('%s is refused', async (link) => {
  const [urls, onError, onSuccess] = [opened(), vi.fn<() => void>(), vi.fn<() => void>()];
  await openUrl(link, onError, onSuccess);
  expect(urls()).toEqual([]);
  expect(onError).toHaveBeenCalledOnce();
  expect(onSuccess).not.toHaveBeenCalled();
});

test('a notification names itself in links with a query', async () => {
  const urls = opened();
  await openURLWithNotiId('talvimo:///posts/1?comment_id=2', 'n1');
  await openURLWithNotiId('talvimo:///posts/1', 'n1');
  expect(urls()).toEqual(['talvimo:///posts/1?comment_id=2&notiId=n1', 'talvimo:///posts/1']);
});
