import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { TextKey } from '../../../locales/i18n';

/** For a list of the wallet that holds nothing. */
export const Empty = ({ label = 'chain:transactions:text_no_transactions' }: { label?: TextKey }) => (
  <View style={tw('items-center gap-large p-xLarge')}>
    <Image source={imageRegistry.img_empty_data} contentFit="contain" style={{ width: 195, height: 133 }} />
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      {label}
    </TextComponentV45.BodyMRegular>
  </View>
);
