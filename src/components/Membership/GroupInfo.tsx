import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../baseComponents/Avatar/Avatar';
import { Icon } from '../../baseComponents/Icon/Icon';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { GroupPrivacyDetail } from '../../config/groupPrivacy';
import type { JoinTarget } from '../../store/groups/joinTarget';
import { formatLargeNumber } from '../../utils/formatLargeNumber';
import { own } from '../../utils/own';

type GroupInfoProps = Pick<JoinTarget, 'name' | 'icon' | 'privacy' | 'userCount'>;

/** Names the group or community that one is about to join. */
export function GroupInfo({ name, icon, privacy, userCount }: GroupInfoProps) {
  const { colors } = useTheme();
  const detail = own<{ title: string; icon: string }>(GroupPrivacyDetail, privacy);
  return (
    <View style={styles.row}>
      <Avatar.Large source={icon} placeholderSource={imageRegistry.img_group_avatar_default} showBorder />
      <View style={styles.texts}>
        <TextComponent variant="h5Medium" numberOfLines={2}>
          {name}
        </TextComponent>
        <View style={styles.facts}>
          {detail && (
            <>
              <Icon icon={detail.icon} size={16} tintColor={colors.gray50} />
              <TextComponent variant="bodySRegular" useI18n color={colors.gray50} style={styles.privacy}>
                {detail.title}
              </TextComponent>
            </>
          )}
          <Icon icon="UserGroupSolid" size={16} tintColor={colors.gray50} />
          <TextComponent variant="bodySRegular" color={colors.gray50}>
            {formatLargeNumber(userCount)}
          </TextComponent>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  texts: { flex: 1, gap: 4 },
  facts: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  privacy: { marginRight: 8 },
});
