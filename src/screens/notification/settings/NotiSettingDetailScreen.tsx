import { useEffect } from 'react';

import type { NotiSettingRecord } from '../../../api/notificationTypes';
import { LoadFailed } from '../../../components/List/LoadFailed';
import type { ScreenProps } from '../../../navigation/routeParams';
import { own } from '../../../utils/own';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { NotiSettingSwitch } from './NotiSettingItem';
import { type Change, useNotiSettings } from './notiSettingsStore';
import { SettingsBlock, SettingsPage } from './SettingsPage';
import { SettingsPlaceholder } from './SettingsPlaceholder';

const childSettingIcons: Record<string, string> = {
  email_important_content: 'Star',
  email_content_mentions: 'At',
};

type Channel = 'inApp' | 'push';
const channels: [name: Channel, title: string, icon: string][] = [
  ['inApp', 'notification:notification_settings:in_app_text', 'Grid2'],
  ['push', 'notification:notification_settings:push_text', 'Window'],
];

const withChild = ({ child = [] }: NotiSettingRecord, name: string, changes: Partial<NotiSettingRecord>) => ({
  child: child.map((one) => (one.name === name ? { ...one, ...changes } : one)),
});

const changeEnable =
  (enable: boolean): Change =>
  (category) => ({ payload: { ...category, enable }, changes: { enable } });
const changeChild =
  (name: string, enable: boolean): Change =>
  (category) => ({
    payload: { ...category.child?.find((one) => one.name === name), enable },
    changes: withChild(category, name, { enable }),
  });
const changeChannel =
  (name: string, channel: Channel, isOn: boolean): Change =>
  (category) => {
    const entry = category.child?.find((one) => one.name === name) ?? category;
    const changed = { channels: { ...entry.channels, [channel]: isOn } };
    return {
      payload: { name, channels: { [channel]: isOn } },
      changes: entry === category ? changed : withChild(category, name, changed),
    };
  };

/** One kind of notification: whether the member gets it, and which way. */
export function NotiSettingDetailScreen({ route }: ScreenProps<'noti-setting-detail'>) {
  const { name } = route.params;
  const category = useNotiSettings((state) => own(state.data, name));
  const isLoading = useNotiSettings((state) => state.loading);
  const isRefreshing = useNotiSettings((state) => state.isRefreshing);
  const { getConfigSettings, updateSettings } = useNotiSettings((state) => state.actions);
  useEffect(() => {
    if (!own(useNotiSettings.getState().data, name)) void getConfigSettings();
  }, [name, getConfigSettings]);
  if (!category) {
    return (
      <SettingsPage>
        {isLoading ? <SettingsPlaceholder /> : <LoadFailed onRetry={() => void getConfigSettings()} />}
      </SettingsPage>
    );
  }

  const { title, subtitle, enable = false, child = [] } = category;
  const isDisabled = !enable;
  const allow = (isOn: boolean) => {
    const event = `${name.charAt(0).toUpperCase()}${name.slice(1).toLowerCase()} Noti Changed`;
    trackEvent({ event, properties: { state: isOn }, sendWithUserId: true });
    return updateSettings(name, changeEnable(isOn));
  };
  const channelRows = (entry: NotiSettingRecord) =>
    channels.map(([channel, text, icon]) => (
      <NotiSettingSwitch
        key={channel}
        testID={`noti_setting.${entry.name}.${channel}`}
        icon={icon}
        title={text}
        isDisabled={isDisabled}
        isOn={entry.channels?.[channel] ?? true}
        onChange={(isOn) => updateSettings(name, changeChannel(entry.name, channel, isOn))}
      />
    ));
  const single = child.filter((entry) => !entry.channels);
  return (
    <SettingsPage
      title={title}
      description={subtitle}
      refreshing={isRefreshing}
      onRefresh={() => void getConfigSettings(true)}
    >
      <SettingsBlock>
        <NotiSettingSwitch
          testID={`noti_setting.${name}`}
          icon="Bell"
          title="notification:notification_settings:allow_notifications"
          isOn={enable}
          onChange={allow}
        />
      </SettingsBlock>
      <SettingsBlock>
        {single.map((entry) => (
          <NotiSettingSwitch
            key={entry.name}
            testID={`noti_setting.${entry.name}`}
            icon={own(childSettingIcons, entry.name) ?? 'Bell'}
            title={entry.title}
            subtitle={entry.subtitle}
            isDisabled={isDisabled}
            isOn={entry.enable ?? false}
            onChange={(isOn) => updateSettings(name, changeChild(entry.name, isOn))}
          />
        ))}
      </SettingsBlock>
      {child
        .filter((entry) => entry.channels)
        .map((entry) => (
          <SettingsBlock key={entry.name} title={entry.title} isDisabled={isDisabled}>
            {channelRows(entry)}
          </SettingsBlock>
        ))}
      {category.channels && <SettingsBlock>{channelRows(category)}</SettingsBlock>}
    </SettingsPage>
  );
}
