import { afterAll, beforeAll, beforeEach, describe, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import type { CommentBody, CommentRecord } from '../../api/contentTypes';
import { editComment } from '../../screens/post/editComment';
import { resetAllStores } from '../ofMember';
import { useCommentInputStore } from './commentInputStore';
import { getCommentDetail, getCommentsByPostId } from './commentPages';
import { useCommentsStore } from './commentsStore';
import { deleteComment } from './deleteComment';
import { useMentionInputStore } from './mentionInputStore';
import { usePostsStore } from './postsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let postId = '';
const comments = () => useCommentsStore.getState();
const ids = () => comments().commentsByPostId[postId]?.data ?? [];
const replies = (id: string) => comments().commentsByParentId[id]?.data ?? [];
const counted = () => usePostsStore.getState().posts[postId]?.commentsCount;
const { createComment, retryAddComment, cancelComment } = useCommentInputStore.getState().actions;

let count = 0;
const write = (commentData: CommentBody, parentCommentId?: string) => {
  const localId = `local-${++count}`;
  const createdAt = new Date().toISOString();
  const { content } = commentData;
  const shown = { id: localId, localId, actor: { id: userId }, postId, parentCommentId, content, createdAt };
  const preComment = { ...shown, status: 'pending' } as const;
  return { localId, sending: createComment({ postId, parentCommentId, commentData, userId, preComment }) };
};
const published = () => backend.state.comments.get(postId)!;

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  postId = [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!.id;
});
beforeEach(async () => {
  backend.faults.clear();
  for (const store of [useCommentsStore, usePostsStore, useCommentInputStore]) store.getState().reset();
  await usePostsStore.getState().actions.getPostDetail({ postId, isLoadComment: true });
});
afterAll(() => backend.stop());

test('a comment stands there at once, then as the service made it', async () => {
  const [held, before] = [ids(), counted()!];
  const { localId, sending } = write({ content: 'First!' });
  expect(ids()).toEqual([...held, localId]);
  expect(await sending).toBe('sent');
  const { id } = published().at(-1)!;
  expect(ids()).toEqual([...held, id]);
  expect([counted(), comments().comments[localId]]).toEqual([before + 1, undefined]);
});

test('a list that is loaded anew while a comment is sent keeps it and everybody else’s', async () => {
  backend.faults.once('POST /v1/content/comments', { status: 500, delay: 100 });
  const { localId, sending } = write({ content: 'Slow' });
  await getCommentsByPostId({ params: { postId }, isGetLastComments: true });
  expect(ids().at(-1)).toBe(localId);
  expect(await sending).toBe('failed');
  const held = ids().slice(0, -1);
  expect(comments().comments[localId]?.status).toBe('failed');
  comments().actions.cancelCommentFailed(comments().comments[localId]!);
  expect(ids()).toEqual(held);
});

test.each([
  ['content.no_comment_permission', false, 'removed'],
  ['throttler.too_many_requests', false, 'failed'],
  ['internal', false, 'failed'],
  ['throttler.too_many_requests', true, 'removed'],
  ['internal', true, 'failed'],
])('refused with %s (a reply: %s): %s', async (code, isReply, outcome) => {
  const parent = ids()[0]!;
  const before = { total: comments().comments[parent]!.totalReply ?? 0, counted: counted() };
  const route = `POST /v1/content/comments${isReply ? '/:id/reply' : ''}`;
  backend.faults.once(route, { status: 400, code });
  const { localId, sending } = write({ content: 'Hm' }, isReply ? parent : undefined);
  expect(await sending).toBe(outcome);
  const list = isReply ? replies(parent) : ids();
  expect(list.includes(localId)).toBe(outcome === 'failed');
  expect(counted()).toBe(before.counted);
  const isThere = isReply && outcome === 'failed';
  expect(comments().comments[parent]!.totalReply ?? 0).toBe(before.total + Number(isThere));
});

test.each(['app.comment.reply.not_existing.app_error', 'comment.not_found'])(
  'a reply to a comment that is no more takes the comment along: %s',
  async (code) => {
    const parent = ids()[0]!;
    backend.faults.once('POST /v1/content/comments/:id/reply', { status: 400, code });
    expect(await write({ content: 'Too late' }, parent).sending).toBe('removed');
    expect(ids()).not.toContain(parent);
  },
);

test('another try brings the GIF and the mentions along, and puts the comment where it stood', async () => {
  useMentionInputStore.getState().addTempSelected({ 'bao.tran': { id: 'b', username: 'bao.tran' } });
  backend.faults.once('POST /v1/content/comments', { status: 500 });
  const failed = write({ content: 'See @bao.tran', giphy: { id: 'happy-grin' } });
  await failed.sending;
  useMentionInputStore.getState().reset();
  await write({ content: 'A later one' }).sending;
  const sent = vi.spyOn(JSON, 'stringify');
  await retryAddComment(comments().comments[failed.localId]!);
  expect(sent.mock.calls.map(([body]) => body as object)).toContainEqual(
    expect.objectContaining({
      giphy: { id: 'happy-grin' },
      mentions: { 'bao.tran': expect.anything() as object },
    }),
  );
  sent.mockRestore();
  expect(
    published()
      .slice(-2)
      .map(({ giphyId }) => giphyId),
  ).toEqual([undefined, 'happy-grin']);
  expect(comments().comments[ids().at(-2)!]?.giphyId).toBe('happy-grin');
});

test('a comment whose answer was lost is not published twice', async () => {
  const { localId, sending } = write({ content: 'Lost on its way back' });
  await sending;
  const { id } = published().at(-1)!;
  // As if the answer had never come.
  const record = {
    ...comments().comments[id]!,
    id: localId,
    localId,
    status: 'failed',
    commentData: { content: 'Lost on its way back' },
  } as const;
  comments().actions.addToComments(record);
  const before = published().length;
  expect(await retryAddComment(record)).toBe('sent');
  expect(published()).toHaveLength(before);
});

test('a comment whose answer was lost stands there once after a reload, and is deleted by who cancels it', async () => {
  const publishInVain = async (content: string) => {
    backend.faults.once('POST /v1/content/comments', { isAnswerLost: true });
    const { localId, sending } = write({ content });
    expect(await sending).toBe('failed');
    return comments().comments[localId]!;
  };
  const { localId } = await publishInVain('Once');
  await getCommentsByPostId({ params: { postId }, isGetLastComments: true });
  expect([ids().includes(published().at(-1)!.id), ids().includes(localId!)]).toEqual([true, false]);

  await cancelComment(await publishInVain('Never mind'));
  expect(published().at(-1)!.text).toBe('Once');
  expect(ids().at(-1)).toBe(published().at(-1)!.id);
});

test('who cancels a failed comment keeps the one that was typed in its place', async () => {
  backend.faults.once('POST /v1/content/comments', { status: 500 });
  const { localId, sending } = write({ content: 'Thanks!' });
  await sending;
  await write({ content: 'Thanks!' }).sending;
  const { id } = published().at(-1)!;
  await cancelComment(comments().comments[localId]!);
  expect([published().at(-1)!.id, ids().at(-1)]).toEqual([id, id]);
});

test('also when it was typed before the service has said whether the failed one is there', async () => {
  backend.faults.once('POST /v1/content/comments', { status: 500 });
  const { localId, sending } = write({ content: 'Thanks again!' });
  await sending;
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('GET /v1/content/comments', { until });
  const cancelled = cancelComment(comments().comments[localId]!);
  await write({ content: 'Thanks again!' }).sending;
  const { id } = published().at(-1)!;
  answer();
  await cancelled;
  expect([published().at(-1)!.id, ids().at(-1)]).toEqual([id, id]);
});

test('another try publishes what is the same as an earlier comment', async () => {
  await write({ content: 'Count me in' }).sending;
  backend.faults.once('POST /v1/content/comments', { status: 500 });
  const { localId, sending } = write({ content: 'Count me in' });
  await sending;
  const before = published().length;
  expect(await retryAddComment(comments().comments[localId]!)).toBe('sent');
  expect(published()).toHaveLength(before + 1);
});

test('a comment that a refresh has brought is not counted again by another try', async () => {
  backend.faults.once('POST /v1/content/comments', { isAnswerLost: true });
  const { localId, sending } = write({ content: 'Taken all the same' });
  await sending;
  await usePostsStore.getState().actions.getPostDetail({ postId, isLoadComment: true });
  const before = counted();
  expect(await retryAddComment(comments().comments[localId]!)).toBe('sent');
  expect(counted()).toBe(before);
});

test('a fault on this side does not call a published comment a failed one', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const onSuccess = () => {
    throw new Error('the field has gone');
  };
  const commentData = { content: 'Published all the same' };
  expect(await createComment({ postId, userId, commentData, onSuccess })).toBe('sent');
  expect(useCommentInputStore.getState().createComment.loading).toBe(false);
  expect(warn).toHaveBeenCalledOnce();
});

test('one comment at a time, and none without anything in it', async () => {
  const before = published().length;
  const results = [
    write({ content: 'One' }),
    write({ content: 'Two' }),
    write({ content: '', media: { images: [] } }),
  ];
  expect(await Promise.all(results.map(({ sending }) => sending))).toEqual(['sent', undefined, undefined]);
  expect(published()).toHaveLength(before + 1);
});

test('a thread that was opened in its middle grows both ways, in order', async () => {
  const all = published().filter(({ parentId }) => parentId);
  const { parentId = '', id } = all[30]!;
  await getCommentDetail({ commentId: id });
  expect(replies(parentId)).toContain(id);
  const before = replies(parentId);
  for (let page = 0; page < 6; page++) {
    const { startCursor, endCursor, hasNextPage, hasPreviousPage } = comments().commentsByParentId[parentId]!;
    if (hasNextPage) await getCommentsByPostId({ params: { postId, parentId, endCursor } });
    if (hasPreviousPage) await getCommentsByPostId({ params: { postId, parentId, startCursor } });
  }
  expect(replies(parentId)).toEqual(all.filter((one) => one.parentId === parentId).map((one) => one.id));
  expect(before.length).toBe(10);
});

test('an older page leaves no gap in a list that was loaded anew meanwhile', async () => {
  const { endCursor } = comments().commentsByPostId[postId]!;
  const loading = getCommentsByPostId({ params: { postId, endCursor } });
  const newest = comments().comments[ids().at(-1)!]!;
  const meta = { hasNextPage: true, endCursor: 'further on' };
  comments().actions.handleCommentsByPostId({ postId, responseComments: { list: [newest], meta } });
  await loading;
  expect(comments().commentsByPostId[postId]).toEqual({ data: [newest.id], ...meta });
});

test('a comment goes with its replies, and a refused deletion changes nothing', async () => {
  const thread: CommentRecord = comments().comments[ids()[0]!]!;
  await write({ content: 'Mine' }).sending;
  const mine = ids().at(-1)!;
  await write({ content: 'Still mine' }, mine).sending;
  const before = counted()!;
  backend.faults.once('DELETE /v1/content/comments/:id', { status: 403, code: 'api.forbidden' });
  await deleteComment({ commentId: thread.id, postId });
  expect([ids().includes(thread.id), counted()]).toEqual([true, before]);
  await deleteComment({ commentId: mine, postId });
  expect([ids().includes(mine), counted()]).toEqual([false, before - 2]);
});

test('a comment goes also when somebody else has deleted it', async () => {
  const thread = ids()[0]!;
  backend.faults.once('DELETE /v1/content/comments/:id', { status: 404, code: 'comment.not_found' });
  await deleteComment({ commentId: thread, postId });
  expect(ids()).not.toContain(thread);
});

test('a comment that is deleted twice on a slow line counts once', async () => {
  const before = counted()!;
  const { sending } = write({ content: 'Soon gone' });
  await sending;
  const deletion = { commentId: ids().at(-1)!, postId };
  await Promise.all([deleteComment(deletion), deleteComment(deletion)]);
  expect(counted()).toBe(before);
});

test('an answer for a member who has gone is dropped', async () => {
  const loading = getCommentsByPostId({ params: { postId }, isGetLastComments: true });
  resetAllStores();
  await loading;
  expect(comments().comments).toEqual({});
});

test('who changes a comment that is gone is done with it, and it goes here, too', async () => {
  const comment = comments().comments[ids()[0]!]!;
  backend.faults.once('PUT /v1/content/comments/:id', { status: 404, code: 'comment.not_found' });
  expect(await editComment({ comment, data: { content: 'Better' } })).toBe(true);
  expect(ids()).not.toContain(comment.id);
});

describe('counts agree with the service when a reply could not be sent', () => {
  let thread = '';
  let unsent = '';
  const totals = () => [comments().comments[thread]?.totalReply ?? 0, counted()];
  const atService = () => [
    published().filter(({ parentId }) => parentId === thread).length,
    published().length,
  ];
  beforeEach(async () => {
    await write({ content: 'Who is coming?' }).sending;
    thread = ids().at(-1)!;
    await write({ content: 'Me' }, thread).sending;
    backend.faults.once('POST /v1/content/comments/:id/reply', { status: 500 });
    const { localId, sending } = write({ content: 'Me, too' }, thread);
    await sending;
    unsent = localId;
  });

  test('and its thread is deleted', async () => {
    await deleteComment({ commentId: thread, postId });
    expect(counted()).toBe(published().length);
  });
  test('and it is deleted itself', async () => {
    await deleteComment({ commentId: unsent, parentCommentId: thread, postId });
    expect(replies(thread)).not.toContain(unsent);
    expect(totals()).toEqual(atService());
  });
  test.each(['cancelled', 'sent'])('and it is %s after the thread was loaded anew', async (outcome) => {
    await getCommentDetail({ commentId: thread });
    const record = comments().comments[unsent]!;
    if (outcome === 'sent') await retryAddComment(record);
    else comments().actions.cancelCommentFailed(record);
    expect(totals()).toEqual(atService());
  });
});
