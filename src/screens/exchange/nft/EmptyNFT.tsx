import { memo } from 'react';
import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

interface EmptyNFTProps {
  label?: TextKey;
  onPressAction: () => void;
}

/** For a list of NFTs that has none to show. */
export const EmptyNFT = memo(function EmptyNFT({
  label = 'chain:nft:lable_empty_nft',
  onPressAction,
}: EmptyNFTProps) {
  return (
    <View style={tw('items-center gap-large p-xLarge')}>
      <Image source={imageRegistry.img_empty_nft} contentFit="contain" style={{ width: 200, height: 200 }} />
      <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
        {label}
      </TextComponentV45.BodyMRegular>
      <ButtonV45.Tertiary testID="empty_nft.reload" useI18n onPress={onPressAction}>
        chain:nft:label_reload
      </ButtonV45.Tertiary>
    </View>
  );
});
