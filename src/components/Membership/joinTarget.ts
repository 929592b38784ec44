import { communityController } from '../../store/groups/communityController';
import { useDiscoverGroupsStore } from '../../store/groups/discoverGroupsStore';
import type { JoinTarget, MembershipAnswerRecord } from '../../store/groups/joinTarget';
import { useMemberQuestionsStore } from '../../store/groups/memberQuestionsStore';
import { useTermStore } from '../../store/groups/termStore';
import { showAlert } from '../../store/modalStore';

/**
 * Sends a join, which reports its outcome by itself. The questions and terms that led to it close with the answer; when
 * none came they stay, with all that was typed.
 */
export async function joinTarget(target: JoinTarget, membershipAnswers: MembershipAnswerRecord[]) {
  const { type, groupId, rootGroupId, location } = target;
  const isAnswered = await (type === 'community'
    ? communityController.joinCommunity({ rootGroupId, communityId: groupId, membershipAnswers, location })
    : useDiscoverGroupsStore.getState().actions.joinNewGroup(groupId, membershipAnswers));
  if (!isAnswered) return;
  for (const { getState } of [useTermStore, useMemberQuestionsStore]) {
    const layer = getState();
    if (layer.isOpen && layer.rootGroupId === rootGroupId) layer.actions.setIsOpen(false);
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
