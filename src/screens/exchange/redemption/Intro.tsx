import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

/** What a page of the redemption is for. */
export const Intro = ({ title, text }: { title: TextKey; text: TextKey }) => (
  <View style={tw('items-center gap-small')}>
    <Image source={imageRegistry.img_token_swap} contentFit="contain" style={{ width: 98, height: 72 }} />
    <TextComponentV45 variant="h4SemiBold" role="heading" useI18n className="text-center">
      {title}
    </TextComponentV45>
    <TextComponentV45
      variant="bodyMRegular"
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="text-center"
    >
      {text}
    </TextComponentV45>
  </View>
);
