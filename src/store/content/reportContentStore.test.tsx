import { afterAll, beforeAll, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { streamApi } from '../../api/streamApi';
import { useMenuStore } from './menuStore';
import { usePostsStore } from './postsStore';
import { useReportContentStore } from './reportContentStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
afterAll(() => backend.stop());

test('a post whose report got no answer goes once its menu offers no other, and stays while it does', async () => {
  const { list = [] } = (await streamApi.getNewsFeedFollowing({ limit: 100, types: ['POST'] })) ?? {};
  const [arrived, lost] = list.filter(({ actor }) => actor?.username !== 'ann.whitfield');
  usePostsStore.getState().actions.addToPosts({ data: list });
  const isGone = (id: string) => Boolean(usePostsStore.getState().posts[id]?.reported);
  const route = 'POST /v1/content/contents/:id/reports';
  for (const [post, fault] of [
    [arrived!, { isAnswerLost: true }],
    [lost!, { drop: true }],
  ] as const) {
    backend.faults.set(route, fault);
    const report = { targetId: post.id, targetType: 'POST', reasonType: 'spam', reason: 'spam' } as const;
    expect(await useReportContentStore.getState().actions.reportContent(report)).toBe(false);
    backend.faults.clear();
    await useMenuStore.getState().actions.getMenuContent(post.id, true);
  }
  await vi.waitFor(() => expect([arrived!, lost!].map(({ id }) => isGone(id))).toEqual([true, false]));
});
