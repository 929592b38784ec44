import { showAlert } from '../../store/modalStore';
import type { JoinTarget, MembershipAnswerRecord } from '../../store/groups/joinTarget';
import { joinCommunity, joinNewGroup } from './joinActions';

/** Sends the join that the questions or terms were about. It reports its outcome by itself. */
export function joinTarget(target: JoinTarget, membershipAnswers: MembershipAnswerRecord[]) {
  const { type, groupId, rootGroupId, location } = target;
  if (type === 'community') {
    void joinCommunity({ rootGroupId, communityId: groupId, membershipAnswers, location });
  } else {
    void joinNewGroup(groupId, membershipAnswers);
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
