import { View } from 'react-native';

import { Avatar } from '../../../baseComponents/Avatar/Avatar';
import { ButtonWrapper } from '../../../baseComponents/Button/ButtonWrapper';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponent } from '../../../baseComponents/Text/TextComponent';
import { useTheme } from '../../../baseComponents/theme';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useAdvancedNotiSettings } from './advancedNotiSettingsStore';
import { NotiSettingSwitch } from './NotiSettingItem';
import { SettingItemSkeleton } from './SettingsPlaceholder';

function CommunitySwitch() {
  const community = useAdvancedNotiSettings((state) => state.selectedCommunity);
  const setting = useAdvancedNotiSettings((state) => state.communityData[community?.id ?? '']);
  const hasFailed = useAdvancedNotiSettings((state) => state.hasFailedCommunitySettings);
  const { getCommunitySettings, updateCommunitySettings } = useAdvancedNotiSettings((state) => state.actions);
  if (!community) return null;
  const { id, name } = community;
  if (!setting) {
    return hasFailed ? (
      <LoadFailed isFooter onRetry={() => void getCommunitySettings(id)} />
    ) : (
      <SettingItemSkeleton />
    );
  }
  const change = (enable: boolean) => {
    trackEvent({
      event: TrackingEvent.COMMUNITY_NOTI_CHANGED,
      properties: { community_name: name },
      sendWithUserId: true,
    });
    return updateCommunitySettings(id, enable);
  };
  return (
    <NotiSettingSwitch
      key={id}
      testID="advanced_settings.community"
      icon="Bell"
      title="notification:notification_settings:allow_notifications"
      isOn={setting.enable ?? false}
      onChange={change}
    />
  );
}

interface AdvancedSettingHeaderProps {
  onChooseCommunity: () => void;
  onSearchGroup: () => void;
}

/** The community whose settings are shown, its own switch, and the way to its groups. */
export function AdvancedSettingHeader({ onChooseCommunity, onSearchGroup }: AdvancedSettingHeaderProps) {
  const { colors } = useTheme();
  const community = useAdvancedNotiSettings((state) => state.selectedCommunity);
  const isOn = useAdvancedNotiSettings((state) => state.communityData[community?.id ?? '']?.enable === true);
  return (
    <View>
      <TextComponent variant="bodyMRegular" useI18n color={colors.neutral40} style={{ padding: 16 }}>
        notification:advanced_notifications_settings:content
      </TextComponent>
      <View style={tw('bg-colorBackgroundPrimary pt-large')}>
        <TextComponent variant="h5SemiBold" useI18n role="heading" style={{ paddingHorizontal: 16 }}>
          notification:advanced_notifications_settings:title_setup_community
        </TextComponent>
        <ButtonWrapper
          testID="advanced_settings.choose_community"
          onPress={onChooseCommunity}
          style={[
            { height: 44, borderWidth: 1, borderColor: colors.neutral5 },
            tw('flex-row items-center gap-small mx-large my-base px-base rounded-lg'),
          ]}
        >
          <Avatar.Tiny source={community?.icon} placeholderSource={imageRegistry.img_group_avatar_default} />
          <TextComponent variant="bodyMMedium" numberOfLines={1} style={{ flex: 1 }}>
            {community?.name}
          </TextComponent>
          <Icon icon="AngleDown" size={16} />
        </ButtonWrapper>
        <CommunitySwitch />
      </View>
      <View style={[tw('bg-colorBackgroundPrimary mt-large pt-large'), !isOn && { opacity: 0.6 }]}>
        <View style={tw('px-large gap-tiny')}>
          <TextComponent variant="h5SemiBold" useI18n role="heading">
            notification:advanced_notifications_settings:title_setup_group
          </TextComponent>
          <TextComponent variant="bodyMRegular" useI18n color={colors.neutral40}>
            notification:advanced_notifications_settings:description_setup_group
          </TextComponent>
        </View>
        <ButtonWrapper
          testID="advanced_settings.search_group"
          disabled={!isOn}
          onPress={onSearchGroup}
          style={[
            { height: 44 },
            tw(
              'flex-row items-center gap-small mx-large my-base px-base rounded-pill bg-colorBackgroundSurface',
            ),
          ]}
        >
          <Icon icon="search" size={18} tintColor={colors.neutral20} />
          <TextComponent variant="bodyMRegular" useI18n color={colors.neutral40}>
            notification:advanced_notifications_settings:search_group_placeholder
          </TextComponent>
        </ButtonWrapper>
      </View>
    </View>
  );
}
