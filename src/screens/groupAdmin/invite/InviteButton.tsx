import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { PermissionKey } from '../../../config/permissionKeys';
import type { Place } from '../../../store/groups/reloadPlace';
import { useHasPermission } from '../../community/place';
import { showInviteSheet } from './showInviteSheet';

/** The way to invite others, for those who may. */
export const InviteButton = ({ place }: { place: Place }) =>
  useHasPermission(place.groupId, PermissionKey.ADD_MEMBER) && (
    <ButtonV45.Primary
      useI18n
      icon="iconUserPlusOutlined"
      testID="place_header.invite"
      onPress={() => showInviteSheet(place)}
    >
      common:text_invite
    </ButtonV45.Primary>
  );
