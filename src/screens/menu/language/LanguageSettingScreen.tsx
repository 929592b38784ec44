import { View } from 'react-native';

import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLanguage, useT } from '../../../locales/i18n';
import { useAppStore } from '../../../store/appStore';
import { languageOptions } from '../../../store/languageOperations';

/** Lets members choose the language of the app, on all their devices. */
export function LanguageSettingScreen() {
  const t = useT();
  const current = useLanguage();
  return (
    <View testID="language_setting" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        transparent
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'languages:title' } }}
      />
      <TextComponentV45.BodyMRegular
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="px-large pt-small pb-base"
      >
        languages:sub_title
      </TextComponentV45.BodyMRegular>
      <View role="radiogroup">
        {languageOptions.map(({ code, title }) => {
          const choose = () => void useAppStore.getState().actions.updateUserLanguage(code, title);
          return (
            <RowPress key={code} onPress={choose}>
              <View style={[tw('flex-row items-center gap-small px-large'), { minHeight: 48 }]}>
                <TextComponentV45.BodyMRegular>{t(title)}</TextComponentV45.BodyMRegular>
                {code === 'vi' && (
                  <View style={tw('rounded-pill bg-colorBackgroundPlaceholder px-small')}>
                    <TextComponentV45.BodySMedium>Beta</TextComponentV45.BodySMedium>
                  </View>
                )}
                <View style={tw('flex-1')} />
                <RadioButton aria-label={t(title)} isChecked={code === current} onPress={choose} />
              </View>
            </RowPress>
          );
        })}
      </View>
    </View>
  );
}
