import { View } from 'react-native';

import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PageScroll } from '../../../components/frame/PageScroll';
import type { TextKey } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useCommonController } from '../../../store/session/commonController';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { onDeleteAccount } from '../accountDeletion/onDeleteAccount';

interface Entry {
  id: string;
  label: TextKey;
  subText: TextKey;
  onPress: () => void;
}

const entries: Entry[] = [
  {
    id: 'password',
    label: 'settings:title_change_password',
    subText: 'settings:subtitle_change_password',
    onPress: () => rootNavigation.navigate('change-password'),
  },
  {
    id: 'two_factor',
    label: 'settings:title_two_factor_authentication',
    subText: 'settings:subtitle_two_factor_authentication',
    onPress: () => {
      rootNavigation.navigate('two-factor-authen');
      trackEvent({ event: TrackingEvent.TWO_FA_SETTINGS_NAVIGATED, sendWithUserId: true });
    },
  },
  {
    id: 'devices',
    label: 'settings:title_device_management',
    subText: 'settings:subtitle_device_management',
    onPress: () => rootNavigation.navigate('device-management'),
  },
  {
    id: 'login_logs',
    label: 'settings:title_login_logs',
    subText: 'settings:subtitle_login_logs',
    onPress: () => rootNavigation.navigate('login-logs'),
  },
  {
    id: 'delete_account',
    label: 'settings:title_delete_account',
    subText: 'settings:subtitle_delete_account',
    onPress: () => void onDeleteAccount(),
  },
];

/** How the account is protected, where it is signed in, and the way out of it. */
export function SecurityScreen() {
  const hasNoPassword = useCommonController((state) => state.myProfile.shouldCreatePwd);
  return (
    <View testID="security" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:title_security' } }}
      />
      <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={tw('py-small')}>
        {entries.map(({ id, label, subText, onPress }) => (
          <DocumentItem
            key={id}
            type="parentSubText"
            testID={`security.${id}`}
            label={id === 'password' && hasNoPassword ? 'settings:title_create_password' : label}
            subText={subText}
            className="px-large"
            onPress={onPress}
          />
        ))}
      </PageScroll>
    </View>
  );
}
