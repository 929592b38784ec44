import { useMyInvitations } from '../../src/screens/groupAdmin/invitations/myInvitationsStore';
import { useGroupJoinableUsers } from '../../src/screens/groupAdmin/invite/groupJoinableUsersStore';
import { useInvitePeopleWithEmail } from '../../src/screens/groupAdmin/invite/invitePeopleWithEmailStore';
import { useInvitedPeopleStore } from '../../src/screens/groupAdmin/invitedPeopleStore';
import { useMemberListStore } from '../../src/screens/groupAdmin/members/memberListStore';
import { useReportCommunityStore } from '../../src/screens/groupAdmin/report/reportCommunityStore';
import { useCommunitiesStore } from '../../src/store/groups/communitiesStore';
import { communityController } from '../../src/store/groups/communityController';
import { useCreateCommunity } from '../../src/store/groups/createCommunityStore';
import { useCreateInnerGroup } from '../../src/store/groups/createInnerGroupStore';
import { useGroupDetailStore } from '../../src/store/groups/groupDetailStore';
import { useGroupsStore } from '../../src/store/groups/groupsStore';
import { leaveGroup } from '../../src/store/groups/leaveGroup';
import { useYourCommunities } from '../../src/store/groups/yourCommunitiesStore';
import { useYourGroups } from '../../src/store/groups/yourGroupsStore';
import type { Action, Fresh } from './action';
import { groupCalled, placeOf } from './world';

/** Somebody whom the member may remove from their community. */
async function clubWithMember(backend: Fresh) {
  const club = groupCalled(backend, 'Supper Club');
  const { getMembers } = useMemberListStore.getState().actions;
  await getMembers(club.id, true);
  const other = [...club.members].find((id) => !club.admins.has(id))!;
  return { place: placeOf(club), other };
}

/** Makes something that opens in place of its form. */
function founding(make: () => Promise<unknown>) {
  let made: unknown;
  return {
    press: async () => {
      made = await make();
    },
    isShown: () => Boolean(made),
  };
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
  'leave a secret group': {
    route: 'POST /v1/group/groups/:id/leave',
    begin: async ({ state }, userId) => {
      const group = [...state.groups.values()].find(
        ({ parentId, members, admins }) => parentId && members.has(userId) && !admins.has(userId),
      )!;
      group.privacy = 'SECRET';
      await useYourGroups.getState().actions.getYourGroups(true);
      return {
        press: () => leaveGroup(group.id, 'SECRET'),
        isShown: () => !useYourGroups.getState().ids.includes(group.id),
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
  'take back the role of an administrator': {
    route: 'PUT /v1/group/groups/:id/revoke-admin',
    begin: async (backend) => {
      const { place, other } = await clubWithMember(backend);
      const { getMembers, setAdmin } = useMemberListStore.getState().actions;
      await setAdmin(place, other, true);
      await getMembers(place.groupId, true);
      return {
        press: () => setAdmin(place, other, false),
        isShown: () => useMemberListStore.getState().groups[place.groupId]?.items[other]?.isAdmin === false,
      };
    },
  },
  'make a member an administrator': {
    route: 'PUT /v1/group/groups/:id/assign-admin',
    begin: async (backend) => {
      const { place, other } = await clubWithMember(backend);
      return {
        press: () => useMemberListStore.getState().actions.setAdmin(place, other, true),
        isShown: () => useMemberListStore.getState().groups[place.groupId]?.items[other]?.isAdmin === true,
      };
    },
  },
  'cancel an invitation': {
    route: 'PUT /v1/group/invitations/:id/cancel',
    begin: async (backend) => {
      const club = groupCalled(backend, 'Supper Club');
      const { getInvitations, cancelInvitation } = useInvitedPeopleStore.getState().actions;
      await getInvitations(club.id);
      const ids = () => useInvitedPeopleStore.getState().groups[club.id]?.ids ?? [];
      const [invited = ''] = ids();
      return {
        press: () => cancelInvitation(placeOf(club), invited),
        isShown: () => !ids().includes(invited),
      };
    },
  },
  'accept an invitation in the inbox': {
    route: 'PUT /v1/group/invitations/:id/accept',
    as: 'paul@example.com',
    begin: async (backend) => {
      const { communityId } = groupCalled(backend, 'Cloud Watchers');
      const { getInvitations, acceptInvitation } = useMyInvitations.getState().actions;
      await getInvitations();
      const { items } = useMyInvitations.getState();
      const id = Object.keys(items).find((one) => items[one]?.communityId === communityId)!;
      return {
        press: () => acceptInvitation(id),
        isShown: () => useYourCommunities.getState().ids.includes(communityId),
      };
    },
  },
  'withdraw a request to join a community': {
    route: 'PUT /v1/group/groups/:id/cancel-joining-request',
    begin: async (backend) => {
      const { communityId, id: rootGroupId, settings } = groupCalled(backend, 'Slow Runners');
      settings.isJoinApproval = true;
      await useCommunitiesStore.getState().actions.getCommunity(communityId);
      await communityController.joinCommunity({ communityId, rootGroupId });
      return {
        press: () => communityController.cancelJoinCommunity({ communityId, rootGroupId }),
        isShown: () => useCommunitiesStore.getState().data[communityId]?.joinStatus !== 'WAITING',
      };
    },
  },
  'found a community': {
    route: 'POST /v1/group/communities',
    form: {
      leave: () => {
        useCreateCommunity.getState().actions.clearForm();
        useCreateCommunity.getState().actions.setValueCommunityName('Day Bakers');
      },
      state: () => useCreateCommunity.getState(),
    },
    begin: () => {
      const { setValueCommunityName, createCommunity } = useCreateCommunity.getState().actions;
      setValueCommunityName('Night Bakers');
      return founding(() => createCommunity());
    },
  },
  'make a group in a community': {
    route: 'POST /v1/group/communities/:id/groups',
    form: {
      leave: () => {
        useCreateInnerGroup.getState().actions.clearForm();
        useCreateInnerGroup.getState().actions.setValueGroupName('Pie Fillings');
      },
      state: () => useCreateInnerGroup.getState(),
    },
    begin: async (backend) => {
      const outer = placeOf(groupCalled(backend, 'Supper Club'));
      const { getPreviewPrivacy, setValueGroupName, createInnerGroup } =
        useCreateInnerGroup.getState().actions;
      await getPreviewPrivacy(outer.groupId);
      setValueGroupName('Pie Crusts');
      return founding(() => createInnerGroup(outer));
    },
  },
  'report a community': {
    route: 'POST /v1/group/communities/:id/reports',
    form: {
      leave: () => useReportCommunityStore.getState().actions.close(),
      state: () => useReportCommunityStore.getState(),
    },
    begin: async (backend) => {
      const { communityId } = groupCalled(backend, 'Slow Runners');
      const { getReasonsReportCommunity, choose, reportCommunity } =
        useReportCommunityStore.getState().actions;
      await getReasonsReportCommunity();
      choose(useReportCommunityStore.getState().data[0]!);
      let isTaken = false;
      return {
        press: async () => {
          isTaken ||= await reportCommunity(communityId); // which closes the form
        },
        isShown: () => isTaken,
      };
    },
  },
  'invite people by their addresses': {
    route: 'POST /v1/group/invitations/emails',
    form: {
      leave: () => useInvitePeopleWithEmail.getState().actions.setEmailValue('next@example.com'),
      state: () => {
        const { groupId, emailValue } = useInvitePeopleWithEmail.getState();
        return { groupId, emailValue };
      },
    },
    begin: async (backend) => {
      const place = placeOf(groupCalled(backend, 'Supper Club'));
      const { begin, addInvitee, inviteByEmail } = useInvitePeopleWithEmail.getState().actions;
      begin(place.groupId);
      await addInvitee('first@example.com');
      return {
        press: () => inviteByEmail(place),
        isShown: () => !useInvitePeopleWithEmail.getState().invitees.length,
      };
    },
  },
  'invite members of the platform': {
    route: 'POST /v1/group/invitations',
    form: {
      leave: () => {},
      state: () => {
        const { groupId, searchText, users } = useGroupJoinableUsers.getState();
        return { groupId, searchText, users };
      },
    },
    begin: async (backend) => {
      const place = placeOf(groupCalled(backend, 'Supper Club'));
      const { begin, search, setSelectedUsers, inviteByUser } = useGroupJoinableUsers.getState().actions;
      begin(place.groupId);
      await search('a');
      setSelectedUsers(useGroupJoinableUsers.getState().users.ids[0]!);
      return {
        press: () => inviteByUser(place),
        isShown: () => !useGroupJoinableUsers.getState().selectedUsers.length,
      };
    },
  },
};
