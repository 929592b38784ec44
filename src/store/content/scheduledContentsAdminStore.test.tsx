import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import type { Content } from '../../../backend/world/contents.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { useModalStore } from '../modalStore';
import { resetAllStores } from '../ofMember';
import { scheduledFeedOf, useScheduledContentsAdminStore } from './scheduledContentsAdminStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let led: Group;
let foreign: Group;
let [post, article] = [] as unknown as [Content, Content];
const { actions } = useScheduledContentsAdminStore.getState();
const ids = (tab: 'ALL' | 'POST' | 'ARTICLE', groupId = led.id) =>
  scheduledFeedOf(useScheduledContentsAdminStore.getState(), groupId, tab).ids;

beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const { groups, contents } = backend.state;
  led = [...groups.values()].find(({ admins }) => admins.has(userId))!;
  foreign = [...groups.values()].find(({ admins, members }) => !admins.has(userId) && members.has(userId))!;
  const others = [...contents.values()].filter(({ actorId }) => actorId !== userId);
  post = others.find(({ type }) => type === 'POST')!;
  article = others.find(({ type }) => type === 'ARTICLE')!;
  for (const content of [post, article]) {
    Object.assign(content, { status: 'WAITING_SCHEDULE', groupIds: [led.id], scheduledAt: '2030-01-01' });
  }
});
beforeEach(resetAllStores);
afterAll(() => backend.stop());

test('an administrator sees what others have scheduled, by its kind', async () => {
  await actions.getScheduledContentsByGroupId(led.id, 'ALL', true);
  await actions.getScheduledContentsByGroupId(led.id, 'POST', true);
  expect(ids('ALL')).toEqual(expect.arrayContaining([post.id, article.id]));
  expect(ids('POST')).toContain(post.id);
  expect(ids('POST')).not.toContain(article.id);

  actions.removeContentFromScheduledFeeds(post.id);
  expect([...ids('ALL'), ...ids('POST')]).not.toContain(post.id);
  expect(ids('ALL')).toContain(article.id);
});

test('a member who looks after nothing there is refused', async () => {
  await actions.getScheduledContentsByGroupId(foreign.id, 'ALL', true);
  const { hasFailed } = scheduledFeedOf(useScheduledContentsAdminStore.getState(), foreign.id, 'ALL');
  expect([hasFailed, useModalStore.getState().toast?.type]).toEqual([true, 'error']);
});
