import { beforeEach, expect, test } from 'vitest';

import { useAuthController } from '../store/session/authController';
import { linking, startLink } from './linking';

const id = '0a1b2c3d-0000-4000-8000-00000000000a';
const stateOf = (path: string) => linking.getStateFromPath!(path, undefined) as never;
const main = (tab: string, ...above: object[]) => ({
  routes: [
    {
      name: 'MainStack',
      state: { routes: [{ name: 'main', state: { routes: [{ name: tab }] } }, ...above] },
    },
  ],
});

beforeEach(() => {
  const session = { accessToken: 'a', idToken: 'i', refreshToken: 'r', expiration: 0 };
  useAuthController.getState().actions.setAuthUser({ username: 'ann', userId: 'u1', session });
  startLink.current = '';
});

test.each<[string, object]>([
  ['/', main('home')],
  ['/tab/communities', main('communities')],
  ['/app/communities', main('home', { name: 'communities', params: {} })],
  [
    '/app/community-detail?communityId=1&queryTimeline=%7E%7B%22a%22%3A1%7D&text=%7E%22%7Ex%22',
    main('home', {
      name: 'community-detail',
      params: { communityId: '1', queryTimeline: { a: 1 }, text: '~x' },
    }),
  ],
])('%s leads to its screen, and the screen has that address', (path, state) => {
  expect(stateOf(path)).toEqual(state);
  expect(linking.getPathFromState!(state as never, undefined)).toBe(path);
});

test('what a service left empty is missing, and no fault', () => {
  const params = { groupId: 'g1', communityId: null };
  expect(stateOf('/app/group-detail?groupId=g1&communityId=%7Enull')).toEqual(
    main('home', { name: 'group-detail', params }),
  );
});

test('a link to a tab opens the tab itself', () => {
  expect(stateOf('/notifications/invitation?id=5')).toMatchObject({
    routes: [{ state: { routes: [{ state: { routes: [{ name: 'notification' }] } }] } }],
  });
});

test.each([
  'hidden-content?type=POST',
  'your-quiz?type=',
  'your-quiz',
  'edit-tag?tag=',
  'edit-tag?tag=%7E%7B%22id%22%3A1%7D',
  'search-main?tag=garden',
  'preview-draft-quiz-notification?quizId=1',
])('/app/%s can not be opened, and says so', (path) => {
  const notFound = { name: 'not-found', params: { userId: 'u1' } };
  expect(stateOf(`/app/${path}`)).toEqual(main('home', notFound));
});

test.each([
  ['money moves on no screen that an address opens', '/app/confirm-transaction?to=me', ''],
  ['an unknown address is the home page', '/app/constructor', ''],
  ['what takes more than a screen is followed later', '/ref/abc', 'talvimo:///ref/abc'],
])('%s', (_, path, followed) => {
  expect(stateOf(path)).toEqual(main('home'));
  expect(startLink.current).toBe(followed);
});

test('without a session every address leads to sign-in, and a link is kept', () => {
  useAuthController.getState().reset();
  expect(stateOf(`/posts/${id}`)).toEqual({
    routes: [{ name: 'AuthStack', state: { routes: [{ name: 'sign-in' }] } }],
  });
  expect(startLink.current).toBe(`talvimo:///posts/${id}`);
});
