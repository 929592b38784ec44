import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { columnWidth } from '../../../baseComponents/dimension';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonComponentV45 } from '../../../baseComponents/v4.5/Button/ButtonComponentV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

const side = (columnWidth * 140) / 390;

export function VerificationResult({ onBackToHome }: { onBackToHome: () => void }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      testID="ekyc.result"
      style={[tw('flex-1 bg-colorBackgroundPrimary px-large'), { paddingBottom: bottom + 16 }]}
    >
      <View style={tw('flex-1 items-center justify-center gap-small')}>
        <Image source={imageRegistry.img_verify_successfully} style={{ width: side, height: side }} />
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          ekyc:profile_verify_successfully:title
        </TextComponentV45.H3SemiBold>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
          ekyc:profile_verify_successfully:description
        </TextComponentV45.BodyMRegular>
      </View>
      <ButtonComponentV45 size="large" useI18n ignoreInternet onPress={onBackToHome}>
        ekyc:profile_verify_successfully:bottom_btn
      </ButtonComponentV45>
    </View>
  );
}
