import { beforeEach, expect, test, vi } from 'vitest';

import { rootNavigation, rootNavigationRef } from '../../navigation/navigation';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { openTag } from './openTag';

const tag = { id: 't', name: 'LEEKS' };
const community = { id: 'c', groupId: 'root', name: 'Supper Club' };

beforeEach(() => {
  useCommunitiesStore.getState().reset();
  useGroupsStore.getState().reset();
});

test.each([
  ['a community', { name: 'community-detail', params: { communityId: 'c' } }, 'root'],
  ['a group', { name: 'group-detail', params: { groupId: 'g', communityId: 'c' } }, 'root'],
  ['a group that a link has opened', { name: 'group-detail', params: { groupId: 'g' } }, 'root'],
  ['the newsfeed', { name: 'home', params: {} }, undefined],
])('a tag pressed in %s searches there', (place, route, searched) => {
  const push = vi.spyOn(rootNavigation, 'push').mockImplementation(() => {});
  rootNavigationRef.current = { getCurrentRoute: () => ({ key: 'k', ...route }) } as never;
  if (place === 'a community') {
    useCommunitiesStore.getState().actions.updateCommunity('c', community as never);
  }
  useGroupsStore.getState().actions.addToGroups({ group: { id: 'g', name: 'Leeks', community } } as never);
  openTag(tag);
  const [, params] = push.mock.lastCall ?? [];
  expect((params as { group?: { id: string } }).group?.id).toBe(searched);
  rootNavigationRef.current = null;
});
