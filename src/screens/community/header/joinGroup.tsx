import { groupsApi } from '../../../api/groupsApi';
import type { GroupRecord } from '../../../api/groupTypes';
import { sameMember } from '../../../api/memberSession';
import { startJoiningGroup } from '../../../components/Membership/startJoin';
import { ResponseCode } from '../../../config/responseCode';
import { currentScreen } from '../../../navigation/navigation';
import { whileJoining } from '../../../store/groups/joinsOnTheWay';
import { useModalStore } from '../../../store/modalStore';
import { showAlertRefreshPage } from '../../../store/showAlertRefreshPage';
import { showFailure } from '../../../store/showFailure';
import { codeOf } from '../../../utils/codeOf';
import { isRefusal } from '../../../utils/isRefusal';
import { loadPlace } from '../loadPlace';
import { PreviewJoinableGroup } from './PreviewJoinableGroup';

const outdated: unknown[] = [ResponseCode.Group.MISSIING_MEMBERSHIP_ANSWERS, ResponseCode.Common.FORBIDDEN];

/** Who joins a group joins those around it: where there are any, the member sees them first. */
export async function joinGroup(group: GroupRecord) {
  const isSame = sameMember();
  const isInFront = currentScreen();
  try {
    const { data: root } = await whileJoining(group.id, groupsApi.getPreviewJoinableGroup(group.id));
    if (!isSame()) return;
    const isAlone = root?.children?.length === 0;
    const { isActiveMembershipQuestions, isActiveGroupTerms } = group.affectedSettings ?? {};
    // Nothing comes up over a page that the member has opened meanwhile.
    if ((!isAlone || isActiveMembershipQuestions || isActiveGroupTerms) && !isInFront()) return;
    if (isAlone) {
      startJoiningGroup(group);
      return;
    }
    useModalStore.getState().actions.showModal({
      isOpen: true,
      ContentComponent: <PreviewJoinableGroup group={group} root={root} />,
    });
  } catch (failure) {
    if (!isSame()) return;
    if (outdated.includes(codeOf(failure))) {
      showAlertRefreshPage();
      return;
    }
    showFailure(failure);
    const { id: groupId, communityId = '' } = group;
    if (isRefusal(failure)) void loadPlace({ type: 'group', groupId, communityId }); // it may be gone
  }
}
