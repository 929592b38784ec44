import { useDiscoverGroupsStore } from '../../store/groups/discoverGroupsStore';
import { showAlert } from '../../store/modalStore';
import type { JoinTarget, MembershipAnswerRecord } from '../../store/groups/joinTarget';
import { communityController } from '../../store/groups/communityController';

/** Sends the join that the questions or terms were about. It reports its outcome by itself. */
export function joinTarget(target: JoinTarget, membershipAnswers: MembershipAnswerRecord[]) {
  const { type, groupId, rootGroupId, location } = target;
  if (type === 'community') {
    void communityController.joinCommunity({
      rootGroupId,
      communityId: groupId,
      membershipAnswers,
      location,
    });
  } else {
    void useDiscoverGroupsStore.getState().actions.joinNewGroup(groupId, membershipAnswers);
  }
}

/** For questions or terms that are announced but not there. */
export const alertFailure = () =>
  showAlert({
    cancelBtn: false,
    confirmLabel: 'common:text_ok',
    title: 'common:text_sorry_something_went_wrong',
    content: 'common:text_pull_to_refresh',
  });
