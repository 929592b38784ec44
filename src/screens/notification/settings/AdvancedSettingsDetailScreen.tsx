import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtonWrapper } from '../../../baseComponents/Button/ButtonWrapper';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Divider } from '../../../baseComponents/List/Divider';
import { CircleSpinner } from '../../../baseComponents/Spinner/CircleSpinner';
import { TextComponent } from '../../../baseComponents/Text/TextComponent';
import { useTheme } from '../../../baseComponents/theme';
import { tw } from '../../../baseComponents/v4.5/tw';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { Popover } from '../../../components/User/Popover';
import { type TextKey, useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { type GroupChange, useAdvancedNotiSettings } from './advancedNotiSettingsStore';
import { NotiSettingSwitch } from './NotiSettingItem';
import { SettingsBlock, SettingsPage } from './SettingsPage';
import { SettingsPlaceholder } from './SettingsPlaceholder';

const everything = { inApp: true, push: true };

const allow =
  (enable: boolean): GroupChange =>
  ({ channels }) => {
    const changes = { enable, channels: enable ? everything : { ...everything, ...channels } };
    return { payload: changes, changes };
  };
const changeChannel =
  (channel: 'inApp' | 'push', isOn: boolean): GroupChange =>
  (setting) => {
    const channels = { ...everything, ...setting.channels, [channel]: isOn };
    const enable = channels.inApp || channels.push; // without any way there is nothing left to get
    return { payload: { channels: { [channel]: isOn }, enable }, changes: { channels, enable } };
  };
const changeMode =
  (isOwn: boolean): GroupChange =>
  () => {
    const changes = { enable: true, channels: everything };
    return { payload: { flag: isOwn, ...changes }, changes: { ...changes, flag: { value: isOwn } } };
  };

/** Gives the group settings of its own, or takes them away again. */
function ModeButton({
  groupId,
  isGeneral,
  onPress,
}: {
  groupId: string;
  isGeneral: boolean;
  onPress: () => void;
}) {
  const t = useT();
  const { colors } = useTheme();
  const [isBusy, setBusy] = useState(false);
  const [isExplained, setExplained] = useState(false);
  const tint = isGeneral ? colors.purple60 : colors.neutral60;
  const press = async () => {
    onPress();
    setBusy(true);
    await useAdvancedNotiSettings.getState().actions.updateGroupSettings(groupId, changeMode(isGeneral));
    setBusy(false);
  };
  const explanation = t(
    isGeneral
      ? 'notification:advanced_notifications_settings:enable_settings_tooltip'
      : 'notification:advanced_notifications_settings:reset_to_default_tooltip',
  );
  return (
    <View style={tw('self-start mx-large')}>
      <Popover
        isVisible={isExplained}
        onClose={() => setExplained(false)}
        placement="top"
        childContentSpacing={3}
        displayInsets={16}
        contentStyle={{ maxWidth: 250 }}
        content={
          <TextComponent variant="bodySRegular" color={colors.white}>
            {explanation}
          </TextComponent>
        }
      >
        <View
          style={[
            { height: 44 },
            tw('flex-row items-center rounded-lg bg-colorBackgroundPrimary overflow-hidden'),
          ]}
        >
          <ButtonWrapper
            testID="advanced_setting.mode"
            disabled={isBusy}
            onPress={() => void press()}
            style={[{ height: 44 }, tw('flex-row items-center gap-small px-large')]}
          >
            {isBusy && <CircleSpinner size={14} />}
            <TextComponent variant="bodyMMedium" color={tint}>
              {t(
                isGeneral
                  ? 'notification:advanced_notifications_settings:text_enable_settings'
                  : 'notification:advanced_notifications_settings:title_reset_to_default',
              )}
            </TextComponent>
          </ButtonWrapper>
          <Divider horizontal margin={10} color={tint} />
          <ButtonWrapper
            aria-label={explanation}
            disabled={isBusy}
            onPress={() => setExplained(true)}
            style={[{ width: 44, height: 44 }, tw('items-center justify-center')]}
          >
            <Icon icon="CircleQuestion" size={16} tintColor={tint} />
          </ButtonWrapper>
        </View>
      </Popover>
    </View>
  );
}

/** The notifications of one group. */
export function AdvancedSettingsDetailScreen({ route }: ScreenProps<'advanced-settings-detail'>) {
  const { name, groupId = '', communityId = '' } = route.params;
  const setting = useAdvancedNotiSettings((state) => state.groupData[groupId]?.setting);
  const { getGroupSettings, updateGroupSettings } = useAdvancedNotiSettings((state) => state.actions);
  const [load, setLoad] = useState<'none' | 'refreshing' | 'failed'>('none');
  const refresh = async () => {
    setLoad('refreshing');
    setLoad((await getGroupSettings(communityId, groupId)) ? 'none' : 'failed');
  };
  useEffect(() => {
    const isKnown = useAdvancedNotiSettings.getState().groupData[groupId]?.setting;
    if (!isKnown)
      void getGroupSettings(communityId, groupId).then((isThere) => !isThere && setLoad('failed'));
  }, [communityId, groupId, getGroupSettings]);

  if (!setting) {
    return (
      <SettingsPage title={name}>
        {load === 'failed' ? <LoadFailed onRetry={() => void refresh()} /> : <SettingsPlaceholder />}
      </SettingsPage>
    );
  }
  const { enable = true, flag, channels = {} } = setting;
  const isGeneral = !flag?.value && enable;
  const isLocked = isGeneral || !enable;
  const track = (event: string, state?: boolean) =>
    trackEvent({ event, properties: { group_name: name, state }, sendWithUserId: true });
  const channel = (key: 'inApp' | 'push', title: TextKey, icon: string) => (
    <NotiSettingSwitch
      key={key}
      testID={`advanced_setting.${key}`}
      icon={icon}
      title={title}
      isDisabled={isLocked}
      isOn={channels[key] ?? true}
      onChange={(isOn) => updateGroupSettings(groupId, changeChannel(key, isOn))}
    />
  );
  return (
    <SettingsPage
      title={name}
      description="notification:advanced_notifications_settings:description_setup_group"
      refreshing={load === 'refreshing'}
      onRefresh={() => void refresh()}
    >
      <SettingsBlock>
        <NotiSettingSwitch
          testID="advanced_setting.allow"
          icon="Bell"
          title="notification:notification_settings:allow_notifications"
          isDisabled={isGeneral}
          isOn={enable}
          onChange={(isOn) => {
            track(TrackingEvent.GROUP_NOTI_CHANGED, isOn);
            return updateGroupSettings(groupId, allow(isOn));
          }}
        />
      </SettingsBlock>
      <SettingsBlock>
        {[
          channel('inApp', 'notification:notification_settings:in_app_text', 'Grid2'),
          channel('push', 'notification:notification_settings:push_text', 'Window'),
        ]}
      </SettingsBlock>
      <ModeButton
        groupId={groupId}
        isGeneral={isGeneral}
        onPress={() => {
          if (isGeneral) track(TrackingEvent.GROUP_NOTI_ENABLED);
        }}
      />
    </SettingsPage>
  );
}
