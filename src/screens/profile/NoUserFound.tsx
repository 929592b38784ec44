import { View } from 'react-native';

import { goBack } from '../../baseComponents/goBack';
import { Header } from '../../baseComponents/Header/Header';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

/** The page of a profile that doesn't exist, or that this member may not see. */
export function NoUserFound() {
  const t = useT();
  return (
    <View testID="no_user_found" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header title={t('error:no_profile_found_title')} />
      <View role="alert" style={tw('flex-1 items-center justify-center px-big pb-big gap-tiny')}>
        <Image
          source={imageRegistry.img_empty_search_post}
          contentFit="contain"
          style={{ width: 250, height: 200 }}
        />
        <TextComponentV45.H5SemiBold useI18n className="text-center mt-large">
          error:no_profile_found_desc
        </TextComponentV45.H5SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          error:no_profile_found_second_desc
        </TextComponentV45.BodyMRegular>
        <ButtonV45.Primary size="large" useI18n ignoreInternet onPress={goBack} className="mt-extraLarge">
          error:button_back_to_safety
        </ButtonV45.Primary>
      </View>
    </View>
  );
}
