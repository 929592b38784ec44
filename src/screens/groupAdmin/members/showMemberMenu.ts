import { Keyboard } from 'react-native';

import type { MemberRecord } from '../../../api/membershipTypes';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { t } from '../../../locales/i18n';
import { useMemberListStore } from '../../../store/groups/memberListStore';
import type { Place } from '../../../store/groups/reloadPlace';
import { showAlert, useModalStore } from '../../../store/modalStore';

interface Rights {
  mayRemove: boolean;
  mayAssign: boolean;
}

/** What an administrator can do about a member. Only what takes something away is asked twice. */
export function showMemberMenu(place: Place, member: MemberRecord, { mayRemove, mayAssign }: Rights) {
  Keyboard.dismiss();
  const { id, fullname = '', isAdmin = false } = member;
  const { removeMember, setAdmin } = useMemberListStore.getState().actions;
  const { showBottomList, hideBottomList } = useModalStore.getState().actions;
  const texts = place.type === 'community' ? 'communities' : 'groups';

  const askToRevoke = () =>
    showAlert({
      useV45: true,
      title: `${texts}:modal_confirm_remove_admin:title`,
      content: t(`${texts}:modal_confirm_remove_admin:content`).replace('{0}', () => fullname),
      cancelBtn: true,
      confirmLabel: `${texts}:modal_confirm_remove_admin:button_confirm`,
      onConfirm: () => void setAdmin(place, id, false),
    });
  const askToRemove = () =>
    showAlert({
      useV45: true,
      title: `${texts}:modal_confirm_remove_member:title`,
      content: `${texts}:modal_confirm_remove_member:content`,
      cancelBtn: true,
      confirmLabel: `${texts}:modal_confirm_remove_member:button_remove`,
      onConfirm: () => void removeMember(place, id),
    });
  const rows: [name: string, icon: string, isShown: boolean, act: () => void][] = [
    ['revoke_admin_role', 'iconShieldStarOutlined', mayAssign && isAdmin, askToRevoke],
    ['set_as_admin', 'iconShieldStarOutlined', mayAssign && !isAdmin, () => void setAdmin(place, id, true)],
    ['remove_member', 'iconLogOut', mayRemove, askToRemove],
  ];
  showBottomList({
    isV45: true,
    modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface },
    data: rows
      .filter(([, , isShown]) => isShown)
      .map(([name, leftIcon, , act]) => ({
        testID: `member_menu.${name}`,
        leftIcon,
        title: `groups:member_menu:label_${name}`,
        onPress: () => {
          hideBottomList();
          act();
        },
      })),
  });
}
