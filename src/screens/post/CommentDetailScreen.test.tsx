import { act, render, screen, waitFor } from '@testing-library/react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCommentsStore } from '../../store/content/commentsStore';
import { deleteComment } from '../../store/content/deleteComment';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { useNetworkStore } from '../../store/networkStore';
import { CommentDetailScreen } from './CommentDetailScreen';

vi.mock('@react-navigation/native', async (original) => ({
  ...(await original<typeof import('@react-navigation/native')>()),
  useIsFocused: () => true,
  useFocusEffect: () => undefined,
}));
// What one writes with has its own tests.
vi.mock('../../components/Comment/CommentInputView', () => ({ CommentInputView: () => null }));

let backend: Awaited<ReturnType<typeof startBackend>>;
let postId = '';
let userId = '';
let answer = () => {};
const route = 'GET /v1/content/comments/:id';
const published = () => backend.state.comments.get(postId)!;
const open = (commentId: string, isReported = false) => {
  const props = { route: { params: { postId, commentId, isReported } }, navigation: {} };
  const insets = { top: 0, bottom: 0, left: 0, right: 0 };
  return render(
    <SafeAreaInsetsContext value={insets}>
      <CommentDetailScreen {...(props as unknown as ScreenProps<'comment-detail'>)} />
    </SafeAreaInsetsContext>,
  );
};

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  postId = [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!.id;
  await usePostsStore.getState().actions.getPostDetail({ postId, isLoadComment: true });
});
beforeEach(() => {
  backend.faults.clear();
  for (const store of [useCommentsStore, usePostsStore]) store.getState().reset();
});
afterAll(async () => {
  useNetworkStore.getState().reset();
  await backend.stop();
});

test('a thread that could not be loaded says so, and is there after another try', async () => {
  const head = published().find(({ parentId }) => !parentId)!;
  backend.faults.once(route, { status: 500 });
  open(head.id);
  const retry = await screen.findByTestId('load_failed.retry');
  act(() => retry.click());
  await waitFor(() => expect(screen.getAllByTestId('comment_view').length).toBeGreaterThan(0));
  expect(screen.queryByTestId('load_failed.retry')).toBeNull();
});

test('a thread that was reported until it was deleted is not shown as an empty one', async () => {
  backend.faults.once(route, { status: 404, code: 'comment.reported_and_deleted' });
  open('gone');
  expect(await screen.findByTestId('content_shut')).toBeTruthy();
});

test('a deleted thread that was left meanwhile closes no other one', async () => {
  const threads = published().filter(({ parentId }) => !parentId);
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once(route, { status: 404, code: 'comment.not_found', until });
  const former = open(threads[0]!.id);
  await waitFor(() => expect(backend.faults.list()).toEqual({}));
  former.unmount();
  open(threads[1]!.id);
  await screen.findAllByTestId('comment_view');
  await act(async () => {
    answer();
    await waitFor(() => expect(usePostsStore.getState().commentErrorCode).toBeTruthy());
  });
  expect(useModalStore.getState().toast).toBeUndefined();
});

test('a connection that comes back leaves what is read in its place', async () => {
  const reply = published().findLast(({ parentId }) => parentId)!;
  open(reply.id);
  await waitFor(() => expect(screen.getAllByTestId('comment_view').length).toBeGreaterThan(1));
  const before = backend.requests(`comments/${reply.id}`).length;
  for (const isOnline of [false, true]) {
    act(() =>
      useNetworkStore.setState((state) => {
        state.isInternetReachable = isOnline;
      }),
    );
  }
  expect(screen.queryByTestId('load_failed.retry')).toBeNull();
  expect(backend.requests(`comments/${reply.id}`)).toHaveLength(before);
});

test('a thread closes once its first comment has been deleted', async () => {
  const mine = published().find(({ parentId }) => !parentId)!;
  mine.actorId = userId;
  const back = vi.spyOn(rootNavigation, 'goBack');
  vi.spyOn(rootNavigation, 'canGoBack', 'get').mockReturnValue(true);
  open(mine.id);
  await waitFor(() => expect(screen.getAllByTestId('comment_view').length).toBeGreaterThan(0));
  await act(() => deleteComment({ commentId: mine.id, postId }));
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
});
