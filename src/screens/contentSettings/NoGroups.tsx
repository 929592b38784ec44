import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';

/** Says that there is no group in which the member may do it. */
export const NoGroups = () => (
  <View style={tw('items-center gap-base p-big')}>
    <Image source={imageRegistry.img_empty_box} contentFit="contain" style={{ width: 100, height: 100 }} />
    <TextComponentV45 variant="bodyMRegular" useI18n className="text-center">
      pin:there_is_no_groups
    </TextComponentV45>
  </View>
);
