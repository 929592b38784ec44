import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { usePostsStore } from '../../store/content/postsStore';
import { useModalStore } from '../../store/modalStore';
import { RescheduleModal } from './RescheduleModal';

let backend: Awaited<ReturnType<typeof startBackend>>;
let annId = '';
beforeAll(async () => {
  backend = await startBackend();
  annId = await signInAs();
});
afterAll(() => backend.stop());

test.each([
  ['SCHEDULE_FAILED', 'posts', 'schedule'],
  ['WAITING_SCHEDULE', 'contents', 'reschedule'],
] as const)('a post that is %s gets its new time', async (status, kind, route) => {
  const post = [...backend.state.contents.values()].find(
    ({ actorId, type, status: known }) => actorId === annId && type === 'POST' && known === 'PUBLISHED',
  )!;
  const scheduledAt = '2026-01-01T00:00:00.000Z'; // has passed: the sheet offers the next half hour
  Object.assign(post, { status, scheduledAt });
  const { getPostDetail } = usePostsStore.getState().actions;
  await getPostDetail({ postId: post.id });
  backend.state.requests.length = 0;
  const content = () => usePostsStore.getState().posts[post.id]!;
  const { unmount } = render(<RescheduleModal content={content()} />);
  fireEvent.click(screen.getByTestId('schedule_modal.schedule'));
  await screen.findByText('Successful Schedule');
  expect(backend.requests(`${kind}/${post.id}/${route}`)).toHaveLength(1);
  // Known before it is loaded again, which may fail.
  expect(content()).toMatchObject({ status: 'WAITING_SCHEDULE', scheduledAt: post.scheduledAt });
  unmount();
  await waitFor(() => expect(backend.requests(`posts/${post.id}`)).not.toHaveLength(0));
});

test('who has closed the sheet hears of the new time all the same', async () => {
  const post = [...backend.state.contents.values()].find(({ status }) => status === 'WAITING_SCHEDULE')!;
  Object.assign(post, { actorId: annId, scheduledAt: '2100-01-01T00:00:00.000Z' });
  await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
  const { showModal, hideModal } = useModalStore.getState().actions;
  showModal({ isOpen: true });
  const onScheduled = vi.fn<() => void>();
  const content = { ...usePostsStore.getState().posts[post.id]!, scheduledAt: '2026-01-01T00:00:00.000Z' };
  const { unmount } = render(<RescheduleModal content={content} onScheduled={onScheduled} />);
  backend.faults.once('PUT /v1/content/contents/:id/reschedule', { delay: 50 });
  fireEvent.click(screen.getByTestId('schedule_modal.schedule'));
  hideModal();
  unmount();
  await waitFor(() => expect(onScheduled).toHaveBeenCalledTimes(1));
  expect(useModalStore.getState().toast?.content).toBe('article:successful_schedule');
});
