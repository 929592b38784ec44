import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import type { Group } from '../../../backend/world/communities.ts';
import { startBackend } from '../../../test/backend';
import { signInAs } from '../../../test/member';
import { streamApi } from '../../api/streamApi';
import { useModalStore } from '../modalStore';
import { resetAllStores } from '../ofMember';
import { usePinContent } from './pinContentStore';

let backend: Awaited<ReturnType<typeof startBackend>>;
let [led, foreign] = [] as unknown as [Group, Group];
let [first, second] = ['', ''];
const { actions } = usePinContent.getState();
const pins = () => usePinContent.getState().groupPinContent[led.id]?.data;
const choice = () => usePinContent.getState().pinAudiences;

beforeAll(async () => {
  backend = await startBackend();
  const userId = await signInAs();
  const { groups, contents } = backend.state;
  led = [...groups.values()].find(({ admins, isCommunity }) => isCommunity && admins.has(userId))!;
  foreign = [...groups.values()].find(({ admins, members }) => !admins.has(userId) && members.has(userId))!;
  const posts = [...contents.values()].filter(
    ({ type, status }) => type === 'POST' && status === 'PUBLISHED',
  );
  [first = '', second = ''] = posts.map(({ id }) => id);
  for (const post of posts.slice(0, 2)) Object.assign(post, { groupIds: [led.id, foreign.id], hiddenIn: [] });
});
beforeEach(() => {
  resetAllStores();
  backend.state.pinned.clear();
});
afterAll(() => backend.stop());

test('a content is pinned where the member may do so, and in the order that they choose', async () => {
  await actions.getPinContentsGroup(led.id);
  await actions.getPinnableAudiences(first);
  expect(choice().map(({ group }) => group.id)).toEqual([led.id]);
  actions.pinOrUnpinAllPinAudience(true);
  expect(choice()[0]!.group.isPinned).toBe(true);

  await actions.updatePinContent({ postId: first, pinGroupIds: [led.id] });
  await actions.updatePinContent({ postId: second, pinGroupIds: [led.id] });
  expect(pins()).toEqual([first, second]);
  await actions.getPinContentsGroup(led.id);
  expect(pins()).toEqual([first, second]);
  expect(await actions.reorderPinContentGroup([second, first], led.id)).toBe(true);
  await actions.getPinContentsGroup(led.id);
  expect(pins()).toEqual([second, first]);
  await actions.updatePinContent({ postId: second, unpinGroupIds: [led.id] });
  expect(pins()).toEqual([first]);
});

test('the first answer is waited for, also when it is asked for twice', async () => {
  const isLoading = () => usePinContent.getState().groupPinContent[led.id]?.isLoading;
  const answers = [actions.getPinContentsGroup(led.id), actions.getPinContentsGroup(led.id)];
  expect(isLoading()).toBe(true);
  await Promise.all(answers);
  expect(isLoading()).toBe(false);
});

test('a refusal that comes late marks nothing on the page of another content', async () => {
  await actions.getPinnableAudiences(first);
  let answer = () => {};
  const until = new Promise<void>((resolve) => (answer = resolve));
  backend.faults.once('PUT /v1/content/contents/pinned-content/:id', { until });
  const late = actions.updatePinContent({ postId: first, pinGroupIds: [led.id] });
  actions.resetPinAudiences();
  await actions.getPinnableAudiences(second);
  const admins = led.admins;
  led.admins = new Set();
  answer();
  expect(await late).toBe(false);
  expect(choice().map(({ error }) => error)).toEqual(['']);
  led.admins = admins;
});

test('an order that is refused because another one has pinned something shows that, too', async () => {
  backend.state.pinned.set(led.id, [first]);
  await actions.getPinContentsGroup(led.id);
  backend.state.pinned.set(led.id, [first, second]);
  expect(await actions.reorderPinContentGroup([first], led.id)).toBe(false);
  await vi.waitFor(() => expect(pins()).toEqual([first, second]));
});

test('a group that refuses says so in the choice, and a refused order changes nothing', async () => {
  await actions.getPinnableAudiences(first);
  led.admins.delete(
    [...led.admins].find((id) => backend.state.members.get(id)!.username === 'ann.whitfield')!,
  );
  expect(await actions.updatePinContent({ postId: first, pinGroupIds: [led.id] })).toBe(false);
  expect(choice()[0]!.error).toBe('You can’t pin contents in this group.');
  expect(await actions.reorderPinContentGroup([first], led.id)).toBe(false);
  expect(pins() ?? []).toEqual([]);
});

test('a refusal that names no group is told, and no data means no pins', async () => {
  await actions.getPinnableAudiences(first);
  const code = 'content.no_pin_permission';
  backend.faults.once('PUT /v1/content/contents/pinned-content/:id', {
    status: 403,
    code,
    message: 'Not you.',
  });
  await actions.updatePinContent({ postId: first, pinGroupIds: [led.id] });
  expect(useModalStore.getState().toast).toMatchObject({ content: 'Not you.', type: 'error' });
  useModalStore.getState().actions.clearToast();
  vi.spyOn(streamApi, 'getPinContentsGroup').mockResolvedValueOnce({ code: 'api.ok' } as never);
  await actions.getPinContentsGroup(led.id);
  expect(pins()).toEqual([]);
  expect(useModalStore.getState().toast).toBeUndefined();
});
