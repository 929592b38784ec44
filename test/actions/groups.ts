import type { Group } from '../../backend/world/communities.ts';
import { useCommunitiesStore } from '../../src/store/groups/communitiesStore';
import { communityController } from '../../src/store/groups/communityController';
import { useGroupDetailStore } from '../../src/store/groups/groupDetailStore';
import { useGroupsStore } from '../../src/store/groups/groupsStore';
import { leaveGroup } from '../../src/store/groups/leaveGroup';
import { useMemberListStore } from '../../src/store/groups/memberListStore';
import type { Place } from '../../src/store/groups/reloadPlace';
import type { Action, Fresh } from './action';

const groupCalled = ({ state }: Fresh, name: string) =>
  [...state.groups.values()].find((group) => group.name === name)!;
const placeOf = ({ id, communityId }: Group): Place => ({ type: 'community', communityId, groupId: id });

/** Somebody whom the member may remove from their community. */
async function clubWithMember(backend: Fresh) {
  const club = groupCalled(backend, 'Supper Club');
  const { getMembers } = useMemberListStore.getState().actions;
  await getMembers(club.id, true);
  const other = [...club.members].find((id) => !club.admins.has(id))!;
  return { place: placeOf(club), other };
}

export const groupActions: Record<string, Action> = {
  'leave a group': {
    route: 'POST /v1/group/groups/:id/leave',
    begin: async ({ state }, userId) => {
      const group = [...state.groups.values()].find(
        ({ parentId, members, admins, privacy }) =>
          parentId && members.has(userId) && !admins.has(userId) && privacy !== 'SECRET',
      )!;
      await useGroupDetailStore.getState().actions.getGroupDetail({ groupId: group.id });
      return {
        press: () => leaveGroup(group.id),
        isShown: () => useGroupsStore.getState().groups[group.id]?.joinStatus !== 'JOINED',
      };
    },
  },
  'leave a community': {
    route: 'POST /v1/group/groups/:id/leave',
    begin: async ({ state }, userId) => {
      const root = [...state.groups.values()].find(
        ({ parentId, members, admins }) => !parentId && members.has(userId) && !admins.has(userId),
      )!;
      const { communityId, id: rootGroupId } = root;
      await useCommunitiesStore.getState().actions.getCommunity(communityId);
      return {
        press: () => communityController.leaveCommunity({ communityId, rootGroupId }),
        isShown: () => useCommunitiesStore.getState().data[communityId]?.joinStatus !== 'JOINED',
      };
    },
  },
  'remove a member': {
    route: 'PUT /v1/group/groups/:id/users/remove',
    begin: async (backend) => {
      const { place, other } = await clubWithMember(backend);
      return {
        press: () => useMemberListStore.getState().actions.removeMember(place, other),
        isShown: () => !useMemberListStore.getState().groups[place.groupId]?.ids.includes(other),
      };
    },
  },
};
