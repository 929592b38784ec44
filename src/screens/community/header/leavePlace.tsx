import { groupsApi } from '../../../api/groupsApi';
import type { PlaceRecord } from '../../../api/groupTypes';
import { sameMember } from '../../../api/memberSession';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { t } from '../../../locales/i18n';
import { currentScreen } from '../../../navigation/navigation';
import { communityController } from '../../../store/groups/communityController';
import { useGroupDetailStore } from '../../../store/groups/groupDetailStore';
import { showAlert } from '../../../store/modalStore';
import { currentSession } from '../../../store/session/authController';
import { showFailure } from '../../../store/showFailure';
import { isRefusal } from '../../../utils/isRefusal';
import { loadPlace } from '../loadPlace';
import type { PlaceIds } from '../place';

function askToLeaveCommunity({ communityId, groupId }: PlaceIds, name: string) {
  showAlert({
    title: 'communities:modal_confirm_leave_community:title',
    children: (
      <TextComponentV45 variant="bodyMRegular" className="p-large">
        {t('communities:modal_confirm_leave_community:description')}
        <TextComponentV45 variant="bodyMSemiBold">{name}</TextComponentV45>?
      </TextComponentV45>
    ),
    cancelBtn: true,
    confirmLabel: 'communities:modal_confirm_leave_community:button_leave',
    onConfirm: () => void communityController.leaveCommunity({ communityId, rootGroupId: groupId }),
  });
}

/** Who leaves a group leaves those inside it: the question names them. */
async function askToLeaveGroup(place: PlaceIds, { privacy }: PlaceRecord) {
  const { groupId } = place;
  const isSame = sameMember();
  const isInFront = currentScreen();
  try {
    const { data } = await groupsApi.getUserInnerGroups(groupId, currentSession()?.userId ?? '');
    if (!isSame() || !isInFront()) return;
    const names = (data?.innerGroups ?? []).map(({ name }) => name).join(', ');
    const inner = t('groups:modal_confirm_leave_group:leave_inner_groups').split('{0}').join(names);
    const question = t('groups:modal_confirm_leave_group:description');
    showAlert({
      title: 'groups:modal_confirm_leave_group:title',
      children: (
        <TextComponentV45 variant="bodyMRegular" className="p-large">
          {names ? `${question} ${inner}` : question}
        </TextComponentV45>
      ),
      cancelBtn: true,
      confirmLabel: 'groups:modal_confirm_leave_group:button_leave',
      onConfirm: () => void useGroupDetailStore.getState().actions.leaveGroup(groupId, privacy),
    });
  } catch (failure) {
    if (!isSame()) return;
    showFailure(failure);
    if (isRefusal(failure)) void loadPlace(place); // it may be gone
  }
}

/** Asks first, then leaves. */
export function leavePlace(place: PlaceIds, record: PlaceRecord) {
  if (place.type === 'community') askToLeaveCommunity(place, record.name);
  else void askToLeaveGroup(place, record);
}
