import { act, renderHook, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useNetworkStore } from '../../store/networkStore';
import { resetAllStores } from '../../store/ofMember';
import { useAuthController } from '../../store/session/authController';
import { useHomeStore } from './homeStore';
import { loadMore, startFeed, useFeed } from './useFeed';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(async () => {
  useNetworkStore.getState().reset();
  useHomeStore.getState().reset();
  useAuthController.getState().reset();
  await backend.stop();
});

const asked = () => ['/newsfeed/', '/maintenance'].map((path) => backend.requests(path).length);
const setOnline = (isOnline: boolean) =>
  act(() =>
    useNetworkStore.setState((state) => {
      state.isInternetReachable = isOnline;
    }),
  );

test('asks once for what several reasons want, and goes on when the connection is back', async () => {
  const { result } = renderHook(useFeed);
  const shows = (count: number) => waitFor(() => expect(result.current.slot.data).toHaveLength(count));
  await shows(25);
  expect(asked()).toEqual([1, 0]);

  // A list asks with every move at its end.
  act(() => [1, 2, 3].forEach(loadMore));
  await shows(50);
  expect(asked()).toEqual([2, 1]);

  setOnline(false);
  setOnline(true);
  await shows(75);
  expect(asked()).toEqual([3, 2]);

  act(() => useHomeStore.getState().actions.setAttributeFilter('EXPLORE'));
  await shows(25);
  expect(asked()).toEqual([4, 2]);
});

test('a feed that began early serves the first show of its own member only', async () => {
  const { authUser, actions } = useAuthController.getState();
  const shown = async () => {
    backend.state.requests.length = 0;
    const { result, unmount } = renderHook(useFeed);
    await waitFor(() => expect(result.current.slot.data).toHaveLength(25));
    unmount();
    return asked()[0];
  };
  await startFeed();
  expect(await shown()).toBe(0);
  await startFeed();
  resetAllStores();
  actions.setAuthUser(authUser!);
  expect(await shown()).toBe(1);
});
