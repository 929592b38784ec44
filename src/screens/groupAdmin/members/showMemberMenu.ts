import { Keyboard } from 'react-native';

import type { MemberRecord } from '../../../api/membershipTypes';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { showMenu } from '../../../components/showMenu';
import { t } from '../../../locales/i18n';
import type { Place } from '../../../store/groups/reloadPlace';
import { showAlert } from '../../../store/modalStore';
import { useMemberListStore } from './memberListStore';

interface Rights {
  mayRemove: boolean;
  mayAssign: boolean;
}

/** What an administrator can do about a member. Only what takes something away is asked twice. */
export function showMemberMenu(place: Place, member: MemberRecord, { mayRemove, mayAssign }: Rights) {
  Keyboard.dismiss();
  const { id, fullname = '', isAdmin = false } = member;
  const { removeMember, setAdmin } = useMemberListStore.getState().actions;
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
  showMenu(
    [
      mayAssign &&
        isAdmin && {
          testID: 'member_menu.revoke_admin_role',
          icon: 'iconShieldStarOutlined',
          title: 'groups:member_menu:label_revoke_admin_role',
          act: askToRevoke,
        },
      mayAssign &&
        !isAdmin && {
          testID: 'member_menu.set_as_admin',
          icon: 'iconShieldStarOutlined',
          title: 'groups:member_menu:label_set_as_admin',
          act: () => setAdmin(place, id, true),
        },
      mayRemove && {
        testID: 'member_menu.remove_member',
        icon: 'iconLogOut',
        title: 'groups:member_menu:label_remove_member',
        act: askToRemove,
      },
    ],
    { isV45: true, modalStyle: { backgroundColor: colorTokens.colorBackgroundSurface } },
  );
}
