import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { Tooltip } from '../../../components/User/Tooltip';
import { PermissionKey } from '../../../config/permissionKeys';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useCreateInnerGroup } from '../../../store/groups/createInnerGroupStore';
import { own } from '../../../utils/own';
import { type PlaceIds, useHasPermission, usePlace } from '../place';

/** Opens the form for a new group inside. At the community's limits it says why there can be no further one. */
export function CreateInnerGroupButton({ place }: { place: PlaceIds }) {
  const t = useT();
  const { communityId, groupId, type } = place;
  const record = usePlace(place);
  const infos = useCreateInnerGroup((state) => own(state.infos, communityId));
  if (!useHasPermission(groupId, PermissionKey.CREATE_DELETE_ARCHIVE_GROUPS)) return null;
  const isDeepest = infos && (record?.level ?? 0) >= infos.limitGroupLevels;
  const isFull = infos && infos.totalGroups >= infos.limitGroups;
  const button = (
    <IconButtonComponent.Tertiary
      icon="iconAdd"
      aria-label={t('groups:create_inner_group:title_create_inner_group')}
      testID="place_header.create_inner_group"
      disabled={isDeepest || isFull}
      onPress={() =>
        rootNavigation.navigate('create-inner-group', {
          communityId,
          groupId,
          type,
          privacy: record?.privacy,
        })
      }
    />
  );
  if (!isDeepest && !isFull) return button;
  return (
    <Tooltip
      placement="left"
      aria-label={t('groups:create_inner_group:title_create_inner_group')}
      contentStyle={{ width: 150 }}
      content={
        <TextComponentV45.BodyMRegular useI18n className="text-white">
          {isDeepest ? 'groups:create_inner_group:tooltip_1' : 'groups:create_inner_group:tooltip_2'}
        </TextComponentV45.BodyMRegular>
      }
    >
      <View style={{ pointerEvents: 'none' }}>{button}</View>
    </Tooltip>
  );
}
