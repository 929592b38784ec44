import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useCountdown } from '../../components/auth/useCountdown';
import { useT } from '../../locales/i18n';
import { goHome, rootNavigation, useBackPressListener } from '../../navigation/navigation';

const secondsShown = 5;

/** Says that an invitation is no longer valid, and leads home by itself. */
export function LinkInvalidScreen() {
  const t = useT();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const [seconds] = useCountdown(secondsShown);
  useBackPressListener(rootNavigation.goBack);
  useEffect(() => {
    if (seconds > 0 || !isFocused) return;
    const timer = setTimeout(goHome, 1000);
    return () => clearTimeout(timer);
  }, [seconds, isFocused]);

  const countdown =
    seconds < 2 ? 'common:link_invalid:text_count_down' : 'common:link_invalid:text_count_down_s';
  return (
    <View style={tw('flex-1 items-center justify-center px-big gap-large bg-colorBackgroundPrimary')}>
      <View style={{ position: 'absolute', top: top + 16 }}>
        <Image source={imageRegistry.logo_talvimo} contentFit="contain" style={{ width: 40, height: 40 }} />
      </View>
      <Image
        source={imageRegistry.img_link_invalid}
        contentFit="contain"
        style={{ width: 150, height: 150 }}
      />
      <View role="alert" style={tw('items-center gap-tiny')}>
        <TextComponentV45.H5Medium useI18n role="heading">
          common:link_invalid:title
        </TextComponentV45.H5Medium>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
          {`${t('common:link_invalid:description_1')} ${t('common:link_invalid:description_2')}`}
        </TextComponentV45.BodyMRegular>
      </View>
      <View style={tw('items-center gap-tiny')}>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
          {t(countdown, { time: seconds })}
        </TextComponentV45.BodyMRegular>
        <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
          <TextComponentV45.BodyMRegular role="link" color={colorTokens.colorTextLink} onPress={goHome}>
            {t('common:link_invalid:text_tap_here')}
          </TextComponentV45.BodyMRegular>
          {` ${t('common:link_invalid:text_automatically_redirected')}`}
        </TextComponentV45.BodyMRegular>
      </View>
    </View>
  );
}
