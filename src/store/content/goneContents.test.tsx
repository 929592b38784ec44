import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { resetAllStores } from '../ofMember';
import { getCommentDetail } from './commentPages';
import { useCommentsStore } from './commentsStore';
import { deleteComment } from './deleteComment';
import { useMenuStore } from './menuStore';
import { usePostsStore } from './postsStore';
import { useReactionsStore } from './reactionsStore';
import { useReportContentStore } from './reportContentStore';
import { useSearchStore } from './searchStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let postId = '';
const like = (targetId: string, target: 'POST' | 'COMMENT') =>
  useReactionsStore.getState().actions.reactTo({ targetId, target, reactionName: 'react_thumbs_up' });
const report = (targetId: string, targetType: 'POST' | 'COMMENT') =>
  useReportContentStore
    .getState()
    .actions.reportContent({ targetId, targetType, reasonType: 'spam', reason: '' });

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
  ['content', 'a report of it', 'POST /v1/content/contents/:id/reports', () => report(postId, 'POST')],
  [
    'content',
    'the deletion of a comment on it',
    'DELETE /v1/content/comments/:id',
    (commentId) => deleteComment({ commentId, postId }),
  ],
  ['comment', 'a report of it', 'POST /v1/content/comments/:id/reports', (id) => report(id, 'COMMENT')],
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

test('a content that is gone leaves the results of a search, too', async () => {
  const { initSearchDataByScreenKey, showResults } = useSearchStore.getState().actions;
  initSearchDataByScreenKey('search');
  await showResults('search');
  const [id = ''] = useSearchStore.getState().search.search!.searchResults.ids;
  backend.faults.once('GET /v1/content/posts/:id', { status: 404, code: 'content.not_found' });
  await usePostsStore.getState().actions.getPostDetail({ postId: id });
  expect(useSearchStore.getState().content[id]).toMatchObject({ deleted: true });
});
