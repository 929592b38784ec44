import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

/** Stands where the contents of a series will be. */
export const EmptySeries = () => (
  <View style={tw('items-center gap-base p-extraLarge')}>
    <Image source={imageRegistry.img_empty_box} contentFit="contain" style={{ width: 80, height: 80 }} />
    <TextComponentV45
      variant="bodyMRegular"
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="text-center"
    >
      series:this_series_has_no_content_yet
    </TextComponentV45>
  </View>
);
