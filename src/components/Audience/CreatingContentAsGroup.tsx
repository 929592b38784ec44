import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { GroupName } from '../Content/GroupName';

/** As which group a content is written. */
export function CreatingContentAsGroup({
  group,
  style,
}: {
  group?: AudienceEntry;
  style?: StyleProp<ViewStyle>;
}) {
  if (!group) return null;
  return (
    <View style={[tw('flex-row items-center gap-small'), style]}>
      <AvatarV45 source={group.icon} variant="large" isCircle={false} />
      <GroupName group={group} variant="bodyMRegular" className="shrink" />
    </View>
  );
}
