import { useEffect } from 'react';
import { View } from 'react-native';

import { imageRegistry } from '../../../baseComponents/images';
import { EmptyScreen } from '../../../baseComponents/List/EmptyScreen';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { rootNavigation } from '../../../navigation/navigation';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { useAdvancedNotiSettings } from './advancedNotiSettingsStore';
import { NotiSettingLink, NotiSettingSwitch } from './NotiSettingItem';
import { useNotiSettings } from './notiSettingsStore';
import { SettingsBlock, SettingsPage } from './SettingsPage';
import { SettingsPlaceholder } from './SettingsPlaceholder';

const icons = { comment: 'MessageDots', mention: 'At', reaction: 'FaceSmile', email: 'Envelope' } as const;

function changeAll(enable: boolean) {
  trackEvent({
    event: TrackingEvent.MASTER_NOTI_CHANGED,
    properties: { state: enable },
    sendWithUserId: true,
  });
  return useNotiSettings.getState().actions.updateSettings('generic', ({ name }) => ({
    payload: { name, enable },
    changes: { enable },
  }));
}

/** Which notifications the member gets, for the whole account. */
export function NotificationSettingsScreen() {
  const { data, loading, isRefreshing, actions } = useNotiSettings();
  const { generic } = data;
  useEffect(() => {
    // Failed at the start, or opened by a link before anything was loaded.
    if (!useNotiSettings.getState().data.generic) void actions.getConfigSettings();
    // The page behind the last row. What it showed last time may be a community that was left since.
    useAdvancedNotiSettings.getState().reset();
    void useAdvancedNotiSettings.getState().actions.openFirstCommunity('unasked');
  }, [actions]);

  const category = (name: keyof typeof icons) =>
    data[name] && (
      <NotiSettingLink
        key={name}
        testID={`noti_settings.${name}`}
        icon={icons[name]}
        title={data[name].title}
        isDisabled={!generic?.enable}
        onPress={() => rootNavigation.navigate('noti-setting-detail', { name })}
      />
    );
  return (
    <SettingsPage
      title="notification:notification_settings:screen_title"
      description={generic && 'notification:notification_settings:description'}
      refreshing={isRefreshing}
      onRefresh={() => void actions.getConfigSettings(true)}
    >
      {generic ? (
        <>
          <SettingsBlock>
            <NotiSettingSwitch
              testID="noti_settings.generic"
              icon="Bell"
              title={generic.title}
              isOn={generic.enable ?? false}
              onChange={changeAll}
            />
          </SettingsBlock>
          <SettingsBlock>{[category('comment'), category('mention'), category('reaction')]}</SettingsBlock>
          <SettingsBlock>{category('email')}</SettingsBlock>
          <SettingsBlock>
            <NotiSettingLink
              testID="noti_settings.advanced"
              icon="Sliders"
              title="notification:advanced_notifications_settings:screen_title"
              isDisabled={!generic.enable}
              onPress={() => rootNavigation.navigate('advanced-settings')}
            />
          </SettingsBlock>
        </>
      ) : loading ? (
        <SettingsPlaceholder />
      ) : (
        <View>
          <EmptyScreen
            source={imageRegistry.img_empty_search_post}
            title="notification:notification_settings:error_title"
            description="notification:notification_settings:error_description"
            ButtonComponent={
              <ButtonV45.Primary
                useI18n
                className="mt-large"
                onPress={() => void actions.getConfigSettings()}
              >
                common:text_refresh
              </ButtonV45.Primary>
            }
          />
        </View>
      )}
    </SettingsPage>
  );
}
