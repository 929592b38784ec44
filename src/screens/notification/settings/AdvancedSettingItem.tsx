import { View } from 'react-native';

import type { GroupNotiSettingRecord } from '../../../api/notificationTypes';
import { Avatar } from '../../../baseComponents/Avatar/Avatar';
import { ButtonWrapper } from '../../../baseComponents/Button/ButtonWrapper';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponent } from '../../../baseComponents/Text/TextComponent';
import { useTheme } from '../../../baseComponents/theme';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupPrivacyDetail } from '../../../config/groupPrivacy';
import { useT } from '../../../locales/i18n';
import { own } from '../../../utils/own';

/** The keys of what a group's settings come to. */
export function settingLabels({ setting }: Pick<GroupNotiSettingRecord, 'setting'>) {
  if (!setting || !Object.keys(setting).length) return [];
  if (!setting.flag?.value) return ['notification:notification_settings:default_text'];
  if (!setting.enable) return ['notification:notification_settings:off_text'];
  const { inApp = true, push = true } = setting.channels ?? {};
  return [
    inApp && 'notification:notification_settings:in_app_text',
    push && 'notification:notification_settings:push_text',
  ].filter((one) => one !== false);
}

interface AdvancedSettingItemProps {
  item: Pick<GroupNotiSettingRecord, 'name' | 'privacy' | 'setting'> & { icon?: string | null };
  isDisabled?: boolean;
  onPress: () => void;
}

/** A community to choose, or a group with what it is set to. */
export function AdvancedSettingItem({ item, isDisabled, onPress }: AdvancedSettingItemProps) {
  const t = useT();
  const { colors } = useTheme();
  const label = settingLabels(item)
    .map((key) => t(key as never))
    .join(', ');
  return (
    <ButtonWrapper
      testID="advanced_setting_item"
      disabled={isDisabled}
      onPress={onPress}
      style={[
        { minHeight: 64, width: '100%' },
        tw('flex-row items-center gap-base px-large py-small bg-colorBackgroundPrimary'),
        isDisabled && { opacity: 0.4 },
      ]}
    >
      <Avatar.Base
        source={item.icon ?? undefined}
        placeholderSource={imageRegistry.img_group_avatar_default}
        privacyIcon={own<{ icon: string }>(GroupPrivacyDetail, item.privacy ?? '')?.icon}
      />
      <View style={tw('flex-1')}>
        <TextComponent variant="bodyMMedium" numberOfLines={2}>
          {item.name}
        </TextComponent>
        {Boolean(label) && (
          <TextComponent variant="bodySRegular" color={colors.neutral40}>
            {label}
          </TextComponent>
        )}
      </View>
    </ButtonWrapper>
  );
}
