import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../ofMember';
import { getCommentDetail } from './commentPages';
import { useCommentsStore } from './commentsStore';
import { useMenuStore } from './menuStore';
import { usePostsStore } from './postsStore';
import { useReactionsStore } from './reactionsStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let postId = '';
const like = (targetId: string, target: 'POST' | 'COMMENT') =>
  useReactionsStore.getState().actions.reactTo({ targetId, target, reactionName: 'react_thumbs_up' });

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
  postId = [...backend.state.contents.values()].find(({ conversation }) => conversation === 'long')!.id;
});
beforeEach(async () => {
  resetAllStores();
  await usePostsStore.getState().actions.getPostDetail({ postId, isLoadComment: true });
});
afterAll(() => backend.stop());

const comments = () => useCommentsStore.getState().commentsByPostId[postId]!.data;

test.each<[string, string, string, (commentId: string) => unknown]>([
  ['content', 'a like of it', 'POST /v1/content/reactions', () => like(postId, 'POST')],
  [
    'content',
    'its menu',
    'GET /v1/content/contents/:id/menu-settings',
    () => useMenuStore.getState().actions.getMenuContent(postId),
  ],
  ['comment', 'a like of it', 'POST /v1/content/reactions', (id) => like(id, 'COMMENT')],
  ['comment', 'its replies', 'GET /v1/content/comments/:id', (id) => getCommentDetail({ commentId: id })],
])('a %s that is gone leaves the screen when %s is refused', async (kind, _, route, press) => {
  const [comment = ''] = comments();
  backend.faults.once(route, { status: 404, code: `${kind}.not_found` });
  void press(comment);
  const isShown = () =>
    kind === 'content' ? !usePostsStore.getState().posts[postId]?.deleted : comments().includes(comment);
  await expect.poll(isShown).toBe(false);
});
