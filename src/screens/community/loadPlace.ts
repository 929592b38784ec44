import { ITypeGroup } from '../../navigation/routeNames';
import { usePinContent } from '../../store/content/pinContentStore';
import { useTimelineStore } from '../../store/content/timelineStore';
import { useCommunitiesStore } from '../../store/groups/communitiesStore';
import { useCreateInnerGroup } from '../../store/groups/createInnerGroupStore';
import { useGeneralInformation } from '../../store/groups/generalInformationStore';
import { useGroupDetailStore } from '../../store/groups/groupDetailStore';
import { useGroupsStore } from '../../store/groups/groupsStore';
import { hearOfJoining } from '../../store/groups/reloadJoined';
import { useTermStore } from '../../store/groups/termStore';
import { useMyPermissionsStore } from '../../store/myPermissionsStore';
import { showFailure } from '../../store/showFailure';
import { isRefusal } from '../../utils/isRefusal';
import { own } from '../../utils/own';
import type { PlaceIds } from './place';

/** Loads the community or group itself. What is known of it stays when no answer comes, and the member is told. */
export async function loadPlace({ type, communityId, groupId }: PlaceIds) {
  const isCommunity = type === ITypeGroup.COMMUNITY;
  const statusNow = () =>
    isCommunity
      ? own(useCommunitiesStore.getState().data, communityId)?.joinStatus
      : own(useGroupsStore.getState().groups, groupId)?.joinStatus;
  const before = statusNow();
  if (isCommunity) await useCommunitiesStore.getState().actions.getCommunity(communityId);
  else await useGroupDetailStore.getState().actions.getGroupDetail({ groupId });
  const failure = isCommunity
    ? own(useCommunitiesStore.getState().errors, communityId)
    : own(useGroupDetailStore.getState().errors, groupId);
  const isKnown = isCommunity
    ? own(useCommunitiesStore.getState().data, communityId)
    : own(useGroupsStore.getState().groups, groupId);
  // An administrator has let the member in since, or taken them out, or the place is gone.
  const hasChanged = before && (before === 'JOINED') !== (statusNow() === 'JOINED');
  if (hasChanged || isRefusal(failure)) hearOfJoining();
  if (failure && isKnown && !isRefusal(failure)) showFailure(failure);
}

/** Loads anew all that the page shows. Resolves when everything has come; each part tells of its own failure. */
export async function refreshPlace(place: PlaceIds, mayRead: boolean) {
  const { communityId, groupId } = place;
  const contents = () => [
    useTimelineStore.getState().actions.getPosts(groupId, true),
    usePinContent.getState().actions.getPinContentsGroup(groupId),
  ];
  const about = () => [
    useTermStore.getState().actions.getTermsData(groupId),
    useGeneralInformation.getState().actions.getPreviewPrivacy(groupId),
  ];
  await Promise.all([
    loadPlace(place),
    ...(mayRead ? contents() : about()),
    useMyPermissionsStore.getState().actions.getMyPermissions(),
    useCreateInnerGroup.getState().actions.getCommunityInfos(communityId),
  ]);
}
