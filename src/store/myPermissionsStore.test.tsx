import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';

import { startBackend } from '../../test/backend';
import { signInAs } from '../../test/member';
import { PermissionKey } from '../config/permissionKeys';
import { useMyPermissionsStore } from './myPermissionsStore';
import { resetAllStores } from './ofMember';
import { useAuthController } from './session/authController';

let backend: Awaited<ReturnType<typeof startBackend>>;
const { actions, reset } = useMyPermissionsStore.getState();
const state = () => useMyPermissionsStore.getState();
const route = 'GET /v1/group/me/permissions';

beforeAll(async () => {
  backend = await startBackend();
  await signInAs();
});
beforeEach(reset);
afterAll(() => backend.stop());

test('knows what the member may do where, also after a load that fails', async () => {
  await actions.getMyPermissions();
  const supperClub = [...backend.state.groups.values()].find(({ name }) => name === 'Supper Club')!;
  expect(actions.shouldHavePermission(supperClub.id, PermissionKey.ROLE_COMMUNITY_OWNER)).toBe(true);
  const { data } = state();
  backend.faults.once(route, { status: 500 });
  await actions.getMyPermissions();
  expect(state()).toMatchObject({ data, loading: false });
});

test('asks once at a time, and again for the member who signs in meanwhile', async () => {
  const before = backend.requests('/permissions').length;
  backend.faults.once(route, { delay: 50 });
  const first = actions.getMyPermissions();
  await actions.getMyPermissions();
  const { authUser, actions: session } = useAuthController.getState();
  resetAllStores();
  session.setAuthUser(authUser!);
  await actions.getMyPermissions();
  const { data } = state();
  await first;
  expect(state()).toMatchObject({ data, loading: false });
  expect(backend.requests('/permissions')).toHaveLength(before + 2);
});

test('asks again for a member who was another one while the answer came', async () => {
  const { authUser, actions: session } = useAuthController.getState();
  backend.faults.once(route, { delay: 50 });
  const first = actions.getMyPermissions();
  resetAllStores();
  session.setAuthUser(authUser!);
  await first;
  expect(state().data).toEqual({});
  await actions.getMyPermissions();
  expect(state().data.communities).toBeDefined();
});

test.each<[string, held: string[] | undefined, asked: PermissionKey[], boolean]>([
  ['one of the asked keys', ['remove_member'], ['remove_member', 'assign_unassign_role'], true],
  ['another key', ['edit_info'], ['edit_privacy'], false],
  ['the right to manage', ['manage'], ['cud_quiz'], true],
  ['nothing', undefined, ['manage'], false],
])('who holds %s', (_, held, asked, isAllowed) => {
  useMyPermissionsStore.setState((draft) => {
    draft.data = { groups: held && { g: held } };
  });
  const groups = [{ id: 'g' }, { id: 'constructor' }];
  expect(actions.shouldHavePermission('g', asked)).toBe(isAllowed);
  expect(actions.shouldHavePermissionOnSomeAudience(groups, asked)).toBe(isAllowed);
  expect(actions.getAudienceListWithNoPermission(groups, asked)).toEqual(
    isAllowed ? [{ id: 'constructor' }] : groups,
  );
});

test.each([
  ['a group of the member', { id: 'mine', privacy: 'SECRET' }, true],
  ['a community of the member', { id: 'home', privacy: 'PRIVATE' }, true],
  ['an open group', { id: 'x', privacy: 'OPEN' }, true],
  ['a closed group', { id: 'x', privacy: 'CLOSED' }, true],
  ['a private group of others', { id: 'x', privacy: 'PRIVATE' }, false],
  ['a group with an odd name', { id: 'constructor', privacy: 'SECRET' }, false],
] as const)('a content in %s can be reacted to: %s', (_, group, isAllowed) => {
  useMyPermissionsStore.setState((draft) => {
    draft.data = { groups: { mine: [] }, communities: { home: [] } };
  });
  expect(actions.shouldHavePermissionOnContent({ audience: { groups: [group] } })).toBe(isAllowed);
  expect(actions.shouldHavePermissionOnContent({})).toBe(false);
});
