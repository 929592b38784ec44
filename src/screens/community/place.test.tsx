import { renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';

import type { GroupJoinStatus } from '../../api/groupTypes';
import type { GroupPrivacyType } from '../../config/groupPrivacy';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { type PlaceIds, useMayRead } from './place';

const mayRead = (place: PlaceIds) => renderHook(() => useMayRead(place)).result.current;

const [outside, inside] = ['CAN_JOIN', 'JOINED'] as const;
test.each<[GroupPrivacyType, GroupJoinStatus, GroupJoinStatus, boolean]>([
  ['OPEN', outside, outside, true],
  ['CLOSED', outside, outside, false],
  ['CLOSED', outside, inside, true],
  ['CLOSED', inside, inside, true],
  ['PRIVATE', outside, inside, false],
  ['PRIVATE', inside, inside, true],
  ['SECRET', outside, inside, false],
])('a group that is %s shows its contents to one who %s, and %s its community: %s', (...rule) => {
  const [privacy, joinStatus, inCommunity, isShown] = rule;
  const group = { id: 'g', communityId: 'c', name: 'Bread', privacy };
  useGroupsStore.getState().actions.addToGroups({ group, joinStatus });
  useCommunitiesStore.getState().actions.updateCommunity('c', { joinStatus: inCommunity });
  expect(mayRead({ type: 'group', groupId: 'g', communityId: 'c' })).toBe(isShown);
});

test('a private community shows its contents to members only', () => {
  const { updateCommunity } = useCommunitiesStore.getState().actions;
  const place: PlaceIds = { type: 'community', groupId: 'r', communityId: 'c' };
  updateCommunity('c', { privacy: 'PRIVATE', joinStatus: 'WAITING' });
  expect(mayRead(place)).toBe(false);
  updateCommunity('c', { joinStatus: 'JOINED' });
  expect(mayRead(place)).toBe(true);
});
