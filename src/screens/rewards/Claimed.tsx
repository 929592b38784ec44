import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

/** The points of a mission are in the member's hands. */
export const Claimed = () => (
  <View style={tw('flex-row items-center gap-tiny')}>
    <Icon icon="CircleCheckSolid" size={12} tintColor={colorTokens.colorTextBodySuccess} />
    <TextComponentV45.BodySMedium useI18n color={colorTokens.colorTextBodySuccess}>
      user:reward:text_claimed
    </TextComponentV45.BodySMedium>
  </View>
);
