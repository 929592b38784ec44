/*
 * Draws the closing line that the device and login screens use as list footer once there is no
 * next page to load.
 */
import { View } from 'react-native';

import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';

export const SeenAll = () => (
  <View style={tw('items-center pt-large pb-big')}>
    <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
      common:text_you_have_seen_it_all
    </TextComponentV45.BodySRegular>
  </View>
);
