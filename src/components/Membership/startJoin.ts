import type { CommunityRecord, GroupRecord, PlaceRecord } from '../../api/groupTypes';
import { ITypeGroup } from '../../navigation/routeNames';
import type { JoinTarget } from '../../store/groups/joinTarget';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';
import { joinTarget } from './joinTarget';

/** Asks the questions of a place first, then shows its terms; where it has neither, it is joined at once. */
function start(place: PlaceRecord, ids: Pick<JoinTarget, 'type' | 'groupId' | 'rootGroupId' | 'location'>) {
  const { name, icon, privacy, userCount, affectedSettings } = place;
  const { isActiveMembershipQuestions, isActiveGroupTerms = false } = affectedSettings ?? {};
  const target = {
    ...ids,
    name,
    icon: icon ?? '',
    privacy: privacy ?? '',
    userCount: userCount ?? 0,
    isActive: true,
  };
  if (isActiveMembershipQuestions) {
    const { setMembershipQuestionsInfo } = useMemberQuestionsStore.getState().actions;
    setMembershipQuestionsInfo({ ...target, isActiveGroupTerms });
  } else if (isActiveGroupTerms) {
    useTermStore.getState().actions.setTermInfo(target);
  } else {
    void joinTarget(target, []);
  }
}

export const startJoiningGroup = (group: GroupRecord) =>
  start(group, { type: ITypeGroup.GROUP, groupId: group.id, rootGroupId: group.id, location: '' });

/** `location` is the button's, for the statistics. */
export const startJoiningCommunity = (community: CommunityRecord, location: string) =>
  start(community, {
    type: ITypeGroup.COMMUNITY,
    groupId: community.id,
    rootGroupId: community.groupId,
    location,
  });
