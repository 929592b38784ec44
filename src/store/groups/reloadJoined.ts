import type { CommunityId, GroupId } from '../../api/groupTypes';
import { useMyPermissionsStore } from '../myPermissionsStore';
import { useGroupDetailStore } from './groupDetailStore';
import { useGroupsStore } from './groupsStore';
import { useYouManage } from './youManageStore';
import { useYourCommunities } from './yourCommunitiesStore';
import { useYourGroups } from './yourGroupsStore';
import { useYourPins } from './yourPinsStore';

/** Asks anew for what the member has joined. */
export function reloadJoined() {
  void useYourCommunities.getState().actions.getYourCommunities({ isRefreshing: 'unasked' });
  void useYourGroups.getState().actions.getYourGroups('unasked');
}

/** Asks anew for what the member looks after. */
export function reloadManaged() {
  const { getManaged, getManagedCommunities } = useYouManage.getState().actions;
  void getManaged('unasked');
  void getManagedCommunities('unasked');
}

/** The member is in or out of somewhere by what was done elsewhere: lists and rights are no longer what they were. */
export function hearOfJoining() {
  reloadJoined();
  reloadManaged();
  const { yourPins, actions } = useYourPins.getState();
  if (yourPins.ids.length) void actions.getPinsCommunity('unasked');
  void useMyPermissionsStore.getState().actions.getMyPermissions(true);
}

/**
 * Who joins a group joins those around it, and who leaves a place leaves those inside it. Of the community's groups
 * that are known here, asks anew for those that this may have changed; `except` has been asked for.
 */
export function reloadRelatedGroups(
  communityId: CommunityId | undefined,
  change: 'joined' | 'left',
  except?: GroupId,
) {
  const { getGroupDetail } = useGroupDetailStore.getState().actions;
  for (const { group, joinStatus } of Object.values(useGroupsStore.getState().groups)) {
    const isMember = joinStatus === 'JOINED';
    if (group.communityId !== communityId || group.id === except || isMember === (change === 'joined'))
      continue;
    void getGroupDetail({ groupId: group.id });
  }
}
