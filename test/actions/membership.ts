import { navigateFromInvitedEmailLink } from '../../src/navigation/referralLinks';
import { useMyInvitations } from '../../src/screens/groupAdmin/invitations/myInvitationsStore';
import { useJoinRequestsStore } from '../../src/screens/groupAdmin/members/joinRequestsStore';
import { useMembershipPolicySettings } from '../../src/screens/groupAdmin/settings/membershipPolicyStore';
import { useCommunitiesStore } from '../../src/store/groups/communitiesStore';
import { communityController } from '../../src/store/groups/communityController';
import { useDiscoverGroupsStore } from '../../src/store/groups/discoverGroupsStore';
import { useGeneralInformation } from '../../src/store/groups/generalInformationStore';
import { useGroupDetailStore } from '../../src/store/groups/groupDetailStore';
import { useGroupsStore } from '../../src/store/groups/groupsStore';
import { useYourCommunities } from '../../src/store/groups/yourCommunitiesStore';
import { useYourPins } from '../../src/store/groups/yourPinsStore';
import { useMemberReportsStore } from '../../src/store/profile/memberReportsStore';
import { useEmailInvitedStore } from '../../src/store/session/emailInvitedStore';
import type { Action, Fresh } from './action';
import { clubOf, groupCalled, placeOf } from './world';

const requests = () => useJoinRequestsStore.getState();
/** The desk on which requests to join lie. */
async function desk(backend: Fresh) {
  const place = placeOf(clubOf(backend));
  await requests().actions.getRequests(place.groupId, true);
  const ids = () => requests().groups[place.groupId]?.ids ?? [];
  return { place, ids, first: ids()[0]! };
}
const answeredRequest = (isApproved: boolean) => async (backend: Fresh) => {
  const { place, ids, first } = await desk(backend);
  return {
    press: () => requests().actions.answerRequest(place, first, isApproved),
    isShown: () =>
      !ids().includes(first) || Boolean(requests().groups[place.groupId]!.items[first]!.noticeMessage),
  };
};

function invitedByMail(backend: Fresh, userId: string) {
  const { id: groupId, communityId } = groupCalled(backend, 'Slow Runners');
  const { state } = backend;
  const [invitation] = state.invitations.values();
  const { email } = state.accounts.get(state.members.get(userId)!.accountId)!;
  Object.assign(invitation!, { groupId, email, type: 'EMAIL', inviteeId: userId });
  return { communityId, code: invitation!.code };
}

const pins = () => useYourPins.getState();
async function pinned(userId: string, { state }: Fresh) {
  const mine = [...state.groups.values()].filter(({ parentId, members }) => !parentId && members.has(userId));
  const [one = '', other = '', third = ''] = mine.map(({ communityId }) => communityId);
  const { getYourCommunities } = useYourCommunities.getState().actions;
  await getYourCommunities({});
  await pins().actions.pinCommunity({ communityId: one, isPinned: true });
  await pins().actions.pinCommunity({ communityId: other, isPinned: true });
  await pins().actions.getPinsCommunity(true);
  return { one, other, third };
}

/** Whether something was done, told by what the press resolves with. */
const taken = (send: () => Promise<unknown>) => {
  let isTaken = false;
  return {
    press: async () => {
      isTaken ||= Boolean(await send());
    },
    isShown: () => isTaken,
  };
};

export const membershipActions: Record<string, Action> = {
  'join a community': {
    route: 'POST /v1/group/groups/:id/join',
    begin: async (backend) => {
      const { communityId, id: rootGroupId } = groupCalled(backend, 'Slow Runners');
      await useCommunitiesStore.getState().actions.getCommunity(communityId);
      return {
        press: () => communityController.joinCommunity({ communityId, rootGroupId }),
        isShown: () =>
          useCommunitiesStore.getState().data[communityId]?.joinStatus === 'JOINED' &&
          useYourCommunities.getState().ids.includes(communityId),
      };
    },
  },
  'join a group': {
    route: 'POST /v1/group/groups/:id/join',
    begin: async (backend, userId) => {
      const { id: groupId, members } = groupCalled(backend, 'Street');
      members.delete(userId);
      await useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
      return {
        press: () => useDiscoverGroupsStore.getState().actions.joinNewGroup(groupId),
        isShown: () => useGroupsStore.getState().groups[groupId]?.joinStatus === 'JOINED',
      };
    },
  },
  'let somebody in': {
    route: 'PUT /v1/group/groups/:id/joining-requests/:requestId/approve',
    begin: answeredRequest(true),
  },
  'turn somebody away': {
    route: 'PUT /v1/group/groups/:id/joining-requests/:requestId/decline',
    begin: answeredRequest(false),
  },
  'let everybody in': {
    route: 'PUT /v1/group/groups/:id/joining-requests/approve',
    begin: async (backend) => {
      const { place, ids } = await desk(backend);
      return { press: () => requests().actions.approveAll(place), isShown: () => !ids().length };
    },
  },
  'decline an invitation in the inbox': {
    route: 'PUT /v1/group/invitations/:id/decline',
    begin: async () => {
      const { getInvitations, declineInvitation } = useMyInvitations.getState().actions;
      await getInvitations();
      const id = useMyInvitations.getState().ids[0]!;
      return {
        press: () => declineInvitation(id),
        isShown: () => !useMyInvitations.getState().ids.includes(id),
      };
    },
  },
  'accept an invitation that came by e-mail': {
    route: 'PUT /v1/group/invitations',
    begin: (backend, userId) => {
      const { communityId, code } = invitedByMail(backend, userId);
      return {
        press: () => useEmailInvitedStore.getState().actions.acceptInvited(code),
        isShown: () => useYourCommunities.getState().ids.includes(communityId),
      };
    },
  },
  'follow an invitation in an e-mail': {
    route: 'PUT /v1/group/invitations',
    begin: (backend, userId) => {
      const { communityId, code } = invitedByMail(backend, userId);
      return {
        press: () => navigateFromInvitedEmailLink({ inviteCode: code } as never, userId),
        isShown: () => useYourCommunities.getState().ids.includes(communityId),
      };
    },
  },
  'pin a community': {
    route: 'PUT /v1/group/me/communities/:id/pin',
    begin: async (backend, userId) => {
      const { third: communityId } = await pinned(userId, backend);
      return {
        press: () => pins().actions.pinCommunity({ communityId, isPinned: true }),
        isShown: () => pins().yourPins.ids.includes(communityId),
      };
    },
  },
  'unpin a community': {
    route: 'PUT /v1/group/me/communities/:id/unpin',
    begin: async (backend, userId) => {
      const { one: communityId } = await pinned(userId, backend);
      return {
        press: () => pins().actions.pinCommunity({ communityId, isPinned: false }),
        isShown: () => !pins().yourPins.ids.includes(communityId),
      };
    },
  },
  'put pinned communities in order': {
    route: 'PUT /v1/group/me/communities/pins',
    begin: async (backend, userId) => {
      await pinned(userId, backend);
      const oldData = pins().yourPins.ids;
      const newData = oldData.toReversed();
      return {
        press: () => pins().actions.orderPinsCommunity({ newData, oldData }),
        isShown: () => pins().yourPins.ids.join() === newData.join(),
      };
    },
  },
  'change the name of a community': {
    route: 'PUT /v1/group/groups/:id',
    begin: (backend) => {
      const place = placeOf(clubOf(backend));
      return {
        press: () => useGeneralInformation.getState().actions.editGroupDetail(place, { name: 'Late Supper' }),
        isShown: () => useCommunitiesStore.getState().data[place.communityId]?.name === 'Late Supper',
      };
    },
  },
  'change who may join': {
    route: 'PUT /v1/group/groups/:id/settings',
    begin: async (backend) => {
      const place = placeOf(clubOf(backend));
      const { getSettings, updateJoinSetting } = useMembershipPolicySettings.getState().actions;
      await getSettings(place.groupId);
      const held = () => useMembershipPolicySettings.getState().data[place.groupId];
      return {
        press: () => updateJoinSetting(place, { isInvitedOnly: true }),
        isShown: () => JSON.stringify(held()).includes('"isInvitedOnly":true'),
      };
    },
  },
  'report a member to their community': {
    route: 'POST /v1/group/communities/:id/member-reports',
    begin: async (backend) => {
      const { communityId, members } = clubOf(backend);
      const { getMemberReportReasons, reportMember } = useMemberReportsStore.getState().actions;
      await getMemberReportReasons();
      const reason = useMemberReportsStore.getState().memberReportReasons.data[0]!.id;
      const [targetId = ''] = members;
      return taken(() => reportMember({ targetId, communityId, reason }));
    },
  },
  'report a member to the platform': {
    route: 'POST /v1/group/users/:id/member-reports',
    begin: async (backend) => {
      const { getMemberReportReasons, reportMemberByUserId } = useMemberReportsStore.getState().actions;
      await getMemberReportReasons();
      const reason = useMemberReportsStore.getState().memberReportReasons.data[0]!.id;
      const [targetId = ''] = clubOf(backend).members;
      return taken(() => reportMemberByUserId({ targetId, reason }));
    },
  },
};
