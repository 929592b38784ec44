import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import type { ContentRecord } from '../../api/contentTypes';
import { streamApi } from '../../api/streamApi';
import { resetAllStores } from '../ofMember';
import { contentPorts } from './ports';
import { usePostsStore } from './postsStore';
import { ReactionRequesting } from './reactions';
import { useReactionsStore } from './reactionsStore';

const like = 'react_thumbs_up';
const fire = 'react_fire';
const route = (method: 'POST' | 'DELETE') => `${method} /v1/content/reactions`;

let backend: Awaited<ReturnType<typeof startBackend>>;
let userId = '';
let posts: ContentRecord[] = [];
let post: ContentRecord;
const { reactTo, unreactFrom, handleSocketReaction } = useReactionsStore.getState().actions;
const request = (reactionName = like, targetId = post.id) =>
  ({ reactionName, targetId, target: 'POST' }) as const;
const add = (record: ContentRecord) => usePostsStore.getState().actions.addToPosts({ data: { ...record } });

const counted = (name = like, id = post.id) =>
  useReactionsStore.getState().reactionsCountByTargetId[id]?.[name] ?? 0;
const owned = (name = like, id = post.id) =>
  useReactionsStore.getState().ownerReactionsByTargetId[id]?.[name];
const isSettled = () => expect(owned()).not.toBeTypeOf('number');
const hear = (event: 'created' | 'removed', actorId: string) =>
  handleSocketReaction({
    event: `reaction.has.been.${event}`,
    extra: { reaction: { reactionName: like, targetId: post.id, actor: { id: actorId } } },
  });

beforeAll(async () => {
  backend = await startBackend();
  userId = await signInAs();
  const { list = [] } = (await streamApi.getNewsFeedFollowing({ limit: 100, types: ['POST'] })) ?? {};
  posts = list.filter(({ setting, ownerReactions }) => setting?.canReact && !ownerReactions?.length);
});
afterAll(() => backend.stop());

// Each test has a post of its own, so that none waits for another's throttle.
beforeEach(() => {
  backend.faults.clear();
  post = posts.pop()!;
  add(post);
});

test('a reaction shows at once, then as the service made it, and goes as fast', async () => {
  const before = counted();
  reactTo(request());
  expect([counted(), owned()]).toEqual([before + 1, ReactionRequesting.React]);
  await vi.waitFor(isSettled);
  expect([counted(), owned()]).toMatchObject([before + 1, { actor: { id: userId } }]);
  unreactFrom(request());
  expect([counted(), owned()]).toEqual([before, ReactionRequesting.Unreact]);
  await vi.waitFor(() => expect(owned()).toBeUndefined());
  expect(counted()).toBe(before);
});

test('a refused reaction takes back only itself', async () => {
  const before = counted();
  backend.faults.once(route('POST'), { status: 500, delay: 50 });
  reactTo(request());
  hear('created', 'somebody else');
  await vi.waitFor(() => expect(owned()).toBeUndefined());
  expect(counted()).toBe(before + 1);
});

test('a refused removal takes back only itself', async () => {
  reactTo(request());
  await vi.waitFor(isSettled);
  const [before, held] = [counted(), owned()];
  backend.faults.once(route('DELETE'), { status: 500, delay: 50 });
  unreactFrom(request());
  hear('created', 'somebody else');
  await vi.waitFor(isSettled);
  expect([counted(), owned()]).toEqual([before + 1, held]);
});

test('impatient presses count once, and hold up no other reaction', async () => {
  const other = posts.pop()!;
  const sent = () => backend.requests('/reactions').filter(({ method }) => method === 'POST').length;
  const before = sent();
  for (const name of [like, like, fire]) reactTo(request(name));
  reactTo(request(like, other.id));
  await vi.waitFor(() => expect(sent()).toBe(before + 3));
  expect([owned(like), owned(fire), owned(like, other.id)]).not.toContain(undefined);
});

test('a record that was read before a reaction does not undo it', async () => {
  const before = counted();
  backend.faults.once(route('POST'), { delay: 50 });
  reactTo(request());
  add(post);
  expect([counted(), owned()]).toEqual([before + 1, ReactionRequesting.React]);
  await vi.waitFor(isSettled);
  add(post);
  expect([counted(), owned()]).toEqual([before + 1, expect.any(Object)]);
  const { data: read } = await streamApi.getPostDetail({ postId: post.id });
  unreactFrom(request());
  await vi.waitFor(() => expect(owned()).toBeUndefined());
  add(read);
  expect([counted(), owned()]).toEqual([before, undefined]);
});

test.each<['created' | 'removed', 'other' | 'own', held: boolean, change: number]>([
  ['created', 'other', false, 1],
  ['removed', 'other', true, -1],
  ['created', 'own', false, 1], // on another device
  ['created', 'own', true, 0], // this device's own, heard back
  ['removed', 'own', true, -1],
  ['removed', 'own', false, 0],
])(
  'a reaction %s by the %s member while held is %s changes the count by %i',
  (event, who, isHeld, change) => {
    const record = { reactionName: like, targetId: post.id, actor: { id: userId } };
    const ownerReactions = isHeld ? [record] : [];
    add({ ...post, reactionsCount: [{ [like]: 5 }], ownerReactions });
    hear(event, who === 'own' ? userId : 'somebody else');
    expect(counted()).toBe(5 + change);
    expect(Boolean(owned())).toBe(who === 'own' ? event === 'created' : isHeld);
  },
);

test('where reacting turns out to be forbidden, the content is loaded again', async () => {
  const hide = vi.spyOn(contentPorts, 'hideReactionBar');
  backend.faults.once(route('POST'), { status: 403, code: 'content.no_react_permission' });
  reactTo(request());
  await vi.waitFor(() => expect(backend.requests(`/posts/${post.id}`)).toHaveLength(1));
  expect(hide).toHaveBeenCalledOnce();
  expect(owned()).toBeUndefined();
});

test('a press that waits for its turn is not the next member’s', async () => {
  const put = vi.spyOn(streamApi, 'putReaction');
  reactTo(request());
  reactTo(request());
  resetAllStores();
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(put).toHaveBeenCalledTimes(1);
  expect(owned()).toBeUndefined();
});
