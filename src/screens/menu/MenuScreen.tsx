import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ButtonComponentV45 } from '../../baseComponents/v4.5/Button/ButtonComponentV45';
import { CheckBoxListItemWrapper } from '../../baseComponents/v4.5/Selection/CheckBoxListItemWrapper';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { tw } from '../../baseComponents/v4.5/tw';
import { PrimaryItem } from '../../components/User/PrimaryItem';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import { useAppStore } from '../../store/appStore';
import { languageOptions } from '../../store/languageOperations';
import { useAuthController } from '../../store/session/authController';
import { useCommonController } from '../../store/session/commonController';
import { DebugSwitch } from './DebugSwitch';
import { MenuLinks } from './MenuLinks';
import { MenuSection } from './MenuSection';
import { Profiles } from './Profiles';

function Languages() {
  const t = useT();
  const current = useAppStore((state) => state.appLanguage);
  return (
    <MenuSection title="settings:title_app_language">
      {languageOptions.map(({ code, title }) => {
        const choose = () => void useAppStore.getState().actions.updateUserLanguage(code, t(title));
        return (
          <RowPress key={code} onPress={choose}>
            <CheckBoxListItemWrapper.Radio
              title={t(title)}
              className="px-large"
              style={{ minHeight: 48 }}
              radioProps={{ isChecked: code === current, onPress: choose }}
            />
          </RowPress>
        );
      })}
    </MenuSection>
  );
}

/** The member's own corner of the app. */
export function MenuScreen() {
  const { top } = useSafeAreaInsets();
  const { id, fullname, username, avatar, isVerified } = useCommonController((state) => state.myProfile);
  return (
    <ScrollView
      style={tw('flex-1 bg-colorBackgroundSurface')}
      contentContainerStyle={[{ paddingTop: top + 16 }, tw('px-large pb-large gap-large')]}
    >
      <View style={tw('rounded-lg bg-colorBackgroundPrimary')}>
        <PrimaryItem
          showAvatar
          avatar={avatar}
          title={fullname}
          isVerified={isVerified}
          subTitle={username && `@${username}`}
          style={tw('px-large')}
          testID="menu.own_profile"
          onPress={() => rootNavigation.navigate('user-profile', { userId: id })}
        />
      </View>
      <MenuLinks />
      <Languages />
      <Profiles />
      <DebugSwitch />
      <ButtonComponentV45
        variant="tertiary"
        size="large"
        useI18n
        onPress={() => void useAuthController.getState().actions.signOut()}
      >
        auth:text_sign_out
      </ButtonComponentV45>
    </ScrollView>
  );
}
