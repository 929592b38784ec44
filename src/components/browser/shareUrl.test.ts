import { Platform } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';

import { links } from '../../platform/links';
import { shareUrl } from './shareUrl';

const { OS } = Platform;
afterEach(() => void Object.assign(Platform, { OS }));

const [link, encoded] = ['https://a.test/?b=1&c=2', 'https%3A%2F%2Fa.test%2F%3Fb%3D1%26c%3D2'];
const app = `fb://share?link=${encoded}`;
const page = `https://www.facebook.com/sharer/sharer.php?u=${encoded}`;

test.each([
  ['ios', 'with Facebook', true, [app]],
  ['ios', 'without Facebook', false, [app, page]],
  ['android', 'with Facebook', true, [page]],
])('on %s %s a link is shared in the best place', async (system, _, hasApp, expected) => {
  Object.assign(Platform, { OS: system });
  const open = vi
    .spyOn(links, 'open')
    .mockImplementation((url) => (hasApp || url === page ? Promise.resolve() : Promise.reject(new Error())));
  await shareUrl('facebook', link);
  await vi.waitFor(() => expect(open.mock.calls.flat()).toEqual(expected));
});
