import { groupsApi } from '../../api/groupsApi';
import type { ApiResponse } from '../../api/types';
import { ResponseCode } from '../../config/responseCode';
import type { MembershipAnswerRecord } from '../../store/groups/joinTarget';
import { groupPorts } from '../../store/groups/ports';
import { showToastError } from '../../store/modalStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { showToastSuccess } from '../../store/showToastSuccess';
import { codeOf } from '../../utils/codeOf';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { showAlertRefreshPage } from '../alerts/showAlertRefreshPage';

type JoinStatus = string | number;

const outdated: unknown[] = [ResponseCode.Group.MISSIING_MEMBERSHIP_ANSWERS, ResponseCode.Common.FORBIDDEN];

/** The permissions are there before anything shows the new place. */
async function send(
  request: Promise<ApiResponse>,
  apply: (joinStatus: JoinStatus, isRequest: boolean) => void,
) {
  try {
    const answer = await request;
    await useMyPermissionsStore.getState().actions.getMyPermissions();
    const { joinStatus = '' } = (answer.data ?? {}) as { joinStatus?: JoinStatus };
    apply(joinStatus, joinStatus === 'WAITING');
    showToastSuccess(answer);
  } catch (failure) {
    if (outdated.includes(codeOf(failure))) showAlertRefreshPage();
    else showToastError(failure);
  }
}

const track = (from: string, location: string, isRequest: boolean, communityId?: string) =>
  trackEvent({
    event: TrackingEvent.JOIN_CLICKED,
    properties: { from, location, join_success: !isRequest, com_id: communityId },
  });

/** Joins a group, or asks to. */
export async function joinNewGroup(groupId: string, membershipAnswers: MembershipAnswerRecord[] = []) {
  if (groupPorts.joinStatusOf(groupId) === 'JOINED') return;
  await send(groupsApi.joinGroup(groupId, { membershipAnswers }), (joinStatus, isRequest) => {
    const communityId = groupPorts.communityIdOf(groupId);
    groupPorts.setGroupStatus(groupId, joinStatus);
    groupPorts.reloadGroup(groupId);
    if (joinStatus === 'JOINED' && communityId) groupPorts.reloadDiscoverGroups(communityId);
    track('group', 'group profile', isRequest, communityId);
  });
}

interface CommunityJoin {
  rootGroupId: string;
  communityId: string;
  membershipAnswers?: MembershipAnswerRecord[];
  location?: string;
}

/** Joins a community, or asks to. */
export async function joinCommunity(join: CommunityJoin) {
  const { rootGroupId, communityId, membershipAnswers = [], location } = join;
  await send(groupsApi.joinCommunity(rootGroupId, { membershipAnswers }), (joinStatus, isRequest) => {
    groupPorts.setCommunityStatus(communityId, joinStatus, !isRequest);
    groupPorts.reloadJoinedCommunities();
    if (joinStatus === 'JOINED') groupPorts.reloadDiscoverGroups(communityId);
    if (location) track('community', location, isRequest, communityId);
  });
}
