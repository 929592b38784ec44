import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

/** Says beside the wallet's name that its tokens are for trying out. */
export const TestnetBadge = () => (
  <View style={[tw('rounded-sm px-tiny'), { backgroundColor: colorPalette.purple[2] }]}>
    <TextComponentV45.BodyXSRegular useI18n color={colorPalette.purple[50]}>
      chain:badge_wallet
    </TextComponentV45.BodyXSRegular>
  </View>
);
