import { act, renderHook, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { useNetworkStore } from '../../store/networkStore';
import { useContentDetail } from './useContentDetail';

vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<typeof import('@react-navigation/native')>()),
  useIsFocused: () => true,
}));

let backend: Awaited<ReturnType<typeof startBackend>>;
let postId = '';
const onLoaded = vi.fn<() => void>();
const open = () => renderHook(() => useContentDetail({ id: postId, type: 'POST', notiId: 'n' }, onLoaded));
const setOnline = (isOnline: boolean) =>
  act(() =>
    useNetworkStore.setState((state) => {
      state.isInternetReachable = isOnline;
    }),
  );

beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  postId = [...backend.state.contents.values()].find(
    ({ type, status, groupIds }) =>
      type === 'POST' &&
      status === 'PUBLISHED' &&
      groupIds.some((id) => backend.state.groups.get(id)!.members.has(userId)),
  )!.id;
});
beforeEach(() => {
  usePostsStore.getState().reset();
  onLoaded.mockClear();
});
afterAll(async () => {
  useNetworkStore.getState().reset();
  await backend.stop();
});

test('a page that was opened offline loads when the connection is back, and only once', async () => {
  setOnline(false);
  const { result } = open();
  expect(result.current).toMatchObject({ hasFailed: true, content: undefined });
  setOnline(true);
  await waitFor(() => expect(result.current).toMatchObject({ hasFailed: false, content: { id: postId } }));
  setOnline(false);
  setOnline(true);
  expect(result.current.hasFailed).toBe(false);
  expect(onLoaded).toHaveBeenCalledTimes(1);
  expect(backend.requests(`posts/${postId}`)).toHaveLength(1);
});

test('a post that was refused says so, until it is read again', async () => {
  backend.faults.once('GET /v1/content/posts/:id', { status: 403, code: 'content.group_join_required' });
  const { result, unmount } = open();
  await waitFor(() => expect(result.current.isShut).toBe(true));
  unmount();
  const again = open();
  await waitFor(() => expect(again.result.current).toMatchObject({ isShut: false, content: { id: postId } }));
});

test('the page of a post that is gone closes', async () => {
  const back = vi.spyOn(rootNavigation, 'goBack');
  vi.spyOn(rootNavigation, 'canGoBack', 'get').mockReturnValue(true);
  open();
  await waitFor(() => expect(onLoaded).toHaveBeenCalled());
  act(() => usePostsStore.getState().actions.updatePostById(postId, { reported: true }));
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});
