import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';

import { startBackend } from '../../../test/backend';
import { groupsApi } from '../../api/groupsApi';
import { apiPorts } from '../../api/ports';
import { currentSession, useAuthController } from './authController';
import { useCommonController } from './commonController';
import { type OwnedBadge, useUserBadge } from './userBadge';

let backend: Awaited<ReturnType<typeof startBackend>>;
const state = () => useUserBadge.getState();
const { actions } = useUserBadge.getState();
const ids = (slots: readonly (OwnedBadge | undefined)[]) => slots.map((badge) => badge?.id);

beforeAll(async () => {
  backend = await startBackend();
  apiPorts.session = currentSession;
  const form = { email: 'ann@example.com', password: 'Welcome-1', referral: {} };
  await useAuthController.getState().actions.signIn(form, () => {});
  const { userId = '' } = useAuthController.getState().authUser ?? {};
  const badge = (id: string, name: string) => ({ id, name, icon: '/pictures/badges/music-0.png' });
  backend.state.badges.set(userId, {
    owned: [
      { id: 'supper', name: 'Supper Club', badges: [badge('a', 'Hàng Xóm Tốt'), badge('b', 'Early Bird')] },
      { id: 'bread', name: 'Bread', badges: [badge('c', 'Storyteller')] },
    ],
    showing: ['c'],
    unseen: new Set(['c', 'b']),
  });
});
beforeEach(async () => {
  state().reset();
  await actions.getOwnedBadges();
});
afterAll(() => backend.stop());

test('knows the badges, where they come from and which groups are all new', () => {
  expect(state().ownBadges.map(({ id, isNew }) => [id, isNew])).toEqual([
    ['supper', false],
    ['bread', true],
  ]);
  expect(state()).toMatchObject({ totalBadges: 3, hasNewBadge: true, loading: false });
  expect(state().badges.b?.community).toEqual({ id: 'supper', name: 'Supper Club' });
  expect(ids(state().showingBadges)).toEqual(['c', undefined, undefined]);
});

test.each([
  ['hang xom', ['a']],
  ['STORY', ['c']],
  ['  ', ['a', 'b', 'c']],
  ['nothing like it', []],
])('a search for "%s" finds %j', (text, found) => {
  actions.searchBadges(text);
  expect(state().dataSearch.flatMap(({ badges = [] }) => ids(badges))).toEqual(found);
});

test('fills and saves the places in the order that they are shown in', async () => {
  const { a, b } = state().badges;
  actions.reorderChoosingBadgesOrder(2, 0); // the two empty places on both sides of "c"
  actions.fillChoosingBadges(a!);
  expect(ids(state().choosingBadges)).toEqual(['c', undefined, 'a']);
  actions.fillChoosingBadges(b!);
  actions.fillChoosingBadges(b!); // no place is left
  await actions.editShowingBadges();
  expect(backend.state.badges.get(useAuthController.getState().authUser!.userId!)?.showing).toEqual([
    'a',
    'c',
    'b',
  ]);
  expect(ids(useCommonController.getState().myProfile.showingBadges ?? [])).toEqual(['a', 'c', 'b']);
  expect(state().choosingBadgesOrder).toEqual([0, 1, 2]);
});

test('a refused change stays in the editor', async () => {
  actions.setIsEditing(true);
  actions.removeChoosingBadges(0);
  backend.faults.set('PUT /v1/group/me/showing-badges', { status: 400 });
  await actions.editShowingBadges();
  backend.faults.clear();
  expect(state()).toMatchObject({ isEditing: true, loadingEditing: false });
  const shown = state().showingBadges;
  actions.cancleSaveBadges();
  expect(state().choosingBadges).toEqual(shown);
});

test('tells the service once that a badge was seen', async () => {
  // The test environment sends no body with DELETE.
  const send = vi.spyOn(groupsApi, 'markNewBadge').mockResolvedValue({ code: 'api.ok', data: undefined });
  for (const id of ['b', 'b', 'a', 'constructor']) await actions.markNewBadge(id);
  expect(send).toHaveBeenCalledExactlyOnceWith(['b']);
  expect(state().badges.b?.isNew).toBe(false);
});
