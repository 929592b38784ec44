/*
 * Shows the account settings as a fixed list of rows and opens what belongs to each. A row is
 * plain data, and its type picks the handler that a press runs: two rows navigate to another
 * screen, one opens the policy page in the in-app browser, and one opens a bottom sheet. That
 * sheet holds the language list, which reads and changes the language through the app context, so
 * the screen passes nothing to it.
 */
import { use, useRef } from 'react';
import { View } from 'react-native';

import { BaseBottomSheet } from '../../../baseComponents/BottomSheet/BaseBottomSheet';
import type { SheetHandle } from '../../../baseComponents/BottomSheet/sheetTypes';
import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Header } from '../../../baseComponents/Header/Header';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { Divider } from '../../../baseComponents/List/Divider';
import { ScreenWrapper } from '../../../baseComponents/Screen/ScreenWrapper';
import { useTheme } from '../../../baseComponents/theme';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { ListView } from '../../../components/Settings/ListView';
import { SettingsMenuItem } from '../../../components/Settings/SettingsMenuItem';
import { POLICY_URL } from '../../../config/externalLinks';
import { useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { AppContext } from '../../../store/AppContext';
import { languageOptions } from '../../../store/languageOperations';
import { networkSelector, useNetworkStore } from '../../../store/networkStore';

/**
 * The type must match a key of the open map in AccountSettingsScreen. That map is typed by plain
 * string, so the compiler accepts a row without a handler, and pressing it would do nothing. The
 * other fields are spread into SettingsMenuItem as props.
 */
const accountSettingsMenu = [
  { type: 'securityLogin', title: 'settings:title_security_login', icon: 'iconPrivate' },
  { type: 'privacy', title: 'settings:title_privacy', icon: 'ShieldCheck' },
  {
    type: 'language',
    title: 'settings:title_language',
    icon: 'Globe',
    rightSubTitle: 'settings:app_language',
    rightSubIcon: 'AngleRightSolid',
  },
  { type: 'blocking', title: 'settings:title_blocking', icon: 'UserSlash' },
];

/** Switches the texts of this device alone. */
function Languages() {
  // The check mark sits on the row whose code equals the context's language, so it moves once the
  // context carries the new one, not at the press itself.
  const { language, changeLanguage } = use(AppContext);
  return (
    <View style={{ gap: 12, paddingBottom: 16 }}>
      <TextComponentV45 variant="bodyMMedium" useI18n className="px-large">
        settings:title_choose_language
      </TextComponentV45>
      <Divider />
      <ListView
        data={languageOptions.map((option) => ({ ...option }))}
        renderItem={({ code, title, icon }) => (
          <SettingsMenuItem
            title={title}
            icon={icon}
            style={{ height: 48 }}
            RightComponent={code === language && <Icon icon="Check" size={18} />}
            onPress={() => void changeLanguage(code)}
          />
        )}
      />
    </View>
  );
}

/** The settings of the account in one list. */
export function AccountSettingsScreen() {
  const t = useT();
  const { colors } = useTheme();
  // Opening the sheet is a call on its handle, so a ref is enough and no redraw is needed. Before
  // the handle is set, the optional call does nothing.
  const sheet = useRef<SheetHandle>(null);
  // Any falsy value disables all the rows, the language one included.
  const isOnline = useNetworkStore(networkSelector.getIsInternetReachable);
  // Keyed by the type of the menu rows. The handler reads the sheet's ref when pressed, not when
  // this map is built.
  const open: Record<string, () => void> = {
    securityLogin: () => rootNavigation.navigate('security-and-login'),
    privacy: () => void openInAppBrowser(POLICY_URL),
    language: () => sheet.current?.open(),
    blocking: () => rootNavigation.navigate('blocking'),
  };
  return (
    <ScreenWrapper isFullView testID="AccountSettings">
      <Header title={t('settings:title_account_settings')} />
      <View style={{ paddingTop: 12 }}>
        {accountSettingsMenu.map(({ type, ...entry }) => (
          <TouchableFade key={type} disabled={!isOnline} onPress={open[type]}>
            <SettingsMenuItem
              {...entry}
              testID="account_settings"
              iconProps={{ size: 18, tintColor: colors.neutral20 }}
            />
          </TouchableFade>
        ))}
      </View>
      <BaseBottomSheet modalizeRef={sheet} ContentComponent={<Languages />} />
    </ScreenWrapper>
  );
}
