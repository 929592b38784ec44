import { groupsApi } from '../../api/groupsApi';
import type { GroupId } from '../../api/groupTypes';
import { GroupPrivacyType } from '../../config/groupPrivacy';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { TrackingEventLocation } from '../../utils/tracking/eventValues';
import { useDiscoverGroupsStore } from './discoverGroupsStore';
import { useGroupDetailStore } from './groupDetailStore';
import { useGroupsStore } from './groupsStore';
import { reloadManaged, reloadRelatedGroups } from './reloadJoined';
import { sendLeave } from './sendLeave';
import { useYourGroups } from './yourGroupsStore';

/** Leaves a group, and with it those inside it. */
export function leaveGroup(groupId: GroupId, privacy?: GroupPrivacyType) {
  const isInFront = currentScreen();
  return sendLeave({
    kind: 'groups',
    id: groupId,
    location: TrackingEventLocation.GROUP_PROFILE,
    send: () => groupsApi.leaveGroup(groupId),
    apply: () => {
      const communityId = useGroupsStore.getState().groups[groupId]?.group.communityId;
      const { setGroupStatus, getDiscoverGroupsV2 } = useDiscoverGroupsStore.getState().actions;
      setGroupStatus(groupId, 'CAN_JOIN');
      // Nobody but its members finds a secret group.
      if (privacy === GroupPrivacyType.SECRET && isInFront()) rootNavigation.popToTop();
      else void useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
      reloadRelatedGroups(communityId, 'left', groupId);
      void useYourGroups.getState().actions.getYourGroups('unasked');
      reloadManaged();
      if (communityId) getDiscoverGroupsV2(communityId, 'unasked');
      return communityId;
    },
  });
}
