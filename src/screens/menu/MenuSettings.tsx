import { View } from 'react-native';

import { DocumentItem } from '../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { tw } from '../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../components/browser/openInAppBrowser';
import { CollapsibleView } from '../../components/ContentManagement/CollapsibleView';
import { showContentManagementModalView } from '../../components/ContentManagement/ContentManagementModalView';
import { POLICY_URL } from '../../config/externalLinks';
import { FeatureFlag } from '../../config/featureFlags';
import type { TextKey } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useFeatureIsOn } from '../../store/featureFlags';
import { useCommonController } from '../../store/session/commonController';

const rowHeight = 48;

const SettingsAndPrivacyType = {
  SECURITY: 'security',
  PRIVACY: 'privacy',
  BLOCKING: 'blocking',
  NOTIFICATIONS: 'notifications',
  LANGUAGE: 'language',
  PRIVACY_AND_TERM: 'privacy-and-term',
} as const;

interface Entry {
  type: (typeof SettingsAndPrivacyType)[keyof typeof SettingsAndPrivacyType];
  title: TextKey;
  onPress: () => void;
}

const { SECURITY, PRIVACY, BLOCKING, NOTIFICATIONS, LANGUAGE, PRIVACY_AND_TERM } = SettingsAndPrivacyType;
const entries: Entry[] = [
  {
    type: SECURITY,
    title: 'settings:title_security',
    onPress: () => rootNavigation.navigate('security-and-login'),
  },
  {
    type: PRIVACY,
    title: 'settings:privacy_center:menu_item_title',
    onPress: () => rootNavigation.navigate('privacy-center'),
  },
  { type: BLOCKING, title: 'settings:title_blocking', onPress: () => rootNavigation.navigate('blocking') },
  {
    type: NOTIFICATIONS,
    title: 'tabs:notification',
    onPress: () => rootNavigation.navigate('noti-settings'),
  },
  {
    type: LANGUAGE,
    title: 'settings:title_language',
    onPress: () => rootNavigation.navigate('language-setting'),
  },
  { type: PRIVACY_AND_TERM, title: 'menu:title_privacy', onPress: () => void openInAppBrowser(POLICY_URL) },
];

/** The ways to the member's contents and settings. Security belongs to the account, so its main profile has it. */
export function MenuSettings() {
  const isMain = useCommonController((state) => !state.myProfile.primaryId);
  const hasLanguages = useFeatureIsOn(FeatureFlag.USER_SETTING_LANGUAGE);
  const shown = entries.filter(
    ({ type }) => (type !== SECURITY || isMain) && (type !== LANGUAGE || hasLanguages),
  );
  return (
    <View style={tw('rounded-lg bg-colorBackgroundPrimary overflow-hidden')}>
      <DocumentItem
        type="childrenItem"
        testID="menu.contents"
        label="menu:title_manage_content"
        leftIcon="iconContent"
        className="px-large"
        onPress={showContentManagementModalView}
      />
      <CollapsibleView
        title="menu:title_settings_privacy"
        titleVariant="bodyMRegular"
        icon="iconSettingsV45"
        testID="menu.settings"
        childrenHeight={rowHeight * shown.length}
      >
        {shown.map(({ type, title, onPress }) => (
          <DocumentItem
            key={type}
            type="childrenItem"
            testID={`menu.settings.${type}`}
            label={title}
            onPress={onPress}
            style={{ minHeight: rowHeight, paddingLeft: 48, paddingRight: 16 }}
          />
        ))}
      </CollapsibleView>
    </View>
  );
}
