import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { useCommentsStore } from './commentsStore';
import { putEditPost } from './compose/putEditPost';
import { usePostsStore } from './postsStore';
import { publishArticle } from './publishArticle';
import { removeAudiencesFromPost } from './removeAudiencesFromPost';
import { saveSeriesTags } from './saveSeriesTags';

let backend: Awaited<ReturnType<typeof startBackend>>;
let postId = '';
const { actions, reset } = usePostsStore.getState();
const posts = () => usePostsStore.getState();

beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const isRead = (groupId: string) => backend.state.groups.get(groupId)?.members.has(userId);
  const contents = [...backend.state.contents.values()];
  postId = contents.find(
    (one) => one.type === 'POST' && one.canComment && one.comments > 3 && one.groupIds.some(isRead),
  )!.id;
});
beforeEach(reset);
afterAll(() => backend.stop());

test('a post comes with its latest comments, oldest first', async () => {
  const onLoading = vi.fn<(...values: boolean[]) => void>();
  await actions.getPostDetail({ postId, isLoadComment: true, callbackLoading: onLoading });
  expect(posts()).toMatchObject({ posts: { [postId]: { id: postId } }, isLoadingGetPostDetail: false });
  const { comments, commentsByPostId } = useCommentsStore.getState();
  const times = commentsByPostId[postId]!.data.map((id) => Date.parse(comments[id]!.createdAt!));
  expect(times.length).toBeGreaterThan(1);
  expect(times).toEqual(times.toSorted((one, other) => one - other));
  expect(onLoading.mock.calls).toEqual([
    [true, false],
    [false, true],
  ]);
});

test.each([
  ['content.not_found', { deleted: true, isError: undefined, hasToast: true, isEnded: false }],
  ['api.forbidden', { deleted: true, isError: undefined, hasToast: true, isEnded: false }],
  ['content.group_join_required', { deleted: undefined, isError: true, hasToast: false, isEnded: true }],
  ['internal', { deleted: undefined, isError: undefined, hasToast: true, isEnded: true }],
])('a post that is refused with %s', async (code, expected) => {
  const onLoading = vi.fn<(...values: boolean[]) => void>();
  useModalStore.getState().actions.clearToast();
  backend.faults.once('GET /v1/content/posts/:id', { status: 403, code });
  await actions.getPostDetail({ postId, callbackLoading: onLoading });
  expect({
    deleted: posts().posts[postId]?.deleted,
    isError: posts().errorContents[postId]?.isError,
    hasToast: Boolean(useModalStore.getState().toast),
    isEnded: onLoading.mock.calls.length === 2,
  }).toEqual(expected);
});

test('a link to a comment that is no more still leads to the post', async () => {
  backend.faults.once('GET /v1/content/comments/:id', { status: 404, code: 'comment.not_found' });
  const onLoading = vi.fn<(...values: boolean[]) => void>();
  await actions.getPostDetail({ postId, isLoadComment: true, commentId: 'gone', callbackLoading: onLoading });
  expect(onLoading).toHaveBeenLastCalledWith(false, true);
  expect(useCommentsStore.getState().commentsByPostId[postId]!.data.length).toBeGreaterThan(1);
  expect(useModalStore.getState().toast).toMatchObject({ content: 'post:text_comment_was_deleted' });
});

test('a post goes also when another device has deleted it', async () => {
  await actions.getPostDetail({ postId });
  const before = posts().posts[postId];
  backend.faults.once('DELETE /v1/content/posts/:id', { status: 404, code: 'content.not_found' });
  await actions.deletePost({ id: postId });
  expect(posts().posts[postId]).toMatchObject({ deleted: true });
  posts().actions.addToPosts({ data: before }); // by a page that was asked for earlier
  expect(posts().posts[postId]).toMatchObject({ deleted: true });
});

const gone = { status: 404, code: 'content.not_found' } as const;
test.each([
  ['publishes it', 'PUT /v1/content/posts/:id/publish', () => putEditPost({ id: postId })],
  [
    'changes its tags',
    'PUT /v1/content/posts/:id',
    () => saveSeriesTags(posts().posts[postId]!, { tags: [], series: [] }),
  ],
  [
    'takes it off some places',
    'PUT /v1/content/posts/:id/publish',
    () => removeAudiencesFromPost({ id: postId, listAudiences: ['club'] }),
  ],
  ['publishes an article', 'PUT /v1/content/articles/:id/publish', () => publishArticle(postId, () => {})],
])('who %s hears that it is gone, and it goes', async (_, route, press) => {
  await actions.getPostDetail({ postId });
  backend.faults.once(route, gone);
  await press();
  expect(posts().posts[postId]).toMatchObject({ deleted: true });
});

test.each([
  ['posts', 'POST'],
  ['articles', 'ARTICLE'],
] as const)('a sheet that loads one of the %s anew says nothing when that fails', async (path, type) => {
  useModalStore.getState().actions.clearToast();
  for (const fault of [{ status: 500 }, { status: 403, code: 'content.access_denied' }] as const) {
    backend.faults.once(`GET /v1/content/${path}/:id`, fault);
    await actions.getContentDetail(postId, type, false);
  }
  expect([useModalStore.getState().toast, posts().errorContents[postId]]).toEqual([undefined, undefined]);
});
